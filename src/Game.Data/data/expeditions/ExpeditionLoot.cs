namespace Game.Data;

/// <summary>The result of an expedition. There is one entry for each reward slot, null where nothing was found.</summary>
public sealed record ExpeditionResult(int Area, bool IsSuccess, float Chance, List<Card> Cards, RewardAttr?[] Rewards);

/// <summary>Draws the rewards of expeditions, which the tables describe by rules.</summary>
public static class ExpeditionLoot
{
    /// <summary>Below this value an expedition fails and only brings the small rewards for a failure.</summary>
    public const float MinChance = 0.3f;

    /// <summary>The chance in percent, rounded to tens.</summary>
    public static string Percent(float chance) => Texts.Of(10 * (int)MathF.Round(chance * 10)) + "%";

    /// <summary>The items that a rule can stand for.</summary>
    public static IReadOnlyList<int> ItemsOf(ExpeditionReward reward, bool isFlashCard = false) => reward.whichWayToItem switch
    {
        WhichWayToItem.使用itemId => [reward.itemId],
        WhichWayToItem.使用卡牌或碎片 => DataManager.Instance.GetCardFitCondition(reward.cardStar, reward.cardAttr, reward.useFragment, isFlashCard),
        _ => DataManager.Instance.GetReplaceItem(reward.replaceItem) ?? [],
    };

    /// <summary>
    /// Draws one reward from a group, or none. The count grows with <paramref name="chance"/>; without it, as for boxes, the count is fixed.
    /// </summary>
    public static RewardAttr? Draw(ExpeditionRewards group, float? chance)
    {
        var roll = Dice.Fraction();
        if (Array.Find(group.rateRewards, reward => roll <= reward.rate) is not { } drawnReward) return null;
        var items = ItemsOf(drawnReward);
        if (items.Count == 0) return null;
        var count = chance is { } factor
            ? Math.Max(Math.Min((int)(factor * drawnReward.minNum), drawnReward.maxNum), 1)
            : Math.Min(drawnReward.minNum, drawnReward.maxNum);
        return new RewardAttr(items[Dice.Int(0, items.Count)], count);
    }
}
