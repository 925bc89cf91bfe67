namespace Game.Data;

/// <summary>The rewards of mails by mail id. They are saved separately from the mails and never deleted.</summary>
internal static class MailRewards
{
    public const int Punishment = 0;

    private const string Key = "EmailArtificial";
    /// <summary>The rewards of the latest ranking, for mails from older versions, which had no id.</summary>
    private const string RankKey = "EmailPVP";

    public static void Add(List<RewardAttr> rewards, string id)
        => UPlayerUtils.Save(Key, UPlayerUtils.GetString(Key, "") + ";" + SaveText.OfList(
            rewards, reward => $"{MailText.Pack(id)}_{reward.rewadrType}_{reward.itemId}_{reward.num}", ';'));

    /// <summary>The rewards of a mail. Null only if no mail ever had any.</summary>
    public static List<RewardAttr>? Of(string id)
    {
        var text = UPlayerUtils.GetString(Key, "");
        if (text.Length == 0) return null;
        var idPrefix = MailText.Pack(id) + "_";
        return text.Split(';').Where(record => record.StartsWith(idPrefix, StringComparison.Ordinal))
            .SelectMany(record => SaveText.ParseList(record[idPrefix.Length..], 3, Read)).ToList();

        // A punishment isn't applied again: it reads as 1 gold.
        static RewardAttr Read(int[] numbers) => numbers[0] == Punishment
            ? new RewardAttr((int)ItemIdEnum.金币, 1) { rewadrType = 1 }
            : new RewardAttr(numbers[1], numbers[2]) { rewadrType = numbers[0] };
    }

    public static void SetRanking(List<RewardAttr> rewards)
        => UPlayerUtils.Save(RankKey, ";" + SaveText.OfList(rewards, reward => $"{reward.itemId}_{reward.num}", ';'));

    public static List<RewardAttr>? OfRanking()
        => UPlayerUtils.GetString(RankKey, "") is { Length: > 0 } text
            ? SaveText.ParseList(text, 2, numbers => new RewardAttr(numbers[0], numbers[1]), ';') : null;

    /// <summary>
    /// A new mail id: the current time, increased until no other mail has it. Mails with the same id would share their rewards.
    /// </summary>
    public static string NewId(string inbox)
    {
        var id = Time.Clock.UtcNow.ToFileTimeUtc();
        var rewards = UPlayerUtils.GetString(Key, "");
        while (inbox.Contains(Texts.Of(id)) || rewards.Contains(Texts.Of(id))) id++;
        return Texts.Of(id);
    }
}
