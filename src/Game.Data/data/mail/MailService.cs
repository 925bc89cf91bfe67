using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>
/// Receives mails from the publisher's mail service, each id only once. A mail may also take items away, which happens immediately.
/// </summary>
internal sealed class MailService(DataManager profile)
{
    private const string AcceptedKey = "emailId";
    private const string ReceivedKey = "GetEmailReward";

    /// <summary>
    /// Reads an answer of the service: {"data":[{"id":..,"title":..,"content":..,"value":"{\"data\":[\"kind_item_count\"]}"}, ..]}. The rewards
    /// of a ranking come without id and texts: {"data":["kind_item_count"]}.
    /// </summary>
    public void OnReply(string answer)
    {
        DravoLog.Log(answer);
        if (answer.Length == 0) return;
        if (Json.Read(answer).Property("data") is not JsonArray mails)
        {
            DravoLog.Error("the mails that came can't be read");
            return;
        }
        foreach (var entry in mails)
        {
            if (entry is not JsonObject) DravoLog.Error($"a mail entry is not an object: {entry.Text()}");
            if (entry.Property("title") is not { } title)
            {
                if (entry.Property("data") is JsonArray rewards) ReceiveRanking(rewards);
                continue;
            }
            var id = entry.Text("id");
            if (id.Length == 0)
            {
                DravoLog.Error($"a mail without id came: {title.Text()}");
                continue;
            }
            if (IsAccepted(id)) continue;
            Receive(entry.Text("value"), new EmailInfo { title = title.Text(), content = entry.Text("content") }, id);
        }
    }

    /// <summary>Adds a mail for the rewards of a ranking. Each ranking has its own mail.</summary>
    public void ReceiveRanking(JsonArray data)
    {
        var rewards = ParseRewards(data);
        if (rewards.Count == 0) return;
        profile.PVPRankReward = 0;
        // The kinds that the service sends are meaningless for rankings.
        foreach (var reward in rewards) reward.rewadrType = 1;
        MailRewards.SetRanking(rewards);
        var id = MailRewards.NewId("");
        MailRewards.Add(rewards, id);
        profile.newEmailReward.Add(new EmailInfo { type = EmailRewardType.PVP排行奖励, ID = id, isHave = 1, listReward = rewards });
        Save();
    }

    /// <summary>
    /// Receives a mail from support. An empty mail is marked as accepted. An unreadable one isn't, so that it can be sent again once it is
    /// corrected. Returns whether the mail was added.
    /// </summary>
    public bool Receive(string data, EmailInfo mail, string id)
    {
        var value = Json.Read(data);
        var content = value.Property("data");
        if (value is JsonObject && (content is null or JsonArray { Count: 0 }))
        {
            Accept(id);
            return false;
        }
        var entries = content as JsonArray;
        var rewards = ParseRewards(entries ?? []);
        // The only entry of a mail without rewards is an empty text.
        if (entries == null || (rewards.Count == 0 && entries.Any(static entry => entry.Text() != "")))
        {
            DravoLog.Error($"mail {id} brings nothing that can be read. Its value is {data}, and should be like {{\"data\":[\"1_2_500\"]}}");
            return false;
        }
        Accept(id);
        profile.EmailReward = 0;
        mail.type = EmailRewardType.人工奖励;
        mail.ID = id;
        mail.isHave = 1;
        mail.isGet = 0;
        mail.isDelect = 0;
        mail.listReward = [];
        var removedItems = profile.PunishmentReward;
        removedItems.Clear();
        foreach (var reward in rewards)
        {
            if (reward.rewadrType == MailRewards.Punishment) removedItems.Add(reward);
            else mail.listReward.Add(reward);
        }
        foreach (var item in removedItems) RemoveAllOf(item.itemId);
        removedItems.Clear();
        MailRewards.Add(mail.listReward, id);
        profile.newEmailReward.Add(mail);
        Save();
        return true;
    }

    public static bool IsAccepted(string id) => UPlayerUtils.GetString(AcceptedKey, "").Split('_').Contains(MailText.Pack(id));

    public static void Accept(string id) => UPlayerUtils.Save(AcceptedKey, $"{UPlayerUtils.GetString(AcceptedKey, "")}_{MailText.Pack(id)}");

    public void Save()
        => UPlayerUtils.Save(ReceivedKey, SaveText.OfList(profile.newEmailReward.Where(mail => mail.isDelect != 1), mail => string.Join('_',
            MailText.Pack(mail.ID), mail.isDelect, mail.isHave, mail.isGet, MailText.Pack(mail.sendName), MailText.Pack(mail.title),
            MailText.Pack(mail.content), (int)mail.type), ';'));

    public void Load()
    {
        profile.newEmailReward.Clear();
        foreach (var record in UPlayerUtils.GetString(ReceivedKey, "").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            DravoLog.Log($"email {profile.newEmailReward.Count} {record}");
            if (record.Split('_') is not [var id, var isDelect, var isHave, var isGet, var sender, var title, var content, var type])
            {
                DravoLog.Error($"a mail can't be read: {record}");
                continue;
            }
            DravoLog.Log("7 " + type);
            profile.newEmailReward.Add(new EmailInfo
            {
                type = (EmailRewardType)Texts.ToInt(type), ID = MailText.Unpack(id), sendName = MailText.Unpack(sender),
                title = MailText.Unpack(title), content = MailText.Unpack(content),
                isDelect = Texts.ToInt(isDelect), isHave = Texts.ToInt(isHave), isGet = Texts.ToInt(isGet),
            });
        }
    }

    /// <summary>
    /// Parses rewards, "kind_item_count" each. Counts below 1 and unknown items are skipped, but a punishment needs no count.
    /// </summary>
    private static List<RewardAttr> ParseRewards(JsonArray entries)
    {
        var rewards = new List<RewardAttr>();
        foreach (var entry in entries)
        {
            foreach (var numbers in SaveText.ParseList(entry.Text(), 3, static numbers => numbers))
            {
                var reward = new RewardAttr(numbers[1], numbers[2]) { rewadrType = numbers[0] };
                if (reward.num <= 0 && reward.rewadrType != MailRewards.Punishment) continue;
                if (UDataSupportImpl.IsKnown(reward.itemId)) rewards.Add(reward);
            }
        }
        return rewards;
    }

    /// <summary>Takes away everything that the player has of an item. The ranked score is reset to its start value.</summary>
    private static void RemoveAllOf(int itemId)
    {
        UDataSupport.Instance.UseItemCount(itemId, UDataSupport.Instance.GetItemCount(itemId));
        if (itemId == (int)ItemIdEnum.PVP得分) UDataSupport.Instance.AddItemCount(itemId, RankedScore.InitialScore);
    }
}
