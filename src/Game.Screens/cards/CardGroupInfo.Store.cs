namespace Game.Screens;

/// <summary>Adds single cards to the list and removes them without refilling it.</summary>
public sealed partial class CardGroupInfo
{
    public void HideCardInCardStore(Card card)
        => cardItemLst.Find(row => row.Object.ActiveSelf && row.cardId == card.cardId && row.index.Contains(card.index))?.SubCardNum(card.index);

    /// <summary>Adds a free card to the stack of equal cards, or as a new row at its place in the sort order.</summary>
    public void ShowCardInCardStore(Card card)
    {
        var order = (card.star, card.level, card.cardId);
        // The free cards are followed by the equipped ones and by unused rows.
        var at = cardItemLst.FindIndex(row => !row.Object.ActiveSelf || row.wearer != 0 || (row.star, row.level, row.cardId).CompareTo(order) <= 0);
        if (at >= 0 && cardItemLst[at] is { Object.ActiveSelf: true, wearer: 0 } like && CardSlotManager.AreEqual(card, like.Card)) like.AddCardNum(card.index);
        else ShowCardInCardStoreFunc(card, at < 0 ? cardItemLst.Count : at);
    }

    public void ShowCardInCardStoreFunc(Card card, int i)
    {
        var next = cardItemLst.ElementAtOrDefault(i);
        if (next == null || next.Object.ActiveSelf)
        {
            cardItemLst.Insert(i, cardItem.Object.Copy(cardItemParent).Get<CardItem>()!);
            if (next != null) cardItemLst[i].Transform.SiblingIndex = next.Transform.SiblingIndex;
        }
        cardItemLst[i].Object.Show();
        cardItemLst[i].Init(card.cardId, card.index, -1, false, false, false, false);
    }
}
