namespace Game.Screens;

/// <summary>What an expedition may bring, before it is drawn.</summary>
internal static class ExpeditionIcons
{
    /// <summary>Stands for any card of one star; those of more stars follow.</summary>
    private const int AnyCard = 255;

    /// <summary>Each group by the first thing that it can hold.</summary>
    public static void ShowGroups(this RewardItem[] places, ExpeditionRewards[] groups, bool withCounts)
        => Show(places, [.. groups.Select(static group => group.rateRewards[0])], withCounts);

    /// <summary>Everything that the groups can hold.</summary>
    public static void ShowAll(this RewardItem[] places, ExpeditionRewards[] groups)
        => Show(places, [.. groups.SelectMany(static group => group.rateRewards)], false);

    private static void Show(RewardItem[] places, ExpeditionReward[] rewards, bool withCounts)
    {
        places.Show(rewards, (place, reward) => Show(place, reward, withCounts ? reward.minNum : 0));
    }

    /// <summary>Of a card that is still to be drawn the stars are known.</summary>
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
