namespace LevelMaker;

/// <summary>The words of a wave's line that apply to the whole wave, and the number of values after each. All others are monsters.</summary>
internal static class WaveWords
{
    public static readonly Dictionary<string, int> ValueCounts = new()
    {
        ["every"] = 1, ["after"] = 1, ["level"] = 1, ["speed"] = 1, ["wakes"] = 1, ["brings"] = 3, ["together"] = 0,
    };
}
