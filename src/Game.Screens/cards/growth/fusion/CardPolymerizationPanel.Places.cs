namespace Game.Screens;

/// <summary>Puts cards into the places for fusion and takes them out.</summary>
public sealed partial class CardPolymerizationPanel
{
    public void PutCardOnPolymerizatePos(int cardId, int index, int pos)
    {
        cardLstForPolymerization.RemoveAll(card => card.cardPos == pos);
        SoundManager.self.SetEffectACStop();
        cardLstForPolymerization.Add(new Card(cardId, index, pos));
        SoundManager.Play("fusion.in" + Texts.Of(cardLstForPolymerization.Count));
        RefreshPlaces();
        cardSlot[pos].GlideIn();
    }

    public void PutCardOnCardStore(CardItem cardItem)
    {
        var at = cardLstForPolymerization.FindIndex(card => IsShownBy(cardItem, card));
        if (at < 0) return;
        SoundManager.Play("unEquipCard");
        cardLstForPolymerization.RemoveAt(at);
        RefreshPlaces();
    }

    public Card? GetPolymerizateCardByPos(int pos) => cardLstForPolymerization.Find(card => card.cardPos == pos);

    public int GetCardSlotIndexInPolymerization(CardItem cardItem) => cardLstForPolymerization.Find(card => IsShownBy(cardItem, card))?.cardPos ?? -1;

    /// <summary>Returns the cards that are neither equipped nor placed yet.</summary>
    public List<Card> GetCanPolymerizateCard()
    {
        var cards = Profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true);
        cards.RemoveAll(card => cardLstForPolymerization.Exists(placed => placed.IsSame(card)));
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

    /// <summary>Fills the free places with the weakest cards of equal stars. Recipes are ignored.</summary>
    public void OnClickToOneKeyEquip()
    {
        if (Profile.guideCardPoly == FusionTutorial.SelectCards)
        {
            Profile.guideCardPoly = FusionTutorial.Fuse;
            var copies = Profile.GetCardIndexDic(true)[LessonCard];
            for (var place = 0; place < Places; place++) PutCardOnPolymerizatePos(LessonCard, copies[^(place + 1)], place);
            Hint.Show(guidePoly, () => Profile.guideCardPoly = FusionTutorial.LookAtCard);
            return;
        }
        var stars = StarsToFill();
        if (stars == 0)
        {
            Tip.Show(cardLstForPolymerization.Count == 0 ? "四星及以下卡牌不足" : IsMixed ? "条件不符" : "同星级卡牌数量不足");
            return;
        }
        var free = Enumerable.Range(0, Places).Where(place => GetPolymerizateCardByPos(place) == null).ToList();
        var cards = GetCanPolymerizateCard().FindAll(card => card.star == stars);
        foreach (var (place, card) in free.Zip(Enumerable.Reverse(cards))) PutCardOnPolymerizatePos(card.cardId, card.index, place);
        RefreshCardStore(0);
    }

    /// <summary>Returns the number of stars of which there are enough cards for the free places; 0 if there is none.</summary>
    private int StarsToFill()
    {
        var counts = GetCanPolymerizateCard().CountBy(static card => card.star).ToDictionary();
        var missing = Places - cardLstForPolymerization.Count;
        if (cardLstForPolymerization.Count > 0) return !IsMixed && counts.GetValueOrDefault(Stars) >= missing ? Stars : 0;
        return Enumerable.Range(1, TopStars - 1).FirstOrDefault(stars => counts.GetValueOrDefault(stars) >= missing);
    }

    /// <summary>Removes placed cards that were fed, sold or equipped in the meantime.</summary>
    private void DropMissing()
    {
        var free = Profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true);
        cardLstForPolymerization.RemoveAll(placed => !free.Exists(card => placed.IsSame(card)));
    }

    private static bool IsShownBy(CardItem item, Card card) => item.cardId == card.cardId && item.index.Count > 0 && item.index[0] == card.index;
}
