namespace Game.Screens;

/// <summary>Adds single cards to the list and removes them without refilling it.</summary>
public sealed partial class CardGroupInfo
{
    public void HideCardInCardStore(Card card)
        => cardItemLst.Find(row => row.Object.ActiveSelf && row.cardId == card.cardId && row.index.Contains(card.index))?.SubCardNum(card.index);

    /// <summary>Adds a free card to the stack of equal cards, or as a new row where the sort order puts it.</summary>
    public void ShowCardInCardStore(Card card)
    {
        var sortKey = (card.star, card.level, card.cardId);
        // The free cards are followed by the equipped ones and by unused rows.
        var index = cardItemLst.FindIndex(row => !row.Object.ActiveSelf || row.equippedBy != 0
            || (row.star, row.level, row.cardId).CompareTo(sortKey) <= 0);
        var rowAtIndex = index >= 0 ? cardItemLst[index] : null;
        if (rowAtIndex is { Object.ActiveSelf: true, equippedBy: 0 } && CardSlotManager.AreEqual(card, rowAtIndex.Card))
        {
            rowAtIndex.AddCardNum(card.index);
            return;
        }
        ShowCardInCardStoreFunc(card, index < 0 ? cardItemLst.Count : index);
    }

    public void ShowCardInCardStoreFunc(Card card, int index)
    {
        var nextRow = cardItemLst.ElementAtOrDefault(index);
        if (nextRow == null || nextRow.Object.ActiveSelf)
        {
            cardItemLst.Insert(index, cardItem.Object.Copy(cardItemParent).Get<CardItem>()!);
            if (nextRow != null) cardItemLst[index].Transform.SiblingIndex = nextRow.Transform.SiblingIndex;
        }
        cardItemLst[index].Object.Show();
        cardItemLst[index].Init(card.cardId, card.index);
    }
}
