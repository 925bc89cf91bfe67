namespace ModelPlayer;

/// <summary>Free cards, and what the player does with those that aren't equipped.</summary>
public sealed partial class Player
{
    private const int FusedCards = 4, TopStars = 5, StonesForRefining = 3;

    private static readonly int[] FusionPrices = [0, 10, 40, 200];
    private static readonly int[] BreakThroughPrices = [60, 150];

    /// <summary>The bonuses of refining, from white to orange quality.</summary>
    private static readonly RefiningRanges Bonuses = new([50, 30, 14, 5, 1], [[0, 0.1f], [0.1f, 0.2f], [0.2f, 0.3f], [0.3f, 0.4f], [0.4f, 0.5f]]);

    private List<Card> Deck => profile.GetEquipedCard().GetValueOrDefault(Hero) ?? [];

    private bool CanFuse => profile.savePassChapterI >= FeatureUnlocks.FusionFrom;

    /// <summary>With the spare cards for one of the best, diamonds are saved for that fusion instead of spent on draws.</summary>
    private bool IsSavingForCard => CanFuse && Spare(TopStars - 1).Count == FusedCards;

    private void TendCards()
    {
        DrawCards();
        if (CanFuse) Fuse();
        WearCards();
        foreach (var card in Deck.Where(CardGrowth.IsAtGate))
        {
            if (Store.UseDiamond(BreakThroughPrices[card.star - CardGrowth.MinGatedStars])) profile.SetCardBreakThrough(card.cardId, card.index);
        }
        Refine();
    }

    /// <summary>The free draws at the table: five single cards a day, and two draws of five.</summary>
    private void DrawCards()
    {
        int[] drawn = session == 0 ? [CardDraws.Single(), CardDraws.Single(), CardDraws.Single(), .. CardDraws.Five(), .. CardDraws.Five()]
            : [CardDraws.Single()];
        foreach (var card in drawn) Get(card, 1);
        // Card pieces come from expeditions and rewards.
        for (var piece = (int)ItemIdEnum.CardPieceStart; ItemRange.IsCardPiece(piece); piece++)
        {
            while (new CardMaking(piece).Make() > 0) { }
        }
    }

    /// <summary>Fuses four spare cards into a better one. The experience of old cards is transferred to the new ones.</summary>
    private void Fuse()
    {
        foreach (var old in profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, false).Where(card => card.level > 1))
        {
            Store.AddItemCount(CardExperience, CardGrowth.MaterialExperience(old));
            Store.UseCard(old.cardId, old.index, old.cardPos);
        }
        for (var stars = 1; stars < TopStars; stars++)
        {
            while (true)
            {
                var spare = Spare(stars);
                if (spare.Count < FusedCards || stars > 1 && !Store.UseDiamond(FusionPrices[stars - 1])) break;
                foreach (var card in spare) Store.UseCard(card.cardId, card.index, card.cardPos);
                Store.AddItemCount(profile.GetRandomCardByStar(stars + 1, true), 1);
            }
        }
    }

    private List<Card> Spare(int stars)
        => [.. profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, false).Where(card => card.star == stars).Take(FusedCards)];

    /// <summary>Refines cards with stones, which never make a card worse, starting with the lowest bonuses.</summary>
    private void Refine()
    {
        while (Deck.MinBy(card => LinesOf(card).Average(line => BonusOf(card, line))) is { } worst && Store.UseItemCount(DestinyStone, StonesForRefining))
        {
            foreach (var line in LinesOf(worst))
            {
                var bonus = BonusOf(worst, line);
                profile.SetCardAttrPercent(worst.cardId, worst.index, line.attrEnum, 1 + Math.Max(bonus, Bonuses.Draw(Bonuses.Of(bonus))));
            }
        }

        List<CardAttr> LinesOf(Card card)
        {
            var first = ConfigData.Instance.cardConfigData[card.cardId][1];
            return profile.GetCardAttrLst(first, -1, first);
        }

        static float BonusOf(Card card, CardAttr line) => RefiningRanges.BonusOf(card.cardId, card.index, line.attrEnum);
    }
}
