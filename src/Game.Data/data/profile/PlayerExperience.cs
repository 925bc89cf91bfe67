namespace Game.Data;

/// <summary>The player's level, and the experience that the next one costs.</summary>
public static class PlayerExperience
{
    private const int PlayerLevel = (int)ItemIdEnum.角色等级;
    private const int Experience = (int)ItemIdEnum.角色经验;

    public static int Level => Store.GetItemLevel(PlayerLevel);
    public static int Owned => Store.GetItemCount(Experience);
    public static bool IsAtTop => Level >= (UDataManager.GetValueById<UDataItem>(PlayerLevel)?.levelLimit ?? 0);

    /// <summary>The experience for the next level; 0 if the level is free.</summary>
    public static int Needed => Price?.priceInFragments?.Find(part => part.itemId == Experience)?.Count ?? 0;

    /// <summary>Whether there is more experience than the next level costs, or the level is free.</summary>
    public static bool IsLevelWaiting => !IsAtTop && Needed is var needed && (needed <= 0 || Owned > needed);

    private static UDataSupport Store => UDataSupport.Instance;
    private static UPayItem? Price => USDKUtils.UPay.GetPayConfigItem(PlayerLevel, Level + 1, UDealPayReason.升级, false);

    /// <summary>Takes all levels that the experience pays for at once, when the player doesn't wait for the experience bar.</summary>
    public static void TakeLevels()
    {
        while (!IsAtTop && Owned >= Needed) LevelUp();
    }

    /// <summary>Pays for the next level and takes it.</summary>
    public static void LevelUp()
    {
        var (needed, price) = (Needed, Price);
        if (needed > 0)
        {
            Store.UseItemCount(Experience, needed);
            price = null;
        }
        var next = Level + 1;
        Store.UpgradeItemLevel(PlayerLevel, next);
        DataManager.Instance.SendLog(UDealPayReason.升级, price, PlayerLevel, next, next);
    }
}
