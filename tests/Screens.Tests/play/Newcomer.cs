namespace Game.Tests;

/// <summary>A new player who follows the hints, otherwise presses the gold button, and fights with the keyboard.</summary>
public sealed class Newcomer(IHands hands)
{
    private const int StepsPerMenuPress = 45;
    /// <summary>How often to press a button that seems to do nothing.</summary>
    private const int MaxPresses = 4;

    private readonly KeyPlayer fighter = new(hands);
    /// <summary>The buttons pressed since the last completed level.</summary>
    private readonly Dictionary<string, int> presses = [];
    private int lastPassedLevel;

    /// <summary>If set, the player goes up to the monsters without fighting.</summary>
    public bool AvoidsFighting { get; set; }

    /// <summary>The visible screens.</summary>
    public static IEnumerable<string> VisibleScreens
        => UPanelManager.Instance!.GetAllShownsPanel().Where(static panel => panel.ActiveInTree).Select(static panel => panel.Name);

    public static bool IsFighting => DataManager.Instance.isGaming && !IsOpen("LoadingPanel") && !IsOpen("GameResultPanel") && !IsOpen("RevivePanel");

    /// <summary>Plays a moment of a battle, or presses one button in the menus.</summary>
    public void ContinuePlaying()
    {
        if (IsOpen("LoadingPanel"))
        {
            hands.Run();
            // Background loading takes real time.
            Thread.Sleep(1);
        }
        else if (IsFighting)
        {
            var seesEnemies = GameControl.Instance is { enemysBorned.Count: > 0 };
            if (AvoidsFighting && seesEnemies && !IsOpen("GuidePanel") && !IsOpen("StoryPanel")) fighter.ReleaseKeys();
            else fighter.PlayStep();
            hands.Run();
        }
        else
        {
            hands.Run(StepsPerMenuPress);
            PressNextButton();
        }
    }

    private static bool IsOpen(string screen) => UPanelManager.Instance!.IsOpen(screen);

    private void PressNextButton()
    {
        if (IsOpen("GuidePanel"))
        {
            var guide = GuidePanel.Instance!.guide;
            UIRect[] clickTargets = [guide.onlyClickTarget, guide.canDragTarget, guide.pointerDownTarget];
            hands.Click(Array.Find(clickTargets, static clickTarget => clickTarget.Object.ActiveInTree) ?? guide.finger);
        }
        else if (FindGoldButton() is not { } button)
        {
            hands.Tap(Key.Escape);
        }
        else if (ShouldPress(button))
        {
            hands.Click(button.Transform);
        }
        else if (World.Find("btn_try") is { ActiveInTree: true } tryButton)
        {
            hands.Click(tryButton.Transform);
        }
        else
        {
            hands.Tap(Key.Escape);
        }
    }

    /// <summary>Repeats an unsuccessful press a few times, then ignores the button.</summary>
    private bool ShouldPress(UButton button)
    {
        if (lastPassedLevel != DataManager.Instance.savePassChapterI) presses.Clear();
        lastPassedLevel = DataManager.Instance.savePassChapterI;
        var buttonPath = string.Join(',', VisibleScreens) + button.Name;
        presses[buttonPath] = presses.GetValueOrDefault(buttonPath) + 1;
        return presses[buttonPath] <= MaxPresses;
    }

    /// <summary>The next thing to do is gold on every screen.</summary>
    private static UButton? FindGoldButton()
        => World.All<UButton>().Where(static button => button.Object.ActiveInTree && button.Get<Image>()?.sprite?.Name == "button_gold")
            .LastOrDefault(static button => UISystem.FindTopmostAt(button.Transform.ScreenCenter())?.Transform.IsBelow(button.Transform) == true);
}
