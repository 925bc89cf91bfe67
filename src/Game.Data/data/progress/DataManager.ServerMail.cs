using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// Mails of the publisher's mail service. Each is taken in once, by its id. It may take things away too, which happens at once.
/// </summary>
public sealed partial class DataManager
{
    private const string AcceptedKey = "emailId";
    private const string ReceivedKey = "GetEmailReward";
    private const int Punishment = 0;
    private const int RankedStartScore = 1000;

    public List<EmailInfo> newEmailReward = [];
    public List<RewardAttr> PunishmentReward = [];

    /// <summary>
    /// {"data":[{"id":..,"title":..,"content":..,"value":"{\"data\":[\"kind_item_count\"]}"}, ..]}; the rewards of the ranking come without
    /// id and texts: {"data":["kind_item_count"]}.
    /// </summary>
    public void GetMailInfo(string data)
    {
        DravoLog.Log(data);
        if (data.Length == 0) return;
        if (Json.Read(data).At("data") is not JsonArray mails)
        {
            DravoLog.Error("the mails that came can't be read");
            return;
        }
        foreach (var entry in mails)
        {
            if (entry.At("title") is not { } title)
            {
                if (entry.At("data") is JsonArray rewards) Deserialize(rewards);
                continue;
            }
            var id = entry.Text("id");
            if (id.Length == 0) DravoLog.Error($"a mail without id came: {title.Text()}");
            if (id.Length == 0 || IshaveEmailId(id)) continue;
            SetEmailId(id);
            Anliysis(entry.Text("value"), [], new EmailInfo { title = title.Text(), content = entry.Text("content") }, id);
        }
    }

    /// <summary>Takes in the rewards of the ranking.</summary>
    public void Deserialize(JsonArray data)
    {
        if (data.Count == 0) return;
        PVPRankReward = 0;
        var mail = new EmailInfo { type = EmailRewardType.PVP排行奖励, isHave = 1 };
        mail.listReward = Rewards(data);
        SetPVPRankReward(mail);
        newEmailReward.Add(mail);
        SetEmailRewardData();
    }

    /// <summary>Takes in a mail of support. Without rewards or punishments there is none.</summary>
    public void Anliysis(string data, List<EmailInfo> reward, EmailInfo Re, string Id)
    {
        if (Json.Read(data).At("data") is not JsonArray { Count: > 0 } entries) return;
        EmailReward = 0;
        (Re.type, Re.ID, Re.isHave, Re.isGet, Re.isDelect, Re.listReward) = (EmailRewardType.人工奖励, Id, 1, 0, 0, []);
        PunishmentReward.Clear();
        foreach (var entry in Rewards(entries)) (entry.rewadrType == Punishment ? PunishmentReward : Re.listReward).Add(entry);
        foreach (var punished in PunishmentReward) TakeAway(punished.itemId);
        PunishmentReward.Clear();
        reward.Add(Re);
        SetArtificialReward(Re, Id);
        newEmailReward.Add(Re);
        SetEmailRewardData();
    }

    public bool IshaveEmailId(string id) => UPlayerUtils.GetString(AcceptedKey, "").Split('_').Contains(MailText.Pack(id));

    public void SetEmailId(string id) => UPlayerUtils.Save(AcceptedKey, $"{UPlayerUtils.GetString(AcceptedKey, "")}_{MailText.Pack(id)}");

    public void SetEmailRewardData()
        => UPlayerUtils.Save(ReceivedKey, SaveText.OfList(newEmailReward.Where(mail => mail.isDelect != 1), mail => string.Join('_',
            MailText.Pack(mail.ID), mail.isDelect, mail.isHave, mail.isGet, MailText.Pack(mail.sendName), MailText.Pack(mail.title),
            MailText.Pack(mail.content), (int)mail.type), ';'));

    public void LoadNewEmailReward()
    {
        newEmailReward.Clear();
        foreach (var record in UPlayerUtils.GetString(ReceivedKey, "").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            DravoLog.Log($"email {newEmailReward.Count} {record}");
            if (record.Split('_') is not [var id, var isDelect, var isHave, var isGet, var sender, var title, var content, var type])
            {
                DravoLog.Error($"a mail can't be read: {record}");
                continue;
            }
            newEmailReward.Add(new EmailInfo
            {
                type = (EmailRewardType)Texts.ToInt(type), ID = MailText.Unpack(id), sendName = MailText.Unpack(sender),
                title = MailText.Unpack(title), content = MailText.Unpack(content),
                isDelect = Texts.ToInt(isDelect), isHave = Texts.ToInt(isHave), isGet = Texts.ToInt(isGet),
            });
        }
    }

    /// <summary>"kind_item_count" each.</summary>
    private static List<RewardAttr> Rewards(JsonArray entries) => entries.SelectMany(entry => SaveText.List(
        entry.Text(), 3, numbers => new RewardAttr(numbers[1], numbers[2]) { rewadrType = numbers[0] })).ToList();

    /// <summary>All of an item. The ranked score starts anew.</summary>
    private static void TakeAway(int itemId)
    {
        UDataSupport.Instance.UseItemCount(itemId, UDataSupport.Instance.GetItemCount(itemId));
        if (itemId == (int)ItemIdEnum.PVP得分) UDataSupport.Instance.AddItemCount(itemId, RankedStartScore);
    }
}
