namespace Game;

/// <summary>
/// The player's mails. Until the inbox is built, a moment after the start, the list holds templates: sender, title and rewards of the
/// kinds that are saved without them. What came from the mail service is kept in a list of its own.
/// </summary>
public sealed partial class DataManager
{
    private const string InboxKey = "Email";
    private const string Support = "客服";

    public List<EmailInfo> listInfo = [];

    public void InitEmailData()
    {
        PayPasses();
        listInfo = GetEmailData();
    }

    /// <summary>The first mail of a kind.</summary>
    public EmailInfo? GetEmailInfoByType(EmailRewardType type) => listInfo.Find(mail => mail.type == type);

    /// <summary>The saved mails, or the templates when there are none, then what came from the mail service.</summary>
    public List<EmailInfo> GetEmailData()
    {
        var text = UPlayerUtils.GetString(InboxKey, "");
        List<EmailInfo> mails = text.Length == 0 ? [.. listInfo]
            : [.. text.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(ReadMail).OfType<EmailInfo>()];
        mails.AddRange(newEmailReward.Select(ShowReceived));
        return mails;
    }

    /// <summary>Saves the inbox. Deleted mails go; received ones have their own list.</summary>
    public void SetEmailData(List<EmailInfo> data)
        => UPlayerUtils.Save(InboxKey, ";" + SaveText.OfList(
            data.Where(mail => mail is { isDelect: 0, received: null } && mail.type != EmailRewardType.人工奖励), WriteMail, ';'));

    /// <summary>Pays a mail, once. The daily mails of a card or pass are gone then.</summary>
    public void TakeMail(EmailInfo mail)
    {
        if (mail is not { isHave: 1, isGet: 0, isDelect: 0 }) return;
        mail.isGet = 1;
        if (mail.received != null) mail.received.isGet = 1;
        switch (mail.type)
        {
            case EmailRewardType.月卡奖励:
                lastGetMonthCardDiamondTime = PaidUntil(mail.type, lastGetMonthCardDiamondTime);
                mail.isDelect = 1;
                break;
            case EmailRewardType.抽卡券礼包奖励:
                lastGetTicketTime = PaidUntil(mail.type, lastGetTicketTime);
                mail.isDelect = 1;
                break;
            case EmailRewardType.PVP排行奖励: PVPRankReward = 1; break;
            case EmailRewardType.人工奖励 or EmailRewardType.自定义奖励: EmailReward = 1; break;
        }
        SaveMails();
        foreach (var reward in mail.listReward) UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
    }

    public void DeleteMail(EmailInfo mail)
    {
        mail.isDelect = 1;
        if (mail.received != null) newEmailReward.Remove(mail.received);
        SaveMails();
    }

    /// <summary>Adds a mail of the game's own. Every reward needs a kind other than 0.</summary>
    public void AddCustomEmail(string title, string content, List<RewardAttr> attrs)
    {
        var saved = UPlayerUtils.GetString(InboxKey, "");
        var mail = new EmailInfo
        {
            type = EmailRewardType.自定义奖励, ID = NewMailId(saved), sendName = Support, title = title, content = content,
            isHave = 1, listReward = attrs,
        };
        listInfo.Add(mail);
        UPlayerUtils.Save(InboxKey, $"{saved};{WriteMail(mail)}");
        SetArtificialReward(mail, mail.ID);
    }

    private void SaveMails()
    {
        SetEmailRewardData();
        SetEmailData(this.GetHaveEmailInfo(false));
    }

    /// <summary>The time, moved on until no other mail has it: mails of one moment must not share their rewards.</summary>
    private static string NewMailId(string saved)
    {
        var id = Time.Clock.UtcNow.ToFileTimeUtc();
        var rewards = UPlayerUtils.GetString(ArtificialKey, "");
        while (saved.Contains(Texts.Of(id)) || rewards.Contains(Texts.Of(id))) id++;
        return Texts.Of(id);
    }

    private static string WriteMail(EmailInfo mail) => string.Join('_', (int)mail.type, mail.isDelect, mail.isHave, mail.isGet,
        MailText.Pack(mail.sendName), MailText.Pack(mail.title), MailText.Pack(mail.content), MailText.Pack(mail.ID));

    /// <summary>Null for kinds that nobody sends, and for what can't be read.</summary>
    private EmailInfo? ReadMail(string record)
    {
        if (SaveText.List(record, 4, numbers => numbers, ';') is not [var numbers]) return null;
        var mail = new EmailInfo { type = (EmailRewardType)numbers[0], isDelect = numbers[1], isHave = numbers[2], isGet = numbers[3] };
        switch (mail.type)
        {
            case EmailRewardType.月卡奖励 or EmailRewardType.抽卡券礼包奖励 or EmailRewardType.PVP段位奖励:
                if (GetEmailInfoByType(mail.type) is not { } template) break;
                mail.sendName = template.sendName;
                mail.title = template.title;
                mail.listReward = mail.type == EmailRewardType.PVP段位奖励 ? GetSegmentReward() : template.listReward;
                return mail;
            case EmailRewardType.PVP排行奖励:
                // Saved with the inbox in older times, when the received list had it too.
                return newEmailReward.Exists(received => received.type == mail.type) ? null : FillRankMail(mail);
            case EmailRewardType.人工奖励 or EmailRewardType.自定义奖励:
                if (record.Split('_') is not [_, _, _, _, _, var title, var content, var id]) break;
                mail.ID = MailText.Unpack(id);
                mail.sendName = Support;
                mail.title = MailText.Unpack(title);
                mail.content = MailText.Unpack(content);
                mail.listReward = CheckArtificialReward(mail.ID)?.listReward ?? [];
                return mail;
            default: return null;
        }
        DravoLog.Error($"a mail can't be read: {record}");
        return null;
    }

    private EmailInfo ShowReceived(EmailInfo received)
    {
        var mail = new EmailInfo
        {
            type = received.type, ID = received.ID, sendName = Support, title = received.title, content = received.content,
            isDelect = received.isDelect, isHave = received.isHave, isGet = received.isGet, received = received,
        };
        if (mail.type == EmailRewardType.PVP排行奖励) return FillRankMail(mail);
        mail.listReward = CheckArtificialReward(mail.ID)?.listReward ?? [];
        return mail;
    }

    private EmailInfo FillRankMail(EmailInfo mail)
    {
        var template = GetEmailInfoByType(mail.type);
        mail.sendName = template?.sendName ?? Support;
        mail.title = template?.title ?? "";
        mail.content = template?.content ?? "";
        mail.listReward = CheckPVPReward()?.listReward ?? [];
        return mail;
    }
}
