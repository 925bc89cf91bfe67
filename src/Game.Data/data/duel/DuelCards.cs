namespace Game.Data;

/// <summary>
/// The choice between three cards after the third, sixth and ninth win. The cards on offer are saved until one is taken, so restarting the game
/// doesn't draw new ones.
/// </summary>
public static class DuelCards
{
    private const int OfferedCards = 3;
    public const int WinsPerCard = 3;
    private const int MaxCards = 3;
    private const string OfferKey = "duelCardsOffered";

    /// <summary>Whether the run has a card to choose.</summary>
    public static bool HasCardToChoose(DataManager profile)
        => profile.curAttrs.Count < MaxCards && profile.PVPJueDouSuccessTimes == (profile.curAttrs.Count + 1) * WinsPerCard;

    /// <summary>The cards to choose from. They stay the same until one is taken.</summary>
    public static List<JueDouAttrAdd> GetOffer(DataManager profile)
    {
        var offered = SaveText.ParseList(UPlayerUtils.GetString(OfferKey, ""), 1, static numbers => numbers[0])
            .ConvertAll(profile.GetJueDouProptyById).OfType<JueDouAttrAdd>().ToList();
        if (offered.Count > 0) return offered;
        offered = Draw(profile.listJueDouPropty);
        UPlayerUtils.Save(OfferKey, SaveText.OfList(offered, static card => Texts.Of(card.id)));
        return offered;
    }

    public static void Take(DataManager profile, JueDouAttrAdd card)
    {
        profile.PVPJueDouProptystring += Texts.Of(card.id) + ";";
        ClearOffer();
    }

    public static void ClearOffer() => UPlayerUtils.Save(OfferKey, "");

    /// <summary>Draws different cards by weight. If a card is drawn again, the next one in the table replaces it.</summary>
    public static List<JueDouAttrAdd> Draw(List<JueDouAttrAdd> table)
    {
        List<JueDouAttrAdd> drawn = [];
        var totalWeight = table.Sum(static card => card.weight);
        while (drawn.Count < Math.Min(OfferedCards, table.Count))
        {
            var remainingWeight = Dice.Int(0, totalWeight);
            var drawnCard = table.Find(card =>
            {
                if (remainingWeight <= card.weight && !drawn.Contains(card)) return true;
                remainingWeight -= card.weight;
                return false;
            });
            drawn.Add(drawnCard ?? table.Find(card => !drawn.Contains(card))!);
        }
        return drawn;
    }
}
