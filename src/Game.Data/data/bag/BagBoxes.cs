namespace Game.Data;

/// <summary>The boxes that wait in the bag until the player opens them.</summary>
public static class BagBoxes
{
    public static bool IsRuneBox(int id) => id is (int)ItemIdEnum.初级符文宝箱 or (int)ItemIdEnum.高级符文宝箱;

    /// <summary>Growth boxes, which become available one after another as the player levels up.</summary>
    public static bool IsGrowthBox(int id) => id is >= (int)ItemIdEnum.成长礼包开始 and <= (int)ItemIdEnum.成长礼包结束;

    /// <summary>The player's level from which a growth box can be opened.</summary>
    public static int RequiredLevel(int growthBoxId) => RewardTables.GrowthBoxLevel(growthBoxId);

    /// <summary>Whether a box that the player has could be opened now.</summary>
    public static bool CanOpen(int id) => IsRuneBox(id) || DataManager.Instance.CheckOpenGrowBox(id);

    /// <summary>Uses up a box and gives the player its contents. Empty if the box can't be opened.</summary>
    public static List<RewardAttr> Open(int boxId)
    {
        if (!CanOpen(boxId)) return [];
        if (!UDataSupport.Instance.UseItemCount(boxId, 1)) return [];
        if (!IsRuneBox(boxId)) return DataManager.Instance.GetGiftReward(boxId);
        var rune = new RewardAttr(DataManager.Instance.GetPickBoxRuneId(boxId), 1);
        UDataSupport.Instance.AddItemCount(rune.itemId, rune.num);
        return [rune];
    }
}
