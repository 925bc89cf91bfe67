namespace Game.Screens;

/// <summary>Rewards that a screen hands out.</summary>
public static class RewardPopUp
{
    /// <summary>Gives the rewards and shows them. The caller must have marked them as claimed before.</summary>
    public static void Give(params RewardAttr[] rewards) => GetNewPanel.Show(Claims.Give(rewards), null);

    /// <summary>
    /// Shows the rewards that a service has sent. The answer may come late: during a fight nothing opens, and the player has already seen a
    /// notice.
    /// </summary>
    public static void ShowOutsideBattle(List<RewardAttr> rewards)
    {
        if (rewards.Count > 0 && !DataManager.Instance.isGaming) GetNewPanel.Show(rewards, null);
    }
}
