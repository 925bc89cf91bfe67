using System.Globalization;

namespace Game.Data;

/// <summary>Lists of materials as the tables write them.</summary>
internal static class Materials
{
    /// <summary>"item_count,item_count"; empty entries are skipped.</summary>
    public static List<RewardAttr> Parse(string text)
    {
        var materials = new List<RewardAttr>();
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split('_');
            materials.Add(new RewardAttr(ParseNumber(parts[0]), ParseNumber(parts[1])));
        }
        return materials;
    }

    /// <summary>"group_item_count,...": a list for each group, in the order of the text.</summary>
    public static Dictionary<int, List<RewardAttr>> ParseGroups(string text)
    {
        var groups = new Dictionary<int, List<RewardAttr>>();
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split('_');
            var group = ParseNumber(parts[0]);
            groups.TryAdd(group, []);
            groups[group].Add(new RewardAttr(ParseNumber(parts[1]), ParseNumber(parts[2])));
        }
        return groups;
    }

    private static int ParseNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
