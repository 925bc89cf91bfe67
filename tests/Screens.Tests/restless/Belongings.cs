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

    public string Since(Belongings before)
        => string.Join(", ", Items.Value.Select((item, i) => (item, more: counts[i] - before.counts[i]))
            .Where(static gain => gain.more != 0).Select(static gain => $"{gain.more} of {gain.item}"));
}
