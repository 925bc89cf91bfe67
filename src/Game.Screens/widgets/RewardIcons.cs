namespace Game.Screens;

/// <summary>Rewards as a row of icons.</summary>
public static class RewardIcons
{
    public static void Show(this IReadOnlyList<RewardItem> places, IReadOnlyList<RewardAttr> rewards)
        => places.Show(rewards, static (icon, reward) => icon.Init(reward, "", true));
}
