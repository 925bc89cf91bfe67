namespace Game.Data;

public sealed partial class DataManager
{
    /// <summary>What the cards of an owned hero add, as the upgrade screen shows it: rounded, each attribute under its own name.</summary>
    public Dictionary<AttrEnum, int> CheckCardAdd(int playerId)
    {
        var sums = new Dictionary<AttrEnum, int>();
        for (var attr = AttrEnum.体; attr <= AttrEnum.暴; attr++) sums.Add(attr, 0);
        var decks = this.GetEquipedCard();
        if (UDataSupport.Instance.GetItemCount(playerId) <= 0 || !decks.TryGetValue(playerId, out var deck)) return sums;
        foreach (var attr in deck.SelectMany(card => BaseBonuses.CardAttrs(Instance, card, card.level)))
        {
            sums[attr.attrEnum] = sums.GetValueOrDefault(attr.attrEnum) + (int)MathF.Round(attr.value);
        }
        return sums;
    }
}
