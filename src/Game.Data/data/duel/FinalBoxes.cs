namespace Game.Data;

/// <summary>The three boxes that can be bought with the points of the final challenge, a limited number a day.</summary>
public static class FinalBoxes
{
    private const int PointsItemId = (int)ItemIdEnum.终极挑战点;
    private const int FirstPrice = 500;

    /// <summary>The lowest number of items in each box, and its chance in ten; otherwise there is one more.</summary>
    private static readonly (int MinItems, int ChanceInTen)[] Contents = [(1, 7), (2, 6), (3, 8)];

    /// <summary>Boxes bought today. Each day has its own save key.</summary>
    public static int TodayRemoveCount { get => UPlayerUtils.GetInt(Key, 0); private set => UPlayerUtils.Save(Key, value); }

    private static string Key => $"BuyfinalBoxCount{DataManager.Instance.GetCurSeverTime().Date.ToFileTime()}";

    public static int PriceOf(int box) => FirstPrice << box;

    public static int MinItemsIn(int box) => Contents[box].MinItems;

    public static bool CanPay(int box) => UDataSupport.Instance.GetItemCount(PointsItemId) >= PriceOf(box);

    /// <summary>Buys a box and gives the player its contents. Returns null if there aren't enough points.</summary>
    public static RewardAttr[]? Buy(int box)
    {
        if (!UDataSupport.Instance.UseItemCount(PointsItemId, PriceOf(box))) return null;
        TodayRemoveCount++;
        var library = new DropLibraryItem(ConfigData.Instance.finalChallengeBoxData[box]);
        var (minItems, chanceInTen) = Contents[box];
        var itemCount = Dice.Int(0, 10) < chanceInTen ? minItems : minItems + 1;
        var rewards = Enumerable.Range(0, itemCount).Select(_ => library.GetRandomItem()).OfType<DropItemData>()
            .Select(static drop => new RewardAttr(drop.itemId, drop.count)).ToArray();
        foreach (var reward in rewards) UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
        return rewards;
    }
}
