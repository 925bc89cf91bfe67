using System.Collections;
using System.Reflection;

namespace Game.Tests;

/// <summary>Everything that the profile tells about the player, with the bag, the heroes and their gear.</summary>
internal static class Standing
{
    /// <summary>What lasts only until the game is closed, besides the current selections.</summary>
    private static readonly string[] Passing =
    [
        "chapterType", "gameMode", "isAidPlayer", "IsBossChapter", "isFirstEnterEquipPanel", "isGetLeiTai", "isGetNewCard", "isGetPvp",
        "isGetWolrdRank", "IsHaveFuli", "isNeedShowUiCome", "isPushCardGift", "isPushDeviceGift",
        // Tables that are completed while they are shown, and the order in which new items came.
        "chengJiuAttrs", "renwuAttrs", "rewardList", "devicesItemLst", "playerCapsule", "playerCard", "runesItemLst",
    ];

    public static SortedDictionary<string, string> Now()
    {
        var all = new SortedDictionary<string, string>(StringComparer.Ordinal) { ["bag"] = UDataSupport.Instance.GetPakcageData() };
        foreach (var member in typeof(DataManager).GetMembers(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Concat(typeof(DataManagerExternal).GetProperties()))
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
        var profile = DataManager.Instance;
        // Without the templates and what was deleted.
        all["listInfo"] = Tell(profile.GetHaveEmailInfo(true))!;
        all["heroes"] = Tell(RosterHero.All.Select(hero => $"{hero.Id}:{profile.GetPower(hero.Id)}:{profile.GetSkillPoint(hero.Id)}"))!;
        all["teams"] = Tell((List<PVPRoleId>[])[profile.GetSelectRoleTeamIds(), profile.GetPaiweiTeamIds(), profile.GetLeitaiTeamIds()])!;
        all["missions"] = Tell(profile.ListMissionInfo.Select(static mission => (int)mission.Id)
            .Select(mission => $"{profile.GetCurMissionProcess(mission)}:{profile.GetCurMissionRewardIsHave(mission)}"))!;
        all["tower"] = $"{profile.IsSecDay()} {profile.IsHisSecDay()} {profile.GetBoxTime()} {profile.IsHaveSweeping()}";
        return all;
    }

    /// <summary>What is different from an earlier standing, without what exists only after its screen was used.</summary>
    public static string[] Since(SortedDictionary<string, string> before)
        => [.. from now in Now()
               let old = before.GetValueOrDefault(now.Key)
               where old != now.Value
               select $"{now.Key}: {old} > {now.Value}"];

    /// <summary>Null for times, and for objects of the scene.</summary>
    private static string? Tell(object? value) => value switch
    {
        string text => text,
        IDictionary pairs => string.Join(' ', pairs.Keys.Cast<object>().Select(key => $"{key}:{Tell(pairs[key])}")),
        IEnumerable list => string.Join(' ', list.Cast<object?>().Select(Tell)),
        Enum => value.ToString(),
        null or Component or SceneObject => null,
        _ when value.GetType().IsPrimitive => value.ToString(),
        _ when value.GetType().Assembly == typeof(DataManager).Assembly => $"({string.Join(' ', Parts(value))})",
        _ => null,
    };

    private static IEnumerable<string?> Parts(object record)
    {
        var numbers = record.GetType().GetProperties().Where(static part => part.PropertyType.IsPrimitive && part.GetIndexParameters().Length == 0);
        return record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).Select(part => part.GetValue(record))
            .Concat(numbers.Select(part => part.GetValue(record))).Select(Tell);
    }
}
