namespace Game;

/// <summary>The rewards of mails, kept apart from the mails and for good: by mail id, and the latest ones of the ranking.</summary>
public sealed partial class DataManager
{
    private const string ArtificialKey = "EmailArtificial";
    private const string RankKey = "EmailPVP";

    public void SetArtificialReward(EmailInfo data, string id)
        => UPlayerUtils.Save(ArtificialKey, UPlayerUtils.GetString(ArtificialKey, "") + ";" + string.Concat(
            data.listReward.Select(reward => $"{MailText.Pack(id)}_{reward.rewadrType}_{reward.itemId}_{reward.num};")));

    /// <summary>A mail with the rewards of that id; null when none were ever kept.</summary>
    public EmailInfo? CheckArtificialReward(string ID)
    {
        var text = UPlayerUtils.GetString(ArtificialKey, "");
        if (text.Length == 0) return null;
        var mail = new EmailInfo();
        var own = MailText.Pack(ID) + "_";
        foreach (var record in MailText.Records(text).Where(record => record.StartsWith(own, StringComparison.Ordinal)))
        {
            if (MailText.Numbers(record[own.Length..], 3) is not [var kind, var item, var count]) continue;
            // Nobody hands out punishments a second time.
            mail.listReward.Add(kind == Punishment
                ? new RewardAttr((int)ItemIdEnum.金币, 1) { rewadrType = 1 } : new RewardAttr(item, count) { rewadrType = kind });
        }
        return mail;
    }

    public void SetPVPRankReward(EmailInfo data)
        => UPlayerUtils.Save(RankKey, ";" + string.Concat(data.listReward.Select(reward => $"{reward.itemId}_{reward.num};")));

    public EmailInfo? CheckPVPReward()
    {
        var text = UPlayerUtils.GetString(RankKey, "");
        if (text.Length == 0) return null;
        var rewards = MailText.Records(text).Select(record => MailText.Numbers(record, 2)).OfType<int[]>();
        return new EmailInfo { listReward = rewards.Select(numbers => new RewardAttr(numbers[0], numbers[1])).ToList() };
    }
}
