namespace Game.Screens;

/// <summary>Tells what a step of growth still lacks: where to find it, or for currency how much.</summary>
public static class Missing
{
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>The first part of a price that isn't there; null when all of it is.</summary>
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
