namespace ModelPlayer;

/// <summary>The value of each source: the share of the hero's power that would be lost without it.</summary>
public sealed partial class Player
{
    public IEnumerable<(string Source, double Share)> Shares()
    {
        var hero = RosterHero.Find(Hero)!;
        int[] skills = [.. Enumerable.Range(0, profile.GetSkillNumPerPlayer(Hero)).Select(i => profile.GetSkillDamageId(Hero, i))];
        yield return ("player level", WithLevel(1, (int)ItemIdEnum.角色等级));
        yield return ("rank, points", WithLevel(1, hero.Quality, hero.Point));
        yield return ("skills", WithLevel(1, skills));
        yield return ("genes", WithLevel(0, hero.Gene));
        yield return ("relics", WithLevel(0, [.. Enumerable.Range(FirstNode, Nodes)]));
        yield return ("cards", Without(profile.GetEquipedCard(), Hero));
        yield return ("capsules", Without(profile.GetEquipedCapsule(), Hero));
        yield return ("runes", Without(profile.GetEquipedRune(), 0));
        var devices = profile.devices;
        profile.devices = [];
        yield return ("devices", Lost(() => profile.devices = devices));
    }

    /// <summary>Unused currencies and materials: large amounts mean too much income, or too little to spend it on.</summary>
    public IEnumerable<(string Name, int Count)> Unused()
    {
        int[] items =
        [
            Diamond, Gold, Medal, DestinyStone, .. From(ReviveStone, Shard), PlainRunes, GoodRunes, .. From(CardExperience, LastGem), Essence,
            .. From(Wild3, Adamant),
        ];
        return items.Select(item => (Store.GetItemName(item), Store.GetItemCount(item))).Where(static item => item.Item2 > 0);

        static IEnumerable<int> From(int first, int last) => Enumerable.Range(first, last - first + 1);
    }

    private double WithLevel(int level, params int[] items)
    {
        var before = items.Select(Store.GetItemLevel).ToList();
        foreach (var item in items) UPlayerUtils.Save($"itemLv_{item}", level);
        return Lost(() =>
        {
            for (var i = 0; i < items.Length; i++) UPlayerUtils.Save($"itemLv_{items[i]}", before[i]);
        });
    }

    private double Without<T>(OrderedDictionary<int, List<T>> worn, int key)
    {
        if (!worn.Remove(key, out var own)) return 0;
        return Lost(() => worn.Add(key, own));
    }

    private double Lost(Action restore)
    {
        double left = profile.GetPower(Hero);
        restore();
        return 1 - left / profile.GetPower(Hero);
    }
}
