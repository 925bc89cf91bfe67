namespace Game.Data;

/// <summary>What an expedition has brought. One entry for each place of its rewards; null where nothing was found.</summary>
public sealed record ExpeditionHaul(int Area, bool IsSuccess, float Chance, List<Card> Cards, RewardAttr?[] Rewards);

/// <summary>Draws from the tables that describe rewards by rules.</summary>
public static class ExpeditionFinds
{
    /// <summary>Weaker cards fail and come home with little.</summary>
    public const float LeastChance = 0.3f;

    /// <summary>In steps of ten.</summary>
    public static string Percent(float chance) => Texts.Of(10 * (int)MathF.Round(chance * 10)) + "%";

    /// <summary>The items that a rule can stand for.</summary>
    public static IReadOnlyList<int> ItemsOf(ExpeditionReward reward, bool isFlashCard = false) => reward.whichWayToItem switch
    {
        WhichWayToItem.使用itemId => [reward.itemId],
        WhichWayToItem.使用卡牌或碎片 => DataManager.Instance.GetCardFitCondition(reward.cardStar, reward.cardAttr, reward.useFragment, isFlashCard),
        _ => DataManager.Instance.GetReplaceItem(reward.replaceItem) ?? [],
    };

    /// <summary>One thing out of a group, or nothing. The stronger the cards were, the more it is; what lies in a box is always as much.</summary>
    public static RewardAttr? Draw(ExpeditionRewards group, float? chance)
    {
        var draw = Dice.Unit();
        if (Array.Find(group.rateRewards, reward => draw <= reward.rate) is not { } found || ItemsOf(found) is not { Count: > 0 } items) return null;
        var count = chance is { } share ? Math.Max(Math.Min((int)(share * found.minNum), found.maxNum), 1) : Math.Min(found.minNum, found.maxNum);
        return new RewardAttr(items[Dice.Int(0, items.Count)], count);
    }
}
