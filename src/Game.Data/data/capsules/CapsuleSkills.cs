namespace Game.Data;

/// <summary>What a capsule adds to its hero, and the skills that pairs of capsules grant.</summary>
internal static class CapsuleSkills
{
    public static List<CapsuleDttr> ValuesOf(CapsuleData data)
    {
        var list = new List<CapsuleDttr>();
        Add(DerectAttrEnum.生命值, data.life);
        Add(DerectAttrEnum.攻击力, data.attack);
        Add(DerectAttrEnum.防御力, data.defense);
        Add(DerectAttrEnum.闪避值, data.dodge);
        Add(DerectAttrEnum.暴击值, data.crit);
        Add(DerectAttrEnum.暴伤值, data.burst);
        Add(DerectAttrEnum.技能冷却, data.cooldown);
        return list;

        void Add(DerectAttrEnum attr, float value)
        {
            if (value > 0) list.Add(new CapsuleDttr(attr, value));
        }
    }

    public static string[] Lines(List<CapsuleDttr> attributes, string nameColor, string valueColor, bool isIncrease)
        => attributes.Select(attr => CardValues.Line(attr.derectAttrEnum.ToString(), attr.value, nameColor, valueColor, isIncrease))
            .ToArray();

    /// <summary>Saves the order that the player chose for a hero's link skills.</summary>
    public static void SaveOrder(int heroId, List<int> linkIds) => NumberList.Save(LinkOrderKey(heroId), linkIds);

    /// <summary>
    /// The link skills of a hero in the player's order. <paramref name="linkIds"/> lists the candidates; null takes the links that the hero
    /// has completed.
    /// </summary>
    public static List<CapsuleLinkSkill> InOrder(int heroId, List<int>? linkIds)
    {
        var candidates = linkIds ?? CommonMgr.mInstance.UI?.GetFinishedCapsuleLink(heroId) ?? [];
        var equipped = PlayerGear.BestFirst(PlayerGear.Capsules.Equipped.GetValueOrDefault(heroId) ?? []).ToList();
        var linkLevels = new OrderedDictionary<int, int>();
        foreach (var link in candidates)
        {
            if (LinkLevel(link, equipped) is { } level) linkLevels[link] = level;
        }

        var savedOrder = NumberList.Read(LinkOrderKey(heroId));
        // The saved order is ignored if it names a link that isn't a candidate any more.
        var orderedLinks = savedOrder.TrueForAll(candidates.Contains) ? savedOrder.Where(linkLevels.ContainsKey).Distinct() : [];
        return orderedLinks.Union(linkLevels.Keys).Select(link => new CapsuleLinkSkill(link, linkLevels[link])).ToList();
    }

    private static int? LinkLevel(int link, List<Capsule> equipped)
    {
        if (new CapsuleLinkSkill(link, 1).linkId is not [var firstId, var secondId, ..]) return null;
        var first = equipped.Find(capsule => capsule.id == firstId);
        var second = equipped.Find(capsule => capsule.id == secondId);
        if (first == null || second == null) return null;
        return (first.level + second.level) / 3 + 1;
    }

    private static string LinkOrderKey(int heroId) => $"CapsuleRoleLinkSkill{heroId}";
}
