namespace Game.Tests;

/// <summary>A player who takes his way through the game by mouse and keyboard only.</summary>
public sealed class MenuPlayer(ScreensWorld game)
{
    private const int MaxSteps = 10 * 60 * 30;
    private const int StepsBetweenPresses = 20;

    private readonly KeyPlayer fighter = new(game);

    /// <summary>Clicks a control as soon as it can be pressed, and closes the hints and offers over its screen.</summary>
    public void Click(string name, string screen)
    {
        Control? foundControl = null;
        game.RunUntil(() =>
        {
            foundControl = ScreenChecker.FindReachableControls().Find(control => control.Name == name && ScreenOf(control) == screen);
            if (foundControl != null) return true;
            var isCovered = game.IsOpen(screen) && Newcomer.VisibleScreens.Except([screen, "CurrencyPanel", "LoadingPanel"]).Any();
            if (isCovered) Press(Key.Escape);
            return false;
        });
        game.Click(foundControl!.Transform);
    }

    /// <summary>Fights, and presses Space on all other screens, until the given one is open.</summary>
    public void PlayUntilOpen(string screen)
    {
        for (var step = 0; !game.IsOpen(screen); step++)
        {
            Assert.True(step < MaxSteps, $"only got to {string.Join(", ", Newcomer.VisibleScreens)}; {KeyPlayer.DescribeState()}");
            while (Content.IsReading) Thread.Sleep(1);
            if (Newcomer.IsFighting) fighter.PlayStep();
            else Press(game.IsOpen("GuidePanel") ? Key.Escape : Key.Space);
            game.Run();
        }
        fighter.ReleaseKeys();
    }

    public void ReturnTo(string screen) => game.RunUntil(() =>
    {
        if (game.IsOpen(screen)) return true;
        Press(Key.Escape);
        return false;
    });

    /// <summary>The player's rewards on a screen: their counts by item.</summary>
    public static Dictionary<int, int> VisibleRewards(string screen)
        => World.All<RewardItem>().Where(reward => reward.Object.ActiveInTree && reward.Name != "aiderRewards" && ScreenOf(reward) == screen)
            .GroupBy(static reward => reward.itemID, static reward => int.Parse(reward.txt_num!.text[1..]))
            .ToDictionary(static group => group.Key, Enumerable.Sum);

    private static string? ScreenOf(Component component) => component.Object.GetInParents<UVisualPanel>()?.Name;

    /// <summary>Gives the screen time to open or close.</summary>
    private void Press(Key key)
    {
        game.Tap(key);
        game.Run(StepsBetweenPresses);
    }
}
