namespace Game.Data;

/// <summary>Saved values of single cards and capsules, which are identified by item id and index.</summary>
public static partial class UDataSupportExternal
{
    private const string CardLevelKey = "cardLv";
    private const string CardSkillKey = "cardSkillIndex";
    private const string CardExpKey = "cardExp";
    private const string CapsuleLevelKey = "capsuleLv";

    public static int GetCardLevel(this UDataSupport store, int cardId, int index) => GetLevel(CardLevelKey, cardId, index);
    public static void UpgradeCardLevel(this UDataSupport store, int cardId, int index, int levelUp)
        => RaiseLevel(CardLevelKey, cardId, index, levelUp);
    public static void DeleteCardLevelData(this UDataSupport store, int cardId, int index) => DeleteValue(CardLevelKey, cardId, index);

    public static int GetCardExp(this UDataSupport store, int cardId, int index) => UPlayerUtils.GetInt(KeyOf(CardExpKey, cardId, index), 0);
    public static void SetCardExp(this UDataSupport store, int cardId, int index, int cardExp)
        => UPlayerUtils.Save(KeyOf(CardExpKey, cardId, index), cardExp);
    public static void DeleteCardExpData(this UDataSupport store, int cardId, int index) => DeleteValue(CardExpKey, cardId, index);

    public static int GetCapsuleLevel(this UDataSupport store, int capsuleId, int index)
        => GetLevel(CapsuleLevelKey, capsuleId, index);
    public static void UpgradeCapsuleLv(this UDataSupport store, int capsuleId, int index, int levelUp)
        => RaiseLevel(CapsuleLevelKey, capsuleId, index, levelUp);
    public static void DeleteCapsuleLvData(this UDataSupport store, int capsuleId, int index) => DeleteValue(CapsuleLevelKey, capsuleId, index);

    /// <summary>The index of the card's passive skill, or -1. A card that has drawn none yet does so now.</summary>
    public static int GetCardSkillIndex(this UDataSupport store, int cardId, int index)
    {
        if (!UPlayerUtils.HasKey(KeyOf(CardSkillKey, cardId, index))) store.SetCardSkillIndex(cardId, index);
        return UPlayerUtils.GetInt(KeyOf(CardSkillKey, cardId, index), -1);
    }

    /// <summary>Draws the passive skill of a new card.</summary>
    public static void SetCardSkillIndex(this UDataSupport store, int cardId, int index)
    {
        if (CardSkills.AreLoaded) UPlayerUtils.Save(KeyOf(CardSkillKey, cardId, index), CardSkills.Draw(cardId));
    }

    public static void DeleteCardSkillIndexData(this UDataSupport store, int cardId, int index) => DeleteValue(CardSkillKey, cardId, index);

    /// <summary>Uses up a card. A card that is still listed is removed even if its count is 0.</summary>
    public static bool UseCard(this UDataSupport store, int cardId, int index, int pos)
    {
        var wasCounted = store.UseItemCount(cardId, 1);
        if (!wasCounted && !DataManager.Instance.GetCardIndex(cardId, index, pos)) return false;
        DataManager.Instance.RemoveCardIndex(cardId, index, pos);
        return true;
    }

    public static bool UseCapsule(this UDataSupport store, int capsuleId, int index)
    {
        if (!store.UseItemCount(capsuleId, 1)) return false;
        DataManager.Instance.RemoveCapsuleIndex(capsuleId, index);
        return true;
    }

    public static bool UseDevice(this UDataSupport store, int deviceId, int index)
    {
        if (!store.UseItemCount(deviceId, 1)) return false;
        DataManager.Instance.RemoveDeviceIndex(deviceId, index);
        return true;
    }

    private static string KeyOf(string keyPrefix, int id, int index) => $"{keyPrefix}_{id}_{index}";
    private static void DeleteValue(string keyPrefix, int id, int index) => UPlayerUtils.DeleteKey(KeyOf(keyPrefix, id, index));

    private static int GetLevel(string keyPrefix, int id, int index)
        => Math.Clamp(UPlayerUtils.GetInt(KeyOf(keyPrefix, id, index), 1), 1, Math.Max(LevelLimit(id), 1));

    private static void RaiseLevel(string keyPrefix, int id, int index, int newLevel)
    {
        newLevel = Math.Min(newLevel, LevelLimit(id));
        if (GetLevel(keyPrefix, id, index) >= newLevel) return;
        UPlayerUtils.Save(KeyOf(keyPrefix, id, index), newLevel);
        RaiseUpgradeEvent(id, newLevel);
    }

    private static void RaiseUpgradeEvent(int itemId, int level) => UGameEventDispatcher.DispatchSafely(new ItemUpgradeEvent(itemId, level));
}
