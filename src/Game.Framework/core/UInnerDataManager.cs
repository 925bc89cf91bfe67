namespace Game.Framework;

/// <summary>Access to the installed item store for the bridges to the publisher.</summary>
public static class UInnerDataManager
{
    private static UDataSupport Store => UDataSupport.Instance;

    public static int MaxLevel => Store.PassedGameLevel;
    public static int CurrentLevel => Store.CurrentGameLevel;
    public static bool IsGaming => Store.IsGaming;
    public static string PakcageData => Store.GetPakcageData();

    public static void OpenLevel(int levelTo) => Store.OpenLevel(levelTo);
    public static int GetItemLevel(int itemId) => Store.GetItemLevel(itemId);
    public static void UpgradeItemLevel(int itemId, int levelUp) => Store.UpgradeItemLevel(itemId, levelUp);
    public static int GetItemCount(int itemId) => Store.GetItemCount(itemId);
    public static string GetItemName(int itemId) => Store.GetItemName(itemId);

    /// <summary>Changes the count of an item. A negative change spends items; returns false if there are too few.</summary>
    public static bool ChangeItemCount(int itemId, int changedCount)
    {
        if (changedCount < 0) return Store.UseItemCount(itemId, -changedCount);
        Store.AddItemCount(itemId, changedCount);
        return true;
    }
}
