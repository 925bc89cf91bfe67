namespace Game.Screens;

/// <summary>Rewards that a screen hands out.</summary>
public static class Presents
{
    /// <summary>Pays what was won in the game and shows it. Whoever calls has marked it as taken before.</summary>
    public static void Give(params RewardAttr[] rewards) => GetNewPanel.Show(Claims.Give(rewards), null);

    /// <summary>Shows what a service has brought. Its answer may come late: over a fight nothing opens, and a notice has told it.</summary>
    public static void ShowLate(List<RewardAttr> rewards)
    {
        if (rewards.Count > 0 && !DataManager.Instance.isGaming) GetNewPanel.Show(rewards, null);
    }
}
