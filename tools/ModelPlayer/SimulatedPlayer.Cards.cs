namespace ModelPlayer;

/// <summary>Free cards, and what the player does with those that aren't equipped.</summary>
public sealed partial class SimulatedPlayer
{
    private const int CardsPerFusion = 4, MaxStars = 5, StonesPerRefining = 3;

    private static readonly int[] FusionPrices = [0, 10, 40, 200];
    private static readonly int[] BreakThroughPrices = [60, 150];

    /// <summary>The bonuses of refining, from white to orange quality.</summary>
    private static readonly RefiningRanges RefiningBonuses =
        new([50, 30, 14, 5, 1], [[0, 0.1f], [0.1f, 0.2f], [0.2f, 0.3f], [0.3f, 0.4f], [0.4f, 0.5f]]);

    private List<Card> Deck => profile.GetEquipedCard().GetValueOrDefault(HeroId) ?? [];

    private bool CanFuse => profile.savePassChapterI >= FeatureUnlocks.FusionStage;

    /// <summary>With the spare cards for one of the best, diamonds are saved for that fusion instead of spent on draws.</summary>
    private bool IsSavingForCard => CanFuse && SpareCards(MaxStars - 1).Count == CardsPerFusion;

    private void ImproveCards()
    {
        DrawCards();
        if (CanFuse) Fuse();
        EquipCards();
        foreach (var card in Deck.Where(CardGrowth.NeedsBreakThrough))
        {
            if (Store.UseDiamond(BreakThroughPrices[card.star - CardGrowth.MinGatedStars])) profile.SetCardBreakThrough(card.cardId, card.index);
        }
        Refine();
    }

    /// <summary>
    /// The free draws at the table, five single cards a day and two draws of five; then the cards made from pieces, which come from expeditions and
    /// rewards.
    /// </summary>
    private void DrawCards()
    {
        int[] drawnCards = session == 0
            ? [CardDraws.DrawSingle(), CardDraws.DrawSingle(), CardDraws.DrawSingle(), .. CardDraws.DrawFive(), .. CardDraws.DrawFive()]
            : [CardDraws.DrawSingle()];
        foreach (var cardId in drawnCards) Receive(cardId, 1);
        for (var pieceId = (int)ItemIdEnum.CardPieceStart; ItemRange.IsCardPiece(pieceId); pieceId++)
        {
            int madeCount;
            do
            {
                madeCount = new CardMaking(pieceId).Make();
            }
            while (madeCount > 0);
        }
    }

    /// <summary>Fuses four spare cards into a better one. The experience of old cards is transferred to the new ones.</summary>
    private void Fuse()
    {
        foreach (var oldCard in profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, false).Where(card => card.level > 1))
        {
            Store.AddItemCount(CardExperience, CardGrowth.MaterialExperience(oldCard));
            Store.UseCard(oldCard.cardId, oldCard.index, oldCard.cardPos);
        }
        for (var stars = 1; stars < MaxStars; stars++)
        {
            while (true)
            {
                var spareCards = SpareCards(stars);
                if (spareCards.Count < CardsPerFusion) break;
                // Fusing cards with one star is free.
                if (stars > 1 && !Store.UseDiamond(FusionPrices[stars - 1])) break;
                foreach (var card in spareCards) Store.UseCard(card.cardId, card.index, card.cardPos);
                Store.AddItemCount(profile.GetRandomCardByStar(stars + 1, true), 1);
            }
        }
    }

    private List<Card> SpareCards(int stars)
        => [.. profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, false).Where(card => card.star == stars).Take(CardsPerFusion)];

    /// <summary>Refines cards with stones, which never make a card worse, starting with the lowest bonuses.</summary>
    private void Refine()
    {
        while (true)
        {
            var worstCard = Deck.MinBy(card => AttributesOf(card).Average(attribute => BonusOf(card, attribute)));
            if (worstCard == null || !Store.UseItemCount(DestinyStone, StonesPerRefining)) return;
            foreach (var attribute in AttributesOf(worstCard))
            {
                var bonus = BonusOf(worstCard, attribute);
                var drawnBonus = RefiningBonuses.Draw(RefiningBonuses.Of(bonus));
                profile.SetCardAttrPercent(worstCard.cardId, worstCard.index, attribute.attrEnum, 1 + Math.Max(bonus, drawnBonus));
            }
        }

        List<CardAttr> AttributesOf(Card card)
        {
            var config = ConfigData.Instance.cardConfigData[card.cardId][1];
            return profile.GetCardAttrLst(config, -1, config);
        }

        static float BonusOf(Card card, CardAttr attribute) => RefiningRanges.BonusOf(card.cardId, card.index, attribute.attrEnum);
    }
}
