namespace Game.Screens;

/// <summary>Icons of the rewards that an expedition may bring.</summary>
internal static class ExpeditionIcons
{
    /// <summary>The placeholder for any card of one star; those for more stars follow.</summary>
    private const int AnyCard = 255;

    /// <summary>Shows the first possible reward of each group.</summary>
    public static void ShowGroups(this RewardItem[] places, ExpeditionRewards[] groups, bool withCounts)
        => Show(places, [.. groups.Select(static group => group.rateRewards[0])], withCounts);

    /// <summary>Shows all possible rewards of the groups.</summary>
    public static void ShowAll(this RewardItem[] places, ExpeditionRewards[] groups)
        => Show(places, [.. groups.SelectMany(static group => group.rateRewards)], false);

    private static void Show(RewardItem[] places, ExpeditionReward[] rewards, bool withCounts)
    {
        places.Show(rewards, (place, reward) => Show(place, reward, withCounts ? reward.minNum : 0));
    }

    /// <summary>A card that is still to be drawn is shown as a placeholder with its stars.</summary>
    private static void Show(RewardItem place, ExpeditionReward reward, int count)
    {
        if (reward.whichWayToItem != WhichWayToItem.使用卡牌或碎片)
        {
            place.Init(reward, count, "");
            return;
        }
        place.Init(AnyCard + (int)reward.cardStar - 1, count, "", RewardItem.UsualSize, false);
        place.img_fragment?.Object.SetActive(reward.useFragment);
    }
}
