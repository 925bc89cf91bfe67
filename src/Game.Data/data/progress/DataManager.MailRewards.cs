namespace Game;

/// <summary>The rewards of mails, kept apart from the mails and for good: by mail id, and the latest ones of the ranking.</summary>
public sealed partial class DataManager
{
    private const string ArtificialKey = "EmailArtificial";
    private const string RankKey = "EmailPVP";

    public void SetArtificialReward(EmailInfo data, string id)
        => UPlayerUtils.Save(ArtificialKey, UPlayerUtils.GetString(ArtificialKey, "") + ";" + SaveText.OfList(
            data.listReward, reward => $"{MailText.Pack(id)}_{reward.rewadrType}_{reward.itemId}_{reward.num}", ';'));

    /// <summary>A mail with the rewards of that id; null when none were ever kept.</summary>
    public EmailInfo? CheckArtificialReward(string ID)
    {
        var text = UPlayerUtils.GetString(ArtificialKey, "");
        if (text.Length == 0) return null;
        var mail = new EmailInfo();
        var own = MailText.Pack(ID) + "_";
        foreach (var record in text.Split(';').Where(record => record.StartsWith(own, StringComparison.Ordinal)))
        {
            mail.listReward.AddRange(SaveText.List(record[own.Length..], 3, ReadReward));
        }
        return mail;

        // Nobody hands out punishments a second time.
        static RewardAttr ReadReward(int[] numbers) => numbers[0] == Punishment
            ? new RewardAttr((int)ItemIdEnum.金币, 1) { rewadrType = 1 } : new RewardAttr(numbers[1], numbers[2]) { rewadrType = numbers[0] };
    }

    public void SetPVPRankReward(EmailInfo data)
        => UPlayerUtils.Save(RankKey, ";" + SaveText.OfList(data.listReward, reward => $"{reward.itemId}_{reward.num}", ';'));

    public EmailInfo? CheckPVPReward()
    {
        var text = UPlayerUtils.GetString(RankKey, "");
        return text.Length == 0 ? null
            : new EmailInfo { listReward = SaveText.List(text, 2, numbers => new RewardAttr(numbers[0], numbers[1]), ';') };
    }
}
