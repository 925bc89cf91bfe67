namespace Game.Framework;

/// <summary>Access to the installed item store for the bridges to the publisher.</summary>
public static class UInnerDataManager
{
    private static UDataSupport ItemStore => UDataSupport.Instance;

    public static int MaxLevel => ItemStore.PassedGameLevel;
    public static int CurrentLevel => ItemStore.CurrentGameLevel;
    public static bool IsGaming => ItemStore.IsGaming;
    public static string PakcageData => ItemStore.GetPakcageData();

    public static void OpenLevel(int levelTo) => ItemStore.OpenLevel(levelTo);
    public static int GetItemLevel(int itemId) => ItemStore.GetItemLevel(itemId);
    public static void UpgradeItemLevel(int itemId, int levelUp) => ItemStore.UpgradeItemLevel(itemId, levelUp);
    public static int GetItemCount(int itemId) => ItemStore.GetItemCount(itemId);
    public static string GetItemName(int itemId) => ItemStore.GetItemName(itemId);

    /// <summary>Changes the count of an item. A negative change spends items; returns false if there are too few.</summary>
    public static bool ChangeItemCount(int itemId, int changedCount)
    {
        if (changedCount < 0) return ItemStore.UseItemCount(itemId, -changedCount);
        ItemStore.AddItemCount(itemId, changedCount);
        return true;
    }
}
