using System.Text;

namespace Game.Data;

/// <summary>
/// The game's item store: one count and one level for every item, saved immediately. What a grant does depends on the range of the id: cards,
/// capsules and devices become single owned copies, runes are added to stacks, and a hero that is owned already turns into pieces.
/// </summary>
public sealed class UDataSupportImpl : UDataSupport
{
    private const int StaminaPerPlayerLevel = 20;
    /// <summary>The highest count of an item: far more than a player can earn, and small enough that sums of it don't overflow.</summary>
    private const int MaxCount = 999_999_999;
    /// <summary>The highest count of a card, capsule or device, as each copy is stored on its own.</summary>
    private const int MaxCopies = 999;

    public override int PassedGameLevel => DataManager.Instance.savePassChapterI;
    public override int CurrentGameLevel => DataManager.Instance.selectChapterI;
    public override bool IsGaming => DataManager.Instance.isGaming;

    public override void OpenLevel(int levelTo)
    {
        var profile = DataManager.Instance;
        var target = Math.Min(levelTo - 2, profile.ChapterMaxNum - 1);
        if (target >= profile.savePassChapterI) profile.AllUnLock(Math.Max(target, 0));
        profile.SetSaveData();
    }

    /// <summary>The item's count. The first call grants the amount that the player starts with.</summary>
    public override int GetItemCount(int itemId)
    {
        var key = CountKey(itemId);
        var startCount = UDataManager.GetValueById<UDataItem>(itemId)?.value ?? 0;
        if (startCount > 0 && !UPlayerUtils.HasKey(key))
        {
            UPlayerUtils.Save(key, startCount);
            if (!ItemRange.IsRune(itemId)) AddOwned(itemId, startCount);
        }
        return Math.Max(UPlayerUtils.GetInt(key, startCount), 0);
    }

    /// <summary>Adds items up to the highest count. Negative amounts and unknown items are ignored.</summary>
    public override void AddItemCount(int itemId, int addCount)
    {
        if (!IsKnown(itemId)) return;
        var profile = DataManager.Instance;
        var received = SummonPools.ConvertIfOwned(itemId, addCount);
        itemId = received.itemId;
        addCount = received.num;
        var previousCount = GetItemCount(itemId);
        if (itemId == (int)ItemIdEnum.试炼精力 && previousCount >= UDataSupportExternal.FullTrialEnergy) addCount = 0;
        var maxCount = IsStoredPerCopy(itemId) ? MaxCopies : MaxCount;
        addCount = Math.Clamp(addCount, 0, Math.Max(maxCount - previousCount, 0));

        var totalGained = (long)Math.Max(profile.GetItemHistoryCount(itemId), previousCount) + addCount;
        profile.SetItemHistoryCount(itemId, (int)Math.Min(totalGained, int.MaxValue));
        UPlayerUtils.Save(CountKey(itemId), previousCount + addCount);
        if (ItemRange.IsCard(itemId)) profile.isGetNewCard = true;
        AddOwned(itemId, addCount);
        if (ItemRange.IsCard(itemId) && addCount > 0) profile.TipCard = itemId;
        Raise(new ItemCountChangeEvent(itemId, addCount));
    }

    public override bool UseItemCount(int itemId, int useCount)
    {
        if (useCount <= 0) return false;
        var remaining = GetItemCount(itemId) - useCount;
        if (remaining < 0) return false;
        UPlayerUtils.Save(CountKey(itemId), remaining);
        if (itemId == (int)ItemIdEnum.钻石) DataManager.Instance.anniversaryMoney += useCount;
        ActionCounter.CountSpent(DataManager.Instance, itemId, useCount);
        Raise(new ItemCountChangeEvent(itemId, useCount));
        return true;
    }

    /// <summary>The item's level, limited to the range between its first and last level.</summary>
    public override int GetItemLevel(int itemId)
    {
        if (UDataManager.GetValueById<UDataItem>(itemId) is not { } item) return 1;
        var level = UPlayerUtils.GetInt(LevelKey(itemId), item.startLevel);
        return Math.Clamp(level, item.startLevel, Math.Max(item.levelLimit, item.startLevel));
    }

    /// <summary>Raises the level to <paramref name="levelUp"/>, or to the last one; never lowers it. A player level brings stamina.</summary>
    public override void UpgradeItemLevel(int itemId, int levelUp)
    {
        if (!IsKnown(itemId)) return;
        var level = GetItemLevel(itemId);
        levelUp = Math.Min(levelUp, UDataManager.GetValueById<UDataItem>(itemId)!.levelLimit);
        if (level >= levelUp) return;
        if (itemId == (int)ItemIdEnum.角色等级)
        {
            var levelsGained = levelUp - Math.Max(level, 1);
            if (levelsGained >= 1) AddItemCount((int)ItemIdEnum.能量, levelsGained * StaminaPerPlayerLevel);
            Raise(new RoleUpLvEvent(itemId, levelsGained));
        }
        UPlayerUtils.Save(LevelKey(itemId), levelUp);
        Raise(new ItemUpgradeEvent(itemId, levelUp));
    }

    /// <summary>The item's name in the player's language.</summary>
    public override string GetItemName(int itemId) => Language.Of(UDataManager.GetValueById(itemId)?.name ?? "");

    /// <summary>Without a screen to ask on, the answer is no.</summary>
    public override void ShowCurrencyConfirmDialog(int itemId, int count, int chargeId, float moeny, string message, Action<bool> callBack)
    {
        if (CommonMgr.mInstance.UI is { } screens) screens.ShowCurrencyConfirmDialog(itemId, count, chargeId, moeny, message, callBack);
        else callBack(false);
    }

    /// <summary>All that is owned as "id_count_level,", then the diamonds and gold spent so far.</summary>
    public override string GetPakcageData()
    {
        var text = new StringBuilder();
        foreach (var row in UDataManager.Find<UDataItem>("", ""))
        {
            var count = GetItemCount(row.id);
            if (count > 0) text.Append(row.id).Append('_').Append(count).Append('_').Append(GetItemLevel(row.id)).Append(',');
        }
        text.Append("10001_").Append(CountSpent((int)ItemIdEnum.钻石)).Append("_0,");
        text.Append("10002_").Append(CountSpent((int)ItemIdEnum.金币)).Append("_0,");
        DravoLog.Log("act ：" + text);
        return text.ToString();
    }

    internal static string CountKey(int itemId) => $"itemCount_{itemId}";
    internal static string LevelKey(int itemId) => $"itemLv_{itemId}";

    private int CountSpent(int itemId) => DataManager.Instance.GetItemHistoryCount(itemId) - GetItemCount(itemId);

    private static bool IsStoredPerCopy(int itemId) => ItemRange.IsCard(itemId) || ItemRange.IsCapsule(itemId) || ItemRange.IsDevice(itemId);

    /// <summary>Whether the item exists: services and saves may name items that don't.</summary>
    internal static bool IsKnown(int itemId)
    {
        if (UDataManager.GetValueById<UDataItem>(itemId) != null) return true;
        DravoLog.Error($"there is no item {itemId}");
        return false;
    }

    private static void AddOwned(int itemId, int count)
    {
        var profile = DataManager.Instance;
        if (ItemRange.IsRune(itemId)) profile.AddRuneNum(itemId, index: 1, count);
        for (var i = 0; i < count; i++)
        {
            if (ItemRange.IsCard(itemId)) profile.AddCardIndex(itemId);
            else if (ItemRange.IsCapsule(itemId)) profile.AddCapsuleIndex(itemId);
            else if (ItemRange.IsDevice(itemId)) profile.AddDeviceIndex(itemId);
            else return;
        }
    }

    /// <summary>A listener that throws must not undo what was paid or won.</summary>
    private static void Raise(UGameEvent gameEvent) => UGameEventDispatcher.DispatchSafely(gameEvent);
}
