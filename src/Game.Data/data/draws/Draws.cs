namespace Game.Data;

/// <summary>Random draws.</summary>
internal static class Draws
{
    /// <summary>Draws up to <paramref name="count"/> of the lots in random order, each at most once.</summary>
    public static List<T> WithoutReplacement<T>(IEnumerable<T> lots, int count)
    {
        var left = lots.ToList();
        List<T> drawn = [];
        while (drawn.Count < count && left.Count > 0)
        {
            var i = Dice.Int(0, left.Count);
            drawn.Add(left[i]);
            left.RemoveAt(i);
        }
        return drawn;
    }

    /// <summary>Draws one of the items by weight, or returns <paramref name="otherwise"/> if all weights are 0.</summary>
    public static int ByWeight(IReadOnlyList<int> items, Func<UDataItem, float> weight, int otherwise)
        => ByWeight(items, item => UDataManager.GetValueById<UDataItem>(item) is { } row ? weight(row) : 0, otherwise);

    public static T ByWeight<T>(IReadOnlyList<T> lots, Func<T, float> weight, T otherwise)
    {
        var weights = lots.Select(weight).ToArray();
        var draw = Dice.Float(0, weights.Sum());
        var last = otherwise;
        for (var i = 0; i < weights.Length; i++)
        {
            if (weights[i] <= 0) continue;
            if (draw < weights[i]) return lots[i];
            draw -= weights[i];
            last = lots[i];
        }
        // The highest possible draw falls to the last lot that has a weight.
        return last;
    }
}
