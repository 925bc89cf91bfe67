namespace Game.Data;

/// <summary>The player's level, and the experience that the next one costs.</summary>
public static class PlayerExperience
{
    private const int LevelItemId = (int)ItemIdEnum.角色等级;
    private const int ExperienceItemId = (int)ItemIdEnum.角色经验;

    public static int Level => Store.GetItemLevel(LevelItemId);
    public static int Owned => Store.GetItemCount(ExperienceItemId);
    public static bool IsAtMaxLevel => Level >= (UDataManager.GetValueById<UDataItem>(LevelItemId)?.levelLimit ?? 0);

    /// <summary>The experience for the next level; 0 if the level is free.</summary>
    public static int Needed
        => Store.NextLevelPrice(LevelItemId)?.priceInFragments?.Find(material => material.itemId == ExperienceItemId)?.Count ?? 0;

    /// <summary>
    /// Whether there is more experience than the next level costs, or the level is free. Exactly the price isn't enough here, only for
    /// <see cref="LevelUpFully"/>.
    /// </summary>
    public static bool IsLevelUpDue
    {
        get
        {
            if (IsAtMaxLevel) return false;
            var needed = Needed;
            return needed <= 0 || Owned > needed;
        }
    }

    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Takes all levels that the experience pays for at once, when the player doesn't wait for the experience bar.</summary>
    public static void LevelUpFully()
    {
        while (!IsAtMaxLevel && Owned >= Needed) LevelUp();
    }

    /// <summary>Pays for the next level and takes it.</summary>
    public static void LevelUp()
    {
        var needed = Needed;
        if (needed > 0) Store.UseItemCount(ExperienceItemId, needed);
        var nextLevel = Level + 1;
        Store.UpgradeItemLevel(LevelItemId, nextLevel);
        // The log looks up the price itself.
        DataManager.Instance.SendLog(UDealPayReason.升级, payItem: null, LevelItemId, nextLevel, nextLevel);
    }
}
