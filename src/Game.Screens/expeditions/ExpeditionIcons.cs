namespace Game.Screens;

/// <summary>Icons of the rewards that an expedition may bring.</summary>
internal static class ExpeditionIcons
{
    /// <summary>The placeholder for any card of one star; those for more stars follow.</summary>
    private const int FirstPlaceholderId = 255;

    /// <summary>Shows the first possible reward of each group.</summary>
    public static void ShowGroups(this RewardItem[] icons, ExpeditionRewards[] groups, bool withCounts)
        => Show(icons, [.. groups.Select(static group => group.rateRewards[0])], withCounts);

    /// <summary>Shows all possible rewards of the groups.</summary>
    public static void ShowAll(this RewardItem[] icons, ExpeditionRewards[] groups)
        => Show(icons, [.. groups.SelectMany(static group => group.rateRewards)], withCounts: false);

    private static void Show(RewardItem[] icons, ExpeditionReward[] rewards, bool withCounts)
    {
        icons.Show(rewards, (icon, reward) => Show(icon, reward, withCounts ? reward.minNum : 0));
    }

    /// <summary>A card that is still to be drawn is shown as a placeholder with its stars.</summary>
    private static void Show(RewardItem icon, ExpeditionReward reward, int count)
    {
        if (reward.whichWayToItem != WhichWayToItem.使用卡牌或碎片)
        {
            icon.Init(reward, count, "");
            return;
        }
        icon.Init(FirstPlaceholderId + (int)reward.cardStar - 1, count, "", RewardItem.DefaultSize, scaleToSize: false);
        icon.img_fragment?.Object.SetActive(reward.useFragment);
    }
}
