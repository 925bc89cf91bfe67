namespace Game.Data;

/// <summary>Whether the player can pay for or improve something right now. The red points are shown by these checks.</summary>
public static partial class UDataSupportExternal
{
    private const int FirstEquip = (int)ItemIdEnum.头冠;
    private const int LastEquip = (int)ItemIdEnum.战靴;

    /// <summary>Whether the price can be paid now. A hero that costs diamonds never counts as affordable.</summary>
    public static bool IsCanUp(this UDataSupport store, UPayItem? payItem, bool isBuyRole)
    {
        if (payItem == null) return false;
        if (payItem.priceInCoin != 0) return store.CoinCount >= payItem.priceInCoin;
        if (payItem.priceInDiamond != 0) return store.DiamondCount >= payItem.priceInDiamond && !isBuyRole;
        if (payItem.priceInFragments is not { Count: > 0 } pieces) return payItem.priceInRMB <= 0;
        return pieces.TrueForAll(piece => store.GetItemCount(piece.itemId) >= piece.Count);
    }

    /// <summary>Whether a skill's next level can be paid. It may need skill points, which essence can replace, and a player level.</summary>
    public static bool IsSkillPointCanUp(this UDataSupport store, UPayItem? skillPayItem, int roleId)
    {
        if (skillPayItem?.priceInFragments is not { } pieces) return store.IsCanUp(skillPayItem, isBuyRole: false);
        var points = pieces.Find(piece => piece.itemId == (int)ItemIdEnum.技能点)?.Count ?? 0;
        var level = pieces.FindLast(piece => piece.itemId == (int)ItemIdEnum.角色等级)?.Count ?? 0;
        if (store.GetItemLevel((int)ItemIdEnum.角色等级) >= level
            && store.GetItemCount((int)ItemIdEnum.等离子精魄) + DataManager.Instance.GetSkillPoint(roleId) >= points) return true;
        return store.IsCanUp(skillPayItem, isBuyRole: false);
    }

    /// <summary>Whether any skill of an owned hero can be levelled up at the hero's rank.</summary>
    public static bool IsSkillCanUp(this UDataSupport store, int roleId)
    {
        if (store.GetItemCount(roleId) <= 0) return false;
        var profile = DataManager.Instance;
        for (var i = 0; i < profile.GetSkillNumPerPlayer(roleId); i++)
        {
            var skill = profile.GetSkillDamageId(roleId, i);
            if (profile.RankOf(roleId) >= UnlockLevel(skill) && store.GetItemLevel(skill) < profile.GetMaxSkillLevel(roleId, isNext: false)
                && store.IsSkillPointCanUp(store.NextLevelPrice(skill), roleId)) return true;
        }
        return false;
    }

    /// <summary>Whether any relic node can be levelled up. True while none is listed yet, so that the player has a look.</summary>
    public static bool IsHolyCanUp(this UDataSupport store)
    {
        var nodes = DataManager.Instance.dir_holyId_holyPointId_canLvUp;
        return nodes.Count == 0 || nodes.Values.Any(ids => ids.Any(id => store.IsCanUp(store.NextLevelPrice(id), isBuyRole: false)));
    }

    public static bool IsEquipsCanUp(this UDataSupport store, int playerId)
    {
        for (var id = FirstEquip; id <= LastEquip; id++)
        {
            var limit = Math.Min(LevelLimit(id), store.GetItemLevel((int)ItemIdEnum.角色等级));
            if (store.GetItemLevel(id) < limit && store.IsCanUp(store.NextLevelPrice(id), isBuyRole: false)) return true;
        }
        return false;
    }

    /// <summary>Whether a device of a higher level lies unused, or one that fits an empty slot.</summary>
    public static bool IsDevicesCanReplace(this UDataSupport store, int playerId)
    {
        var equipped = DataManager.Instance.GetDevices(playerId);
        if (equipped.Values.All(static device => device == null)) return true;
        var playerLevel = store.GetItemLevel((int)ItemIdEnum.角色等级);
        return DataManager.Instance.GetUnusedDevices(playerId).Exists(
            device => playerLevel >= device.level && (equipped.GetValueOrDefault(device.deviceType)?.level ?? 0) < device.level);
    }

    public static bool IsDevicesCanPowerUp(this UDataSupport store, int playerId)
    {
        foreach (var (slot, device) in DataManager.Instance.GetDevices(playerId))
        {
            if (device == null) continue;
            var id = DataManager.Instance.GetDevicePosId(slot);
            if (store.GetItemLevel(id) < LevelLimit(id) && store.IsCanUp(store.NextLevelPrice(id), isBuyRole: false)) return true;
        }
        return false;
    }

    /// <summary>Whether there are enough unused runes of one kind to combine them.</summary>
    public static bool IsRuneCanRepalce(this UDataSupport store)
        => FeatureUnlocks.AreRunesOpen
            && DataManager.Instance.GetUnusedRunes().Exists(rune => rune.num >= RuneMaking.RunesPerUpgrade && rune.level < rune.maxlevel);

    /// <summary>Sets an item back to its first level.</summary>
    public static void ResetItemLevel(this UDataSupport store, int itemId)
    {
        UPlayerUtils.Save(UDataSupportImpl.LevelKey(itemId), 1);
        RaiseUpgradeEvent(itemId, 1);
    }

    public static PlayerQuality GetPlayerQuality(this UDataSupport store, int playerId)
        => (PlayerQuality)Math.Min(DataManager.Instance.RankOf(playerId), (int)PlayerQuality.SSS);

    public static UPayItem? NextLevelPrice(this UDataSupport store, int itemId)
        => USDKUtils.UPay.GetPayConfigItem(itemId, store.GetItemLevel(itemId) + 1, UDealPayReason.升级, forceMath: false);

    public static int UnlockLevel(int skillId) => UDataManager.GetValueById<UDataItem>(skillId)?.unLockLevel ?? 0;
    public static int LevelLimit(int itemId) => UDataManager.GetValueById<UDataItem>(itemId)?.levelLimit ?? 0;
}
