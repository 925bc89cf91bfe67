namespace Game.Data;

public sealed partial class DataManager
{
    /// <summary>
    /// What the equipped cards add to an owned hero, rounded as the screens show it. An attribute that raises several others is counted under
    /// its own name and under theirs.
    /// </summary>
    public Dictionary<AttrEnum, int> CheckCardAdd(int playerId)
    {
        var totals = new Dictionary<AttrEnum, int>();
        for (var attr = AttrEnum.体; attr <= AttrEnum.暴; attr++) totals.Add(attr, 0);
        var decks = this.GetEquipedCard();
        if (UDataSupport.Instance.GetItemCount(playerId) <= 0 || !decks.TryGetValue(playerId, out var deck)) return totals;
        foreach (var attr in deck.SelectMany(card => BaseBonuses.CardAttrs(card, card.level)))
        {
            var value = (int)MathF.Round(attr.value);
            totals[attr.attrEnum] = totals.GetValueOrDefault(attr.attrEnum) + value;
            foreach (var part in BaseBonuses.PartsOf(attr.attrEnum)) totals[part] = totals.GetValueOrDefault(part) + value;
        }
        return totals;
    }
}
