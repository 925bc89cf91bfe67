namespace Game.Screens;

/// <summary>Tells what is missing for an upgrade: where an item can be got, or how much currency it still takes.</summary>
public static class MissingMaterial
{
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Returns the first part of a price that the player can't pay; null if there is none.</summary>
    public static UInternalItem? Of(IEnumerable<UInternalItem>? materials)
        => materials?.FirstOrDefault(material => Store.GetItemCount(material.itemId) < material.Count);

    public static void Report(UInternalItem material)
    {
        if (!UConstants.IsCurrency(material.itemId))
        {
            PushPanel.Show(material.itemId, null);
            return;
        }
        var name = Language.Of(Store.GetItemName(material.itemId));
        Tip.Show(Language.Of("还差{0}", $"{name} x {Texts.Of(material.Count - Store.GetItemCount(material.itemId))}"));
    }
}
