namespace Game.Screens;

/// <summary>Puts cards into the slots for fusion and takes them out.</summary>
public sealed partial class CardPolymerizationPanel
{
    public void PutCardOnPolymerizatePos(int cardId, int index, int slot)
    {
        cardLstForPolymerization.RemoveAll(card => card.cardPos == slot);
        SoundManager.self.SetEffectACStop();
        cardLstForPolymerization.Add(new Card(cardId, index, slot));
        SoundManager.Play("fusion.in" + Texts.Of(cardLstForPolymerization.Count));
        RefreshSlots();
        cardSlot[slot].AnimatePlacement();
    }

    public void PutCardOnCardStore(CardItem cardItem)
    {
        var cardIndex = cardLstForPolymerization.FindIndex(card => IsShownBy(cardItem, card));
        if (cardIndex < 0) return;
        SoundManager.Play("unEquipCard");
        cardLstForPolymerization.RemoveAt(cardIndex);
        RefreshSlots();
    }

    public Card? GetPolymerizateCardByPos(int slot) => cardLstForPolymerization.Find(card => card.cardPos == slot);

    public int GetCardSlotIndexInPolymerization(CardItem cardItem) => cardLstForPolymerization.Find(card => IsShownBy(cardItem, card))?.cardPos ?? -1;

    /// <summary>Returns the cards that are neither equipped nor placed yet.</summary>
    public List<Card> GetCanPolymerizateCard()
    {
        var cards = Profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, fromBigToSmall: true);
        cards.RemoveAll(card => cardLstForPolymerization.Exists(placedCard => placedCard.IsSame(card)));
        return cards;
    }

    public void OnClikToUnistall(int index)
    {
        if (GetPolymerizateCardByPos(index) == null)
        {
            Tip.Show("卡槽为空");
            return;
        }
        PutCardOnCardStore(cardSlot[index].cardItem);
        RefreshCardStore(index);
    }

    /// <summary>Fills the free slots with the weakest cards of equal stars. Recipes are ignored.</summary>
    public void OnClickToOneKeyEquip()
    {
        if (Profile.guideCardPoly == FusionTutorial.SelectCards)
        {
            Profile.guideCardPoly = FusionTutorial.Fuse;
            var copyIndices = Profile.GetCardIndexDic(isEquip: true)[TutorialCardId];
            for (var slot = 0; slot < SlotCount; slot++) PutCardOnPolymerizatePos(TutorialCardId, copyIndices[^(slot + 1)], slot);
            Hint.Show(guidePoly, () => Profile.guideCardPoly = FusionTutorial.LookAtCard);
            return;
        }
        var stars = StarsToFill();
        if (stars == 0)
        {
            if (cardLstForPolymerization.Count == 0) Tip.Show("四星及以下卡牌不足");
            else Tip.Show(IsMixed ? "条件不符" : "同星级卡牌数量不足");
            return;
        }
        var freeSlots = Enumerable.Range(0, SlotCount).Where(slot => GetPolymerizateCardByPos(slot) == null).ToList();
        var cards = GetCanPolymerizateCard().FindAll(card => card.star == stars);
        foreach (var (slot, card) in freeSlots.Zip(Enumerable.Reverse(cards))) PutCardOnPolymerizatePos(card.cardId, card.index, slot);
        RefreshCardStore(0);
    }

    /// <summary>Returns a number of stars with enough cards to fill the free slots; 0 if there is none.</summary>
    private int StarsToFill()
    {
        var counts = GetCanPolymerizateCard().CountBy(static card => card.star).ToDictionary();
        var missing = SlotCount - cardLstForPolymerization.Count;
        if (cardLstForPolymerization.Count > 0)
        {
            var canFill = !IsMixed && counts.GetValueOrDefault(Stars) >= missing;
            return canFill ? Stars : 0;
        }
        return Enumerable.Range(1, MaxStars - 1).FirstOrDefault(stars => counts.GetValueOrDefault(stars) >= missing);
    }

    /// <summary>Removes placed cards that were fed, sold or equipped in the meantime.</summary>
    private void RemoveUnavailableCards()
    {
        var freeCards = Profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, fromBigToSmall: true);
        cardLstForPolymerization.RemoveAll(placedCard => !freeCards.Exists(card => placedCard.IsSame(card)));
    }

    private static bool IsShownBy(CardItem item, Card card) => item.cardId == card.cardId && item.index.Count > 0 && item.index[0] == card.index;
}
