namespace Game.Data;

/// <summary>
/// Saves and loads the player's mails: one record for each, with the rewards stored separately. Kinds that are saved without sender, title and
/// rewards take them from the templates. Mails from the mail service are kept in a list of their own.
/// </summary>
internal sealed class Inbox(DataManager profile, MailService service)
{
    private const string Key = "Email";
    public const string Support = "客服";

    /// <summary>The saved mails, or the templates if there are none, followed by the mails from the mail service.</summary>
    public List<EmailInfo> Read()
    {
        var text = UPlayerUtils.GetString(Key, "");
        List<EmailInfo> mails = text.Length == 0
            ? [.. profile.listInfo]
            : [.. text.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(ReadMail).OfType<EmailInfo>()];
        mails.AddRange(profile.newEmailReward.Select(CreateFromReceived));
        return mails;
    }

    /// <summary>Saves the mails, without deleted ones and those from the mail service, which have their own list.</summary>
    public void Save(List<EmailInfo> mails)
        => UPlayerUtils.Save(Key, ";" + SaveText.OfList(
            mails.Where(mail => mail is { isDelect: 0, receivedMail: null } && mail.type != EmailRewardType.人工奖励), Write, ';'));

    /// <summary>Pays the rewards of a mail once and returns them. The mails of a month card or pass are deleted with that.</summary>
    public List<RewardAttr> Take(EmailInfo mail)
    {
        if (mail is not { isHave: 1, isGet: 0, isDelect: 0 }) return [];
        mail.isGet = 1;
        if (mail.receivedMail != null) mail.receivedMail.isGet = 1;
        if (PassOf(mail.type) != null) MarkDeleted(mail);
        switch (mail.type)
        {
            case EmailRewardType.PVP更新奖励: profile.PVPReward = 1; break;
            case EmailRewardType.PVP排行奖励: profile.PVPRankReward = 1; break;
            case EmailRewardType.人工奖励 or EmailRewardType.自定义奖励: profile.EmailReward = 1; break;
        }
        SaveAll();
        return mail.listReward.ConvertAll(Claims.Receive);
    }

    public void Delete(EmailInfo mail)
    {
        MarkDeleted(mail);
        if (mail.receivedMail != null) profile.newEmailReward.Remove(mail.receivedMail);
        SaveAll();
    }

    /// <summary>Adds a mail that the game itself sends. The kind of each reward must not be 0, which marks a punishment.</summary>
    public void Add(string sender, string title, string content, List<RewardAttr> rewards)
    {
        var savedMails = UPlayerUtils.GetString(Key, "");
        var mail = new EmailInfo
        {
            type = EmailRewardType.自定义奖励, ID = MailRewards.NewId(savedMails), sendName = sender, title = title, content = content,
            isHave = 1, listReward = rewards,
        };
        profile.listInfo.Add(mail);
        UPlayerUtils.Save(Key, $"{savedMails};{Write(mail)}");
        MailRewards.Add(rewards, mail.ID);
    }

    /// <summary>
    /// Adds a mail for the waiting days of a pass, unless there is one already: a mail that wasn't taken yet includes further days.
    /// </summary>
    public void AddPassMail(EmailRewardType kind)
    {
        if (PassOf(kind) is not { UnclaimedDays: > 0 }) return;
        var savedMails = UPlayerUtils.GetString(Key, "");
        // Received, neither deleted nor taken. The texts come from the template.
        var record = $"{(int)kind}_0_1_0";
        var isWaiting = savedMails.Split(';').Any(mail => mail.StartsWith(record, StringComparison.Ordinal));
        if (!isWaiting) UPlayerUtils.Save(Key, $"{savedMails};{record}");
    }

    /// <summary>
    /// Adds the mail with a season's rewards. It stores the division, because the player may be in another one when reading it.
    /// </summary>
    public void AddSeasonMail(Division reachedDivision)
    {
        var mail = new EmailInfo { type = EmailRewardType.PVP段位奖励, isHave = 1, ID = Texts.Of((int)reachedDivision) };
        UPlayerUtils.Save(Key, $"{UPlayerUtils.GetString(Key, "")};{Write(mail)}");
    }

    private DailyPass? PassOf(EmailRewardType kind) => kind switch
    {
        EmailRewardType.月卡奖励 => profile.monthCard,
        EmailRewardType.抽卡券礼包奖励 => profile.ticketPass,
        _ => null,
    };

    private void MarkDeleted(EmailInfo mail)
    {
        if (mail.isDelect == 0) PassOf(mail.type)?.Take(mail.days);
        mail.isDelect = 1;
    }

    private void SaveAll()
    {
        service.Save();
        Save(profile.GetHaveEmailInfo(isDelect: false));
    }

    private static string Write(EmailInfo mail) => string.Join('_', (int)mail.type, mail.isDelect, mail.isHave, mail.isGet,
        MailText.Pack(mail.sendName), MailText.Pack(mail.title), MailText.Pack(mail.content), MailText.Pack(mail.ID));

    /// <summary>Null for kinds that are never sent, and for unreadable records.</summary>
    private EmailInfo? ReadMail(string record)
    {
        if (SaveText.ParseList(record, 4, numbers => numbers, ';') is not [var numbers]) return null;
        var mail = new EmailInfo { type = (EmailRewardType)numbers[0], isDelect = numbers[1], isHave = numbers[2], isGet = numbers[3] };
        switch (mail.type)
        {
            case EmailRewardType.月卡奖励 or EmailRewardType.抽卡券礼包奖励 or EmailRewardType.PVP段位奖励:
                if (profile.GetEmailInfoByType(mail.type) is not { } template) break;
                CopyTexts(template, mail);
                if (PassOf(mail.type) is { } pass) FillPassMail(mail, template, pass);
                else FillSeasonMail(mail, record);
                return mail;
            case EmailRewardType.PVP排行奖励:
                // Older versions saved this mail with the inbox and in the list of received mails.
                return profile.newEmailReward.Exists(receivedMail => receivedMail.type == mail.type) ? null : FillRankMail(mail);
            case EmailRewardType.人工奖励 or EmailRewardType.自定义奖励:
                if (record.Split('_') is not [_, _, _, _, var sender, var title, var content, var id]) break;
                mail.ID = MailText.Unpack(id);
                mail.sendName = MailText.Unpack(sender);
                mail.title = MailText.Unpack(title);
                mail.content = MailText.Unpack(content);
                mail.listReward = MailRewards.Of(mail.ID) ?? [];
                return mail;
            default: return null;
        }
        DravoLog.Error($"a mail can't be read: {record}");
        return null;
    }

    private EmailInfo CreateFromReceived(EmailInfo received)
    {
        var mail = new EmailInfo
        {
            type = received.type, ID = received.ID, sendName = Support, title = received.title, content = received.content,
            isDelect = received.isDelect, isHave = received.isHave, isGet = received.isGet, receivedMail = received,
        };
        if (mail.type == EmailRewardType.PVP排行奖励) return FillRankMail(mail);
        mail.listReward = MailRewards.Of(mail.ID) ?? [];
        return mail;
    }

    private static void CopyTexts(EmailInfo from, EmailInfo to)
    {
        to.sendName = from.sendName;
        to.title = from.title;
        to.content = from.content;
    }

    private void FillSeasonMail(EmailInfo mail, string record)
    {
        // Older versions didn't save the division.
        mail.ID = record.Split('_').ElementAtOrDefault(7) ?? "";
        mail.listReward = mail.ID.Length > 0 ? profile.SeasonRewards((Division)Texts.ToInt(mail.ID)) : profile.GetSegmentReward();
    }

    /// <summary>
    /// The month card pays its diamonds for every day and everything else once. The ticket pass pays everything for every day.
    /// </summary>
    private static void FillPassMail(EmailInfo mail, EmailInfo template, DailyPass pass)
    {
        // A mail from an older version has no waiting days.
        mail.days = Math.Max(pass.UnclaimedDays, 1);
        mail.listReward = template.listReward.ConvertAll(reward =>
        {
            var isDaily = mail.type != EmailRewardType.月卡奖励 || reward.itemId == (int)ItemIdEnum.钻石;
            return new RewardAttr(reward.itemId, isDaily ? reward.num * mail.days : reward.num) { rewadrType = reward.rewadrType };
        });
    }

    private EmailInfo FillRankMail(EmailInfo mail)
    {
        CopyTexts(profile.GetEmailInfoByType(mail.type) ?? new EmailInfo { sendName = Support }, mail);
        mail.listReward = (mail.ID == "" ? MailRewards.OfRanking() : MailRewards.Of(mail.ID)) ?? [];
        return mail;
    }
}
