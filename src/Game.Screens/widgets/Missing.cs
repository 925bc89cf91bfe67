namespace Game.Screens;

/// <summary>Tells what is missing for an upgrade: where an item can be got, or how much currency it still takes.</summary>
public static class Missing
{
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Returns the first part of a price that the player can't pay; null if there is none.</summary>
    public static UInternalItem? Of(IEnumerable<UInternalItem>? materials)
        => materials?.FirstOrDefault(need => Store.GetItemCount(need.itemId) < need.Count);

    public static void Tell(UInternalItem need)
    {
        if (need.itemId is not (UConstants.COIN_ID or UConstants.DIAMOND_ID))
        {
            PushPanel.Show(need.itemId, null);
            return;
        }
        var name = Language.Of(Store.GetItemName(need.itemId));
        Tip.Show(Language.Of("还差{0}", $"{name} x {Texts.Of(need.Count - Store.GetItemCount(need.itemId))}"));
    }
}
