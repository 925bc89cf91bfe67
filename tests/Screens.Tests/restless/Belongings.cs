namespace Game.Tests;

/// <summary>The player's item counts at one moment.</summary>
internal sealed class Belongings
{
    private static readonly Lazy<int[]> Items = new(static () => [.. UDataManager.Find<UDataItem>("", "").Select(static row => row.id)]);

    private readonly int[] counts = Array.ConvertAll(Items.Value, static item => UDataSupport.Instance.GetItemCount(item));

    public static Belongings Now() => new();

    /// <summary>Whether items were gained and none lost.</summary>
    public bool IsGiftTo(Belongings before)
        => counts.Zip(before.counts).All(static item => item.First >= item.Second) && !counts.AsSpan().SequenceEqual(before.counts);

    public string Since(Belongings before) => string.Join(", ", GainsSince(before).Select(static gain => $"{gain.Value} of {gain.Key}"));

    /// <summary>The changed counts by item; negative for items that were spent.</summary>
    public Dictionary<int, int> GainsSince(Belongings before)
        => Items.Value.Select((item, i) => (item, more: counts[i] - before.counts[i])).Where(static gain => gain.more != 0)
            .ToDictionary(static gain => gain.item, static gain => gain.more);
}
