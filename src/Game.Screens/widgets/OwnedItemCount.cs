namespace Game.Screens;

/// <summary>How many of an item the player has, always up to date.</summary>
public sealed class OwnedItemCount : Component
{
    public int itemId;
    public Text amount;

    protected override void OnEnabled()
    {
        this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, change =>
        {
            if (change.itemId == itemId) Refresh();
        });
        Refresh();
    }

    private void Refresh() => amount.text = Texts.Of(UDataSupport.Instance.GetItemCount(itemId));
}
