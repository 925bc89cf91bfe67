namespace LevelMaker;

/// <summary>The words of a wave's line that tell about the whole of it, and how many values follow each. All others are monsters.</summary>
internal static class WaveWords
{
    public static readonly Dictionary<string, int> Values = new()
    {
        ["every"] = 1, ["after"] = 1, ["level"] = 1, ["speed"] = 1, ["wakes"] = 1, ["brings"] = 3, ["together"] = 0,
    };
}
