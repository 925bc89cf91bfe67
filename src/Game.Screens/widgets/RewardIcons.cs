namespace Game.Screens;

/// <summary>Rewards as a row of icons.</summary>
public static class RewardIcons
{
    public static void Show(this IReadOnlyList<RewardItem> icons, IReadOnlyList<RewardAttr> rewards)
        => icons.Show(rewards, static (icon, reward) => icon.Show(reward.itemId, reward.num));
}
