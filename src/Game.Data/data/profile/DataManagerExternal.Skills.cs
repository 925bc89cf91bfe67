using System.Text;

namespace Game;

/// <summary>Which skill sits in which position of a hero. The battle reads positions 0 to 2 and the laser at 5.</summary>
public static partial class DataManagerExternal
{
    /// <summary>The order of the heroes in the saved text.</summary>
    private static readonly int[] LayoutOrder =
    [
        500, 501, 502, 503, 504, 505, 506, 507, 508, 499, 498, 509, 510, 511, 512, 513, 1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008,
    ];

    public static OrderedDictionary<int, List<UsedSkillInfo>> usedSkillByPlayerId = [];

    public static void LoadPlayerUsedSkillInfos(this DataManager instance)
    {
        usedSkillByPlayerId.Clear();
        var text = UPlayerUtils.GetString("UsedSkillInfo", BuiltInLayout());
        if (text.Length == 0) return;
        // Saves from before these two heroes joined.
        if (!text.Contains("498")) text += "498:346_0,347_1,348_2,349_3,350_4,;";
        if (!text.Contains("499")) text += "499:341_0,342_1,343_2,344_3,345_4,;";
        foreach (var record in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = record.Split(':');
            var skills = SkillsOf(int.Parse(parts[0]));
            foreach (var entry in parts[1].Split(',', StringSplitOptions.RemoveEmptyEntries))
            {
                var numbers = entry.Split('_');
                skills.Add(new UsedSkillInfo(int.Parse(numbers[0]), int.Parse(numbers[1])));
            }
        }
    }

    public static void SavePlayerUsedSkillInfos(this DataManager instance)
        => UPlayerUtils.Save("UsedSkillInfo", LayoutText(usedSkillByPlayerId.Select(hero => (hero.Key, hero.Value.AsEnumerable()))));

    /// <summary>Puts a skill into a position; whatever was there leaves, and the skill leaves its old place.</summary>
    public static void PlayerUsedSkill(this DataManager instance, int heroId, int skillId, int skillPos)
    {
        var skills = SkillsOf(heroId);
        var before = instance.GetPlayerUsedSkillIdBySkillPos(heroId, skillPos);
        if (before != -1) instance.PlayerUnUsedSkill(heroId, before);
        if (instance.IsSkillUsed(heroId, skillId)) instance.PlayerUnUsedSkill(heroId, skillId);
        skills.Add(new UsedSkillInfo(skillId, skillPos));
        instance.SavePlayerUsedSkillInfos();
    }

    public static void PlayerUnUsedSkill(this DataManager instance, int heroId, int skillId)
    {
        if (!usedSkillByPlayerId.TryGetValue(heroId, out var skills)) return;
        var at = skills.FindIndex(skill => skill.skillId == skillId);
        if (at >= 0) skills.RemoveAt(at);
        instance.SavePlayerUsedSkillInfos();
    }

    /// <summary>-1 when the position is empty.</summary>
    public static int GetPlayerUsedSkillIdBySkillPos(this DataManager instance, int heroId, int skillPos)
        => usedSkillByPlayerId.GetValueOrDefault(heroId)?.Find(skill => skill.skillPos == skillPos)?.skillId ?? -1;

    public static bool IsSkillUsed(this DataManager instance, int heroId, int skillId)
        => usedSkillByPlayerId.GetValueOrDefault(heroId)?.Exists(skill => skill.skillId == skillId) ?? false;

    /// <summary>The positions that a skill may take.</summary>
    public static int[] GetSkillCanUseSkillSlotIndex(this DataManager instance, UDataItem skill)
        => skill.smallIcon.Length == 0 ? [] : skill.smallIcon.Split('_').Select(int.Parse).ToArray();

    private static List<UsedSkillInfo> SkillsOf(int heroId)
    {
        if (!usedSkillByPlayerId.TryGetValue(heroId, out var skills)) usedSkillByPlayerId.Add(heroId, skills = []);
        return skills;
    }

    private static string BuiltInLayout() => LayoutText(LayoutOrder.Select(heroId =>
    {
        var hero = RosterHero.Find(heroId)!;
        var skills = Enumerable.Range(0, 5).Select(i => new UsedSkillInfo(hero.FirstSkill + i, i));
        return (heroId, skills.Append(new UsedSkillInfo(hero.LaserSkill, 5)));
    }));

    private static string LayoutText(IEnumerable<(int Hero, IEnumerable<UsedSkillInfo> Skills)> heroes)
    {
        var text = new StringBuilder();
        foreach (var (hero, skills) in heroes)
        {
            text.Append(hero).Append(':');
            foreach (var skill in skills) text.Append(skill.skillId).Append('_').Append(skill.skillPos).Append(',');
            text.Append(';');
        }
        return text.ToString();
    }
}
