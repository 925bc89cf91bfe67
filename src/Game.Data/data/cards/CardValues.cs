namespace Game.Data;

/// <summary>
/// The attributes that a card adds to its hero: the values of its level, adjusted by a refining factor for each attribute. Also stores whether
/// the card was broken through.
/// </summary>
internal static class CardValues
{
    /// <summary>The attributes that a card can have, in display order.</summary>
    private static readonly (AttrEnum Attr, Func<Card_Data, float> Value, string Icon)[] CardAttributes =
    [
        (AttrEnum.体, row => row.life, "UI_icon_life"),
        (AttrEnum.力, row => row.str, "UI_icon_Strength"),
        (AttrEnum.敏, row => row.agi, "UI_icon_agility"),
        (AttrEnum.甲, row => row.arm, "UI_icon_Defense"),
        (AttrEnum.暴, row => row.cri, "UI_icon_Vigor"),
        (AttrEnum.智, row => row.intel, "UI_icon_Intellect"),
        (AttrEnum.光, row => row.light, "UI_icon_light"),
        (AttrEnum.暗, row => row.dark, "UI_icon_dark"),
        (AttrEnum.水, row => row.water, "UI_icon_water"),
        (AttrEnum.火, row => row.fire, "UI_icon_fire"),
        (AttrEnum.风, row => row.wind, "UI_icon_wind"),
        (AttrEnum.土, row => row.land, "UI_icon_land"),
        (AttrEnum.斩, row => row.chop, "UI_icon_chop"),
        (AttrEnum.剑, row => row.sword, "UI_icon_sword"),
        (AttrEnum.愈, row => row.heal, "UI_icon_heal"),
        (AttrEnum.古, row => row.ancient, "UI_icon_ancient"),
        (AttrEnum.铠, row => row.armour, "UI_icon_armour"),
        (AttrEnum.煌, row => row.brilliant, "UI_icon_brilliant"),
        (AttrEnum.拳, row => row.fist, "UI_icon_fist"),
        (AttrEnum.勋, row => row.merit, "UI_icon_merit"),
        (AttrEnum.炎, row => row.scorching, "UI_icon_scorching"),
        (AttrEnum.盾, row => row.shield, "UI_icon_shield"),
        (AttrEnum.枪, row => row.spear, "UI_icon_spear"),
        (AttrEnum.速, row => row.speed, "UI_icon_speed"),
    ];

    /// <summary>The refining factor of an attribute: 1 keeps the value from the table, 1.2 adds 20 % of the value at level 1.</summary>
    public static float Percent(int cardId, int index, AttrEnum attr)
        => UPlayerUtils.GetFloat(PercentKey(cardId, index, attr), 1);

    public static void SetPercent(int cardId, int index, AttrEnum attr, float percent)
        => UPlayerUtils.Save(PercentKey(cardId, index, attr), percent);

    public static void DeletePercents(int cardId, int index)
    {
        foreach (var attr in Enum.GetValues<AttrEnum>()) UPlayerUtils.DeleteKey(PercentKey(cardId, index, attr));
    }

    /// <summary>
    /// The card's attributes above 0. <paramref name="row"/> is the row of the card's level, <paramref name="baseRow"/> the row of level 1.
    /// </summary>
    public static List<CardAttr> Of(Card_Data row, int index, Card_Data baseRow)
    {
        var list = new List<CardAttr>();
        foreach (var (attr, getValue, _) in CardAttributes)
        {
            if (getValue(row) <= 0) continue;
            var bonus = Percent(row.id, index, attr) - 1;
            list.Add(new CardAttr(attr, getValue(row) + getValue(baseRow) * bonus));
        }
        return list;
    }

    /// <summary>A line for each attribute: its name in one color, its rounded value in another.</summary>
    public static string[] Lines(List<CardAttr> attributes, string nameColor, string valueColor, bool isIncrease)
        => attributes.Select(attr => Line(attr.attrEnum.ToString(), attr.value, nameColor, valueColor, isIncrease)).ToArray();

    /// <summary>The attribute's icon; empty for an attribute that no card has.</summary>
    public static string Icon(AttrEnum attr)
        => Array.Find(CardAttributes, entry => entry.Attr == attr).Icon ?? "";

    public static bool IsBrokenThrough(int cardId, int index) => Saved.Flag(BreakThroughKey(cardId, index));
    public static void BreakThrough(int cardId, int index)
        => Saved.SetFlag(BreakThroughKey(cardId, index), true);
    public static void DeleteBreakThrough(int cardId, int index)
        => UPlayerUtils.DeleteKey(BreakThroughKey(cardId, index));

    private static string PercentKey(int cardId, int index, AttrEnum attr) => $"Card{cardId}_{index}{attr}Percent";
    private static string BreakThroughKey(int cardId, int index) => $"CardBreakThrough_{cardId}_{index}";

    public static string Line(string nameKey, float value, string nameColor, string valueColor, bool isIncrease)
        => $"<color={nameColor}>{Language.Of(nameKey)}</color>"
            + $"<color={valueColor}>{(isIncrease ? '+' : '-')}{MathF.Round(value)}</color>";
}
