namespace Game;

/// <summary>Which skill sits in which position of a hero. The battle reads positions 0 to 2 and the laser at 5.</summary>
public static partial class DataManagerExternal
{
    /// <summary>The order of the heroes in the saved text.</summary>
    private static readonly int[] LayoutOrder =
    [
        500, 501, 502, 503, 504, 505, 506, 507, 508, 499, 498, 509, 510, 511, 512, 513, 1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008,
    ];

    private static readonly SavedCollection<OrderedDictionary<int, List<UsedSkillInfo>>> usedSkills = new(
        "UsedSkillInfo", ReadLayout, WriteLayout, WriteLayout(LayoutOrder.Select(hero => KeyValuePair.Create(hero, SkillsAtStart(hero)))));

    public static OrderedDictionary<int, List<UsedSkillInfo>> usedSkillByPlayerId => usedSkills.Value;

    public static void LoadPlayerUsedSkillInfos(this DataManager instance) => usedSkills.Load();
    public static void SavePlayerUsedSkillInfos(this DataManager instance) => usedSkills.Save();

    /// <summary>Puts a skill into a position; whatever was there leaves, and the skill leaves its old place.</summary>
    public static void PlayerUsedSkill(this DataManager instance, int heroId, int skillId, int skillPos)
    {
        usedSkillByPlayerId.TryAdd(heroId, []);
        var skills = usedSkillByPlayerId[heroId];
        if (skills.Find(skill => skill.skillPos == skillPos) is { } before) skills.Remove(before);
        if (skills.Find(skill => skill.skillId == skillId) is { } elsewhere) skills.Remove(elsewhere);
        skills.Add(new UsedSkillInfo(skillId, skillPos));
        usedSkills.Save();
    }

    public static void PlayerUnUsedSkill(this DataManager instance, int heroId, int skillId)
    {
        if (usedSkillByPlayerId.GetValueOrDefault(heroId) is not { } skills) return;
        if (skills.Find(skill => skill.skillId == skillId) is { } used) skills.Remove(used);
        usedSkills.Save();
    }

    /// <summary>-1 when the position is empty.</summary>
    public static int GetPlayerUsedSkillIdBySkillPos(this DataManager instance, int heroId, int skillPos)
        => usedSkillByPlayerId.GetValueOrDefault(heroId)?.Find(skill => skill.skillPos == skillPos)?.skillId ?? -1;

    public static bool IsSkillUsed(this DataManager instance, int heroId, int skillId)
        => usedSkillByPlayerId.GetValueOrDefault(heroId)?.Exists(skill => skill.skillId == skillId) ?? false;

    /// <summary>The positions that a skill may take.</summary>
    public static int[] GetSkillCanUseSkillSlotIndex(this DataManager instance, UDataItem skill)
        => skill.smallIcon.Length == 0 ? [] : skill.smallIcon.Split('_').Select(int.Parse).ToArray();

    private static OrderedDictionary<int, List<UsedSkillInfo>> ReadLayout(string text)
    {
        if (text.Length == 0) return [];
        // Saves from before these two heroes joined.
        if (!text.Contains("498")) text += "498:346_0,347_1,348_2,349_3,350_4,;";
        if (!text.Contains("499")) text += "499:341_0,342_1,343_2,344_3,345_4,;";
        return SaveText.Map(text, 2, numbers => new UsedSkillInfo(numbers[0], numbers[1]));
    }

    private static string WriteLayout(IEnumerable<KeyValuePair<int, List<UsedSkillInfo>>> heroes)
        => SaveText.OfMap(heroes, skill => $"{skill.skillId}_{skill.skillPos}");

    private static List<UsedSkillInfo> SkillsAtStart(int heroId)
    {
        var hero = RosterHero.Find(heroId)!;
        return [.. Enumerable.Range(0, 5).Select(i => new UsedSkillInfo(hero.FirstSkill + i, i)), new UsedSkillInfo(hero.LaserSkill, 5)];
    }
}
