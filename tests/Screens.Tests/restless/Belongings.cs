namespace Game.Tests;

/// <summary>How many of each item the player has at a moment.</summary>
internal sealed class Belongings
{
    private static readonly Lazy<int[]> Items = new(static () => [.. UDataManager.Find<UDataItem>("", "").Select(static row => row.id)]);

    private readonly int[] counts = Array.ConvertAll(Items.Value, static item => UDataSupport.Instance.GetItemCount(item));

    public static Belongings Now() => new();

    /// <summary>Whether something came and nothing went.</summary>
    public bool IsGiftTo(Belongings before)
        => counts.Zip(before.counts).All(static item => item.First >= item.Second) && !counts.AsSpan().SequenceEqual(before.counts);

    public string Since(Belongings before)
        => string.Join(", ", Items.Value.Select((item, i) => (item, more: counts[i] - before.counts[i]))
            .Where(static gain => gain.more != 0).Select(static gain => $"{gain.more} of {gain.item}"));
}
