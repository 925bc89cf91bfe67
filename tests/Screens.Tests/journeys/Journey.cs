namespace Game.Tests;

/// <summary>A player who takes his way through the game by mouse and keyboard only.</summary>
public sealed class Journey(ScreensWorld game)
{
    private const int MostSteps = 10 * 60 * 30;
    private const int StepsBetweenPresses = 20;

    private readonly KeyPlayer fighter = new(game);

    /// <summary>Clicks a control as soon as it can be pressed, and closes the hints and offers over its screen.</summary>
    public void Click(string name, string screen)
    {
        Control? found = null;
        game.RunUntil(() =>
        {
            found = DoorWatch.Reached().Find(control => control.Name == name && ScreenOf(control) == screen);
            if (found == null && game.IsOpen(screen) && Newcomer.Seen.Except([screen, "CurrencyPanel", "LoadingPanel"]).Any()) Press(Key.Escape);
            return found != null;
        });
        game.Click(found!.Transform);
    }

    /// <summary>Fights, and presses Space on all other screens, until the given one is open.</summary>
    public void GoOnUntil(string screen)
    {
        for (var step = 0; !game.IsOpen(screen); step++)
        {
            Assert.True(step < MostSteps, $"only got to {string.Join(", ", Newcomer.Seen)}; {KeyPlayer.Stand()}");
            while (Content.IsReading) Thread.Sleep(1);
            if (Newcomer.IsFighting) fighter.Play();
            else Press(game.IsOpen("GuidePanel") ? Key.Escape : Key.Space);
            game.Run();
        }
        fighter.Rest();
    }

    public void GoBackTo(string screen) => game.RunUntil(() =>
    {
        if (game.IsOpen(screen)) return true;
        Press(Key.Escape);
        return false;
    });

    /// <summary>The player's rewards on a screen: their counts by item.</summary>
    public static Dictionary<int, int> ShownRewards(string screen)
        => World.All<RewardItem>().Where(reward => reward.Object.ActiveInTree && reward.Name != "aiderRewards" && ScreenOf(reward) == screen)
            .GroupBy(static reward => reward.itemID, static reward => int.Parse(reward.txt_num!.text[1..])).ToDictionary(static same => same.Key, Enumerable.Sum);

    private static string? ScreenOf(Component part) => part.Object.GetInParents<UVisualPanel>()?.Name;

    /// <summary>Gives the screen time to open or close.</summary>
    private void Press(Key key)
    {
        game.Tap(key);
        game.Run(StepsBetweenPresses);
    }
}
