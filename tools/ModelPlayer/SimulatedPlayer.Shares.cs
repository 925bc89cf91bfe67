namespace ModelPlayer;

/// <summary>The value of each source: the share of the hero's power that would be lost without it.</summary>
public sealed partial class SimulatedPlayer
{
    public IEnumerable<(string Source, double Fraction)> MeasurePowerSources()
    {
        var hero = RosterHero.Find(HeroId)!;
        int[] skills = [.. Enumerable.Range(0, profile.GetSkillNumPerPlayer(HeroId)).Select(i => profile.GetSkillDamageId(HeroId, i))];
        yield return ("player level", LossAtLevel(1, (int)ItemIdEnum.角色等级));
        yield return ("rank, points", LossAtLevel(1, hero.Quality, hero.Point));
        yield return ("skills", LossAtLevel(1, skills));
        yield return ("genes", LossAtLevel(0, hero.Gene));
        yield return ("relics", LossAtLevel(0, [.. Enumerable.Range(FirstNode, NodeCount)]));
        yield return ("cards", LossWithout(profile.GetEquipedCard(), HeroId));
        yield return ("capsules", LossWithout(profile.GetEquipedCapsule(), HeroId));
        yield return ("runes", LossWithout(profile.GetEquipedRune(), 0));
        var devices = profile.devices;
        profile.devices = [];
        yield return ("devices", MeasureLoss(() => profile.devices = devices));
    }

    /// <summary>Unused currencies and materials: large amounts mean too much income, or too little to spend it on.</summary>
    public IEnumerable<(string Name, int Count)> UnusedItems()
    {
        int[] items =
        [
            Diamond, Gold, Medal, DestinyStone, .. IdsBetween(ReviveStone, Shard), PlainRunes, GoodRunes,
            .. IdsBetween(CardExperience, LastGem), Essence, .. IdsBetween(Wild3, Adamant),
        ];
        return items.Select(item => (Name: Store.GetItemName(item), Count: Store.GetItemCount(item))).Where(static item => item.Count > 0);

        static IEnumerable<int> IdsBetween(int first, int last) => Enumerable.Range(first, last - first + 1);
    }

    private double LossAtLevel(int level, params int[] items)
    {
        var previousLevels = items.Select(Store.GetItemLevel).ToList();
        foreach (var item in items) UPlayerUtils.Save($"itemLv_{item}", level);
        return MeasureLoss(() =>
        {
            for (var i = 0; i < items.Length; i++) UPlayerUtils.Save($"itemLv_{items[i]}", previousLevels[i]);
        });
    }

    private double LossWithout<T>(OrderedDictionary<int, List<T>> equippedItems, int owner)
    {
        if (!equippedItems.Remove(owner, out var items)) return 0;
        return MeasureLoss(() => equippedItems.Add(owner, items));
    }

    private double MeasureLoss(Action restore)
    {
        double reducedPower = profile.GetPower(HeroId);
        restore();
        return 1 - reducedPower / profile.GetPower(HeroId);
    }
}
