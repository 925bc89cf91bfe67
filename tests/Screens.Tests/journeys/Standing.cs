using System.Collections;
using System.Reflection;

namespace Game.Tests;

/// <summary>Everything that the profile tells about the player, and the contents of the bag.</summary>
internal static class Standing
{
    /// <summary>What lasts only until the game is closed, besides the current selections.</summary>
    private static readonly string[] Passing = ["chapterType", "gameMode", "isAidPlayer", "isGetLeiTai", "isGetNewCard", "isGetPvp", "IsHaveFuli"];

    public static SortedDictionary<string, string> Now()
    {
        var all = new SortedDictionary<string, string>(StringComparer.Ordinal) { ["bag"] = UDataSupport.Instance.GetPakcageData() };
        foreach (var member in typeof(DataManager).GetMembers(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            if (Passing.Contains(member.Name) || member.Name.StartsWith("cur", StringComparison.OrdinalIgnoreCase) || member.Name.StartsWith("select")) continue;
            var value = member switch
            {
                FieldInfo field => field.GetValue(DataManager.Instance),
                PropertyInfo property when property.GetIndexParameters().Length == 0 => property.GetValue(DataManager.Instance),
                _ => null,
            };
            if (Tell(value) is { } text) all[member.Name] = text;
        }
        return all;
    }

    /// <summary>Null for times and objects.</summary>
    private static string? Tell(object? value) => value switch
    {
        string text => text,
        IDictionary pairs => string.Join(' ', pairs.Keys.Cast<object>().Select(key => $"{key}:{Tell(pairs[key])}")),
        IEnumerable list => string.Join(' ', list.Cast<object?>().Select(Tell)),
        Enum => value.ToString(),
        _ => value != null && value.GetType().IsPrimitive ? value.ToString() : null,
    };
}
