namespace Game.Data;

/// <summary>Saved values of single cards and capsules, which are identified by item id and index.</summary>
public static partial class UDataSupportExternal
{
    private const string CardLevel = "cardLv";
    private const string CardSkill = "cardSkillIndex";
    private const string CardExp = "cardExp";
    private const string CapsuleLevel = "capsuleLv";

    public static int GetCardLevel(this UDataSupport store, int cardId, int index) => Level(CardLevel, cardId, index);
    public static void UpgradeCardLevel(this UDataSupport store, int cardId, int index, int levelUp)
        => Raise(CardLevel, cardId, index, levelUp);
    public static void DeleteCardLevelData(this UDataSupport store, int cardId, int index) => Delete(CardLevel, cardId, index);

    public static int GetCardExp(this UDataSupport store, int cardId, int index) => UPlayerUtils.GetInt(Key(CardExp, cardId, index), 0);
    public static void SetCardExp(this UDataSupport store, int cardId, int index, int cardExp)
        => UPlayerUtils.Save(Key(CardExp, cardId, index), cardExp);
    public static void DeleteCardExpData(this UDataSupport store, int cardId, int index) => Delete(CardExp, cardId, index);

    public static int GetCapsuleLevel(this UDataSupport store, int capsuleId, int index)
        => Level(CapsuleLevel, capsuleId, index);
    public static void UpgradeCapsuleLv(this UDataSupport store, int capsuleId, int index, int levelUp)
        => Raise(CapsuleLevel, capsuleId, index, levelUp);
    public static void DeleteCapsuleLvData(this UDataSupport store, int capsuleId, int index) => Delete(CapsuleLevel, capsuleId, index);

    /// <summary>The index of the card's passive skill, or -1.</summary>
    public static int GetCardSkillIndex(this UDataSupport store, int cardId, int index)
    {
        if (!UPlayerUtils.HasKey(Key(CardSkill, cardId, index))) store.SetCardSkillIndex(cardId, index);
        return UPlayerUtils.GetInt(Key(CardSkill, cardId, index), -1);
    }

    /// <summary>Draws the passive skill of a new card.</summary>
    public static void SetCardSkillIndex(this UDataSupport store, int cardId, int index)
    {
        if (CardSkills.AreKnown) UPlayerUtils.Save(Key(CardSkill, cardId, index), CardSkills.Draw(cardId));
    }

    public static void DeleteCardSkillIndexData(this UDataSupport store, int cardId, int index) => Delete(CardSkill, cardId, index);

    /// <summary>Uses up a card. A card that is still listed is removed even if its count is 0.</summary>
    public static bool UseCard(this UDataSupport store, int cardId, int index, int pos)
    {
        if (!store.UseItemCount(cardId, 1) && !DataManager.Instance.GetCardIndex(cardId, index, pos)) return false;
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

    private static string Key(string what, int id, int index) => $"{what}_{id}_{index}";
    private static void Delete(string what, int id, int index) => UPlayerUtils.DeleteKey(Key(what, id, index));

    private static int Level(string what, int id, int index)
        => Math.Clamp(UPlayerUtils.GetInt(Key(what, id, index), 1), 1, Math.Max(LevelLimit(id), 1));

    private static void Raise(string what, int id, int index, int levelUp)
    {
        levelUp = Math.Min(levelUp, LevelLimit(id));
        if (Level(what, id, index) >= levelUp) return;
        UPlayerUtils.Save(Key(what, id, index), levelUp);
        RaiseUpgradeEvent(id, levelUp);
    }

    private static void RaiseUpgradeEvent(int itemId, int level) => UGameEventDispatcher.DispatchSafely(new ItemUpgradeEvent(itemId, level));
}
