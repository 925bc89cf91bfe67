namespace Game.Screens;

/// <summary>Rewards that a screen hands out.</summary>
public static class Presents
{
    /// <summary>Pays what was won in the game and shows it. Whoever calls has marked it as taken before.</summary>
    public static void Give(params RewardAttr[] rewards) => GetNewPanel.Show(Claims.Give(rewards), null);
}
