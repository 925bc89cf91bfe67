using System.Collections;
using System.Reflection;

namespace Game.Tests;

/// <summary>Everything that the profile tells about the player, with the bag, the heroes and their gear.</summary>
internal static class ProfileSnapshot
{
    /// <summary>What lasts only until the game is closed, besides the current selections.</summary>
    private static readonly string[] TemporaryMembers =
    [
        "chapterType", "gameMode", "isAidPlayer", "IsBossChapter", "isFirstEnterEquipPanel", "isGetLeiTai", "isGetNewCard", "isGetPvp",
        "isGetWolrdRank", "IsHaveFuli", "isNeedShowUiCome", "isPushCardGift", "isPushDeviceGift",
        // Tables that are completed while they are shown, and the order in which new items came.
        "chengJiuAttrs", "renwuAttrs", "rewardList", "devicesItemLst", "playerCapsule", "playerCard", "runesItemLst",
    ];

    public static SortedDictionary<string, string> Take()
    {
        var values = new SortedDictionary<string, string>(StringComparer.Ordinal) { ["bag"] = UDataSupport.Instance.GetPakcageData() };
        foreach (var member in typeof(DataManager).GetMembers(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Concat(typeof(DataManagerExternal).GetProperties()))
        {
            var isSelection = member.Name.StartsWith("cur", StringComparison.OrdinalIgnoreCase) || member.Name.StartsWith("select");
            if (isSelection || TemporaryMembers.Contains(member.Name)) continue;
            var value = member switch
            {
                FieldInfo field => field.GetValue(DataManager.Instance),
                PropertyInfo property when property.GetIndexParameters().Length == 0 => property.GetValue(DataManager.Instance),
                _ => null,
            };
            if (Format(value) is { } text) values[member.Name] = text;
        }
        var profile = DataManager.Instance;
        // Without the templates and what was deleted.
        values["listInfo"] = Format(profile.GetHaveEmailInfo(true))!;
        values["heroes"] = Format(RosterHero.All.Select(hero => $"{hero.Id}:{profile.GetPower(hero.Id)}:{profile.GetSkillPoint(hero.Id)}"))!;
        values["teams"] = Format((List<PVPRoleId>[])[profile.GetSelectRoleTeamIds(), profile.GetPaiweiTeamIds(), profile.GetLeitaiTeamIds()])!;
        values["missions"] = Format(profile.ListMissionInfo.Select(static mission => (int)mission.Id)
            .Select(mission => $"{profile.GetCurMissionProcess(mission)}:{profile.GetCurMissionRewardIsHave(mission)}"))!;
        values["tower"] = $"{profile.IsSecDay()} {profile.IsHisSecDay()} {profile.GetBoxTime()} {profile.IsHaveSweeping()}";
        return values;
    }

    /// <summary>What is different from an earlier snapshot, without what exists only after its screen was used.</summary>
    public static string[] DescribeChanges(SortedDictionary<string, string> before)
        => [.. from current in Take()
               let previous = before.GetValueOrDefault(current.Key)
               where previous != current.Value
               select $"{current.Key}: {previous} > {current.Value}"];

    /// <summary>Times and objects of the scene give null.</summary>
    private static string? Format(object? value) => value switch
    {
        string text => text,
        IDictionary pairs => string.Join(' ', pairs.Keys.Cast<object>().Select(key => $"{key}:{Format(pairs[key])}")),
        IEnumerable list => string.Join(' ', list.Cast<object?>().Select(Format)),
        Enum => value.ToString(),
        null or Component or SceneObject => null,
        _ when value.GetType().IsPrimitive => value.ToString(),
        _ when value.GetType().Assembly == typeof(DataManager).Assembly => $"({string.Join(' ', FormatMembers(value))})",
        _ => null,
    };

    private static IEnumerable<string?> FormatMembers(object record)
    {
        var numbers = record.GetType().GetProperties()
            .Where(static member => member.PropertyType.IsPrimitive && member.GetIndexParameters().Length == 0);
        return record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).Select(member => member.GetValue(record))
            .Concat(numbers.Select(member => member.GetValue(record))).Select(Format);
    }
}
