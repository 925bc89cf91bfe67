namespace Game.Data;

/// <summary>
/// The choice between three cards after the third, sixth and ninth win. The cards on offer are saved until one is taken, so restarting the game
/// doesn't draw new ones.
/// </summary>
public static class DuelCards
{
    private const int Offered = 3;
    public const int WinsPerCard = 3;
    private const int MaxCards = 3;
    private const string Key = "duelCardsOffered";

    /// <summary>Whether the run has a card to choose.</summary>
    public static bool IsDue(DataManager profile)
        => profile.curAttrs.Count < MaxCards && profile.PVPJueDouSuccessTimes == (profile.curAttrs.Count + 1) * WinsPerCard;

    /// <summary>The cards to choose from. They stay the same until one is taken.</summary>
    public static List<JueDouAttrAdd> Offer(DataManager profile)
    {
        var offered = SaveText.List(UPlayerUtils.GetString(Key, ""), 1, static numbers => numbers[0])
            .ConvertAll(profile.GetJueDouProptyById).OfType<JueDouAttrAdd>().ToList();
        if (offered.Count > 0) return offered;
        offered = Draw(profile.listJueDouPropty);
        UPlayerUtils.Save(Key, SaveText.OfList(offered, static card => Texts.Of(card.id)));
        return offered;
    }

    public static void Take(DataManager profile, JueDouAttrAdd card)
    {
        profile.PVPJueDouProptystring += Texts.Of(card.id) + ";";
        Forget();
    }

    public static void Forget() => UPlayerUtils.Save(Key, "");

    /// <summary>Draws different cards by weight. If a card is drawn again, the next one in the table replaces it.</summary>
    public static List<JueDouAttrAdd> Draw(List<JueDouAttrAdd> table)
    {
        List<JueDouAttrAdd> drawn = [];
        var all = table.Sum(static card => card.weight);
        while (drawn.Count < Math.Min(Offered, table.Count))
        {
            var left = Dice.Int(0, all);
            var found = table.Find(card =>
            {
                if (left <= card.weight && !drawn.Contains(card)) return true;
                left -= card.weight;
                return false;
            });
            drawn.Add(found ?? table.Find(card => !drawn.Contains(card))!);
        }
        return drawn;
    }
}
