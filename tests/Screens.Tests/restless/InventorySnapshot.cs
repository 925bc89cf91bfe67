namespace Game.Tests;

/// <summary>The player's item counts at one moment.</summary>
internal sealed class InventorySnapshot
{
    private static readonly Lazy<int[]> ItemIds = new(static () => [.. UDataManager.Find<UDataItem>("", "").Select(static row => row.id)]);

    private readonly int[] counts = Array.ConvertAll(ItemIds.Value, static item => UDataSupport.Instance.GetItemCount(item));

    public static InventorySnapshot Take() => new();

    /// <summary>Whether items were gained and none lost.</summary>
    public bool HasOnlyGainedSince(InventorySnapshot before)
        => counts.Zip(before.counts).All(static item => item.First >= item.Second) && !counts.AsSpan().SequenceEqual(before.counts);

    public string DescribeGains(InventorySnapshot before)
        => string.Join(", ", GainsSince(before).Select(static gain => $"{gain.Value} of {gain.Key}"));

    /// <summary>The changed counts by item; negative for items that were spent.</summary>
    public Dictionary<int, int> GainsSince(InventorySnapshot before)
        => ItemIds.Value.Select((item, i) => (item, more: counts[i] - before.counts[i])).Where(static gain => gain.more != 0)
            .ToDictionary(static gain => gain.item, static gain => gain.more);
}
