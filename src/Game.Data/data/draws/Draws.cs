namespace Game.Data;

/// <summary>Random draws.</summary>
internal static class Draws
{
    /// <summary>Draws up to <paramref name="count"/> of the lots in random order, each at most once.</summary>
    public static List<T> WithoutReplacement<T>(IEnumerable<T> lots, int count)
    {
        var remaining = lots.ToList();
        List<T> drawn = [];
        while (drawn.Count < count && remaining.Count > 0)
        {
            var i = Dice.Int(0, remaining.Count);
            drawn.Add(remaining[i]);
            remaining.RemoveAt(i);
        }
        return drawn;
    }

    /// <summary>Draws one of the items by weight, or returns <paramref name="fallback"/> if all weights are 0.</summary>
    public static int ByWeight(IReadOnlyList<int> items, Func<UDataItem, float> weight, int fallback)
        => ByWeight(items, item => UDataManager.GetValueById<UDataItem>(item) is { } row ? weight(row) : 0, fallback);

    public static T ByWeight<T>(IReadOnlyList<T> lots, Func<T, float> weight, T fallback)
    {
        var weights = lots.Select(weight).ToArray();
        var roll = Dice.Float(0, weights.Sum());
        var lastDrawable = fallback;
        for (var i = 0; i < weights.Length; i++)
        {
            if (weights[i] <= 0) continue;
            if (roll < weights[i]) return lots[i];
            roll -= weights[i];
            lastDrawable = lots[i];
        }
        // The highest possible draw falls to the last lot that has a weight.
        return lastDrawable;
    }
}
