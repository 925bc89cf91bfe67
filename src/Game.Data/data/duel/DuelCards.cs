namespace Game.Data;

/// <summary>
/// The choice of three cards after the third, sixth and ninth win. What was drawn stays on the table until one is taken, also when the
/// game ends before.
/// </summary>
public static class DuelCards
{
    private const int Offered = 3;
    public const int WinsForEach = 3;
    private const int MostCards = 3;
    private const string Key = "duelCardsOffered";

    /// <summary>Whether the run has a card to choose.</summary>
    public static bool IsDue(DataManager profile)
        => profile.curAttrs.Count < MostCards && profile.PVPJueDouSuccessTimes == (profile.curAttrs.Count + 1) * WinsForEach;

    /// <summary>The cards to choose from. They stay the same until one of them is taken.</summary>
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

    /// <summary>By weight. A card that lies there already gives way to the next one in the table.</summary>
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
