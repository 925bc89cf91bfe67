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

    public static string[] Lines(List<CapsuleDttr> capsuleDttrLst, string dttrNameColor, string numColor, bool isAdd)
        => capsuleDttrLst.Select(attr => CardValues.Line(attr.derectAttrEnum.ToString(), attr.value, dttrNameColor, numColor, isAdd))
            .ToArray();

    /// <summary>Saves the order that the player chose for a hero's link skills.</summary>
    public static void SaveOrder(int roleId, List<int> listLinkId)
        => UPlayerUtils.Save(LinkOrderKey(roleId), SaveText.OfList(listLinkId, Texts.Of, '_'));

    /// <summary>
    /// The link skills of a hero in the player's order. <paramref name="skillIndex"/> lists the candidates; null takes the links that the hero
    /// has completed.
    /// </summary>
    public static List<CapsuleLinkSkill> InOrder(int roleId, List<int>? skillIndex)
    {
        var candidates = skillIndex ?? CommonMgr.mInstance.UI?.GetFinishedCapsuleLink(roleId) ?? [];
        var worn = PlayerGear.BestFirst(PlayerGear.Capsules.Worn.GetValueOrDefault(roleId) ?? []).ToList();
        var levels = new OrderedDictionary<int, int>();
        foreach (var link in candidates)
        {
            if (LinkLevel(link, worn) is { } level) levels[link] = level;
        }

        var order = SaveText.List(UPlayerUtils.GetString(LinkOrderKey(roleId), ""), 1, numbers => numbers[0], '_');
        // The saved order is ignored if it names a link that isn't a candidate any more.
        var first = order.TrueForAll(candidates.Contains) ? order.Where(levels.ContainsKey).Distinct() : [];
        return first.Union(levels.Keys).Select(link => new CapsuleLinkSkill(link, levels[link])).ToList();
    }

    private static int? LinkLevel(int link, List<Capsule> worn)
    {
        if (new CapsuleLinkSkill(link, 1).linkId is not [var a, var b, ..]) return null;
        var first = worn.Find(capsule => capsule.id == a);
        var second = worn.Find(capsule => capsule.id == b);
        return first == null || second == null ? null : (first.level + second.level) / 3 + 1;
    }

    private static string LinkOrderKey(int roleId) => $"CapsuleRoleLinkSkill{roleId}";
}
