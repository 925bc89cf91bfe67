namespace Game.Data;

/// <summary>The skill in each position of a hero. The battle reads positions 0 to 2, and the beam at 5.</summary>
internal static class SkillLayouts
{
    /// <summary>Heroes from before there were beams. If an older save doesn't contain them, they are added without one.</summary>
    private static readonly int[] HeroesWithoutBeam = [(int)RolesId.莫萨, (int)RolesId.凯沃];

    private static readonly SavedCollection<OrderedDictionary<int, List<UsedSkillInfo>>> layouts = new("UsedSkillInfo", Read, Write);

    public static OrderedDictionary<int, List<UsedSkillInfo>> All => layouts.Value;

    public static void Load() => layouts.Load();
    public static void Save() => layouts.Save();

    /// <summary>The skill in a position, or -1 if it is empty.</summary>
    public static int SkillAt(int heroId, int position) => Of(heroId)?.Find(skill => skill.skillPos == position)?.skillId ?? -1;

    /// <summary>The index of that skill among the hero's skills, from 0, or -1 if the position is empty.</summary>
    public static int IndexAt(int heroId, int position)
    {
        if (RosterHero.Find(heroId) is not { } hero) return -1;
        var index = SkillAt(heroId, position) - hero.FirstSkill;
        return index is >= 0 and < RosterHero.Skills ? index : -1;
    }

    public static bool Has(int heroId, int skillId) => Of(heroId)?.Exists(skill => skill.skillId == skillId) ?? false;

    /// <summary>Puts a skill into a position. The skill that was there is removed, and so is the skill from its previous position.</summary>
    public static void Equip(int heroId, int skillId, int position)
    {
        All.TryAdd(heroId, []);
        RemoveFirst(heroId, skill => skill.skillPos == position);
        RemoveFirst(heroId, skill => skill.skillId == skillId);
        All[heroId].Add(new UsedSkillInfo(skillId, position));
        Save();
    }

    public static void Remove(int heroId, int skillId)
    {
        if (Of(heroId) == null) return;
        RemoveFirst(heroId, skill => skill.skillId == skillId);
        Save();
    }

    private static List<UsedSkillInfo>? Of(int heroId) => All.GetValueOrDefault(heroId);

    private static void RemoveFirst(int heroId, Predicate<UsedSkillInfo> match)
    {
        var index = All[heroId].FindIndex(match);
        if (index >= 0) All[heroId].RemoveAt(index);
    }

    /// <summary>Heroes that were added to the game after the save was written get their default skills.</summary>
    private static OrderedDictionary<int, List<UsedSkillInfo>> Read(string text)
    {
        var heroes = SaveText.ParseMap(text, 2, numbers => new UsedSkillInfo(numbers[0], numbers[1]));
        var isOldSave = heroes.Count > 0;
        foreach (var hero in RosterHero.All)
        {
            if (heroes.ContainsKey(hero.Id)) continue;
            var lacksBeam = isOldSave && HeroesWithoutBeam.Contains(hero.Id);
            heroes.Add(hero.Id, DefaultLayout(hero, hasBeam: !lacksBeam));
        }
        return heroes;
    }

    private static string Write(OrderedDictionary<int, List<UsedSkillInfo>> heroes)
        => SaveText.OfMap(heroes, skill => $"{skill.skillId}_{skill.skillPos}");

    private static List<UsedSkillInfo> DefaultLayout(RosterHero hero, bool hasBeam)
    {
        List<UsedSkillInfo> skills = [.. Enumerable.Range(0, RosterHero.Skills).Select(i => new UsedSkillInfo(hero.FirstSkill + i, i))];
        if (hasBeam) skills.Add(new UsedSkillInfo(hero.LaserSkill, RosterHero.Laser));
        return skills;
    }
}
