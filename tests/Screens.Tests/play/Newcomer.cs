namespace Game.Tests;

/// <summary>A new player who follows the hints, otherwise presses the gold button, and fights with the keyboard.</summary>
public sealed class Newcomer(IHands hands)
{
    private const int StepsOfAMenu = 45;
    /// <summary>How often to press a button that seems to do nothing.</summary>
    private const int Patience = 4;

    private readonly KeyPlayer fighter = new(hands);
    /// <summary>The buttons pressed since the last completed level.</summary>
    private readonly Dictionary<string, int> presses = [];
    private int won;

    /// <summary>If set, the player goes up to the monsters without fighting.</summary>
    public bool Rests { get; set; }

    /// <summary>The visible screens.</summary>
    public static IEnumerable<string> Seen
        => UPanelManager.Instance!.GetAllShownsPanel().Where(static panel => panel.ActiveInTree).Select(static panel => panel.Name);

    public static bool IsFighting => DataManager.Instance.isGaming && !IsOpen("LoadingPanel") && !IsOpen("GameResultPanel") && !IsOpen("RevivePanel");

    /// <summary>Plays a moment of a battle, or presses one button in the menus.</summary>
    public void GoOn()
    {
        if (IsOpen("LoadingPanel"))
        {
            hands.Run();
            // Background loading takes real time.
            Thread.Sleep(1);
        }
        else if (IsFighting)
        {
            if (Rests && GameControl.Instance is { enemysBorned.Count: > 0 } && !IsOpen("GuidePanel") && !IsOpen("StoryPanel")) fighter.Rest();
            else fighter.Play();
            hands.Run();
        }
        else
        {
            hands.Run(StepsOfAMenu);
            Choose();
        }
    }

    private static bool IsOpen(string screen) => UPanelManager.Instance!.IsOpen(screen);

    private void Choose()
    {
        if (IsOpen("GuidePanel"))
        {
            var guide = GuidePanel.Instance!.guide;
            UIRect[] holes = [guide.onlyClickTarget, guide.canDragTarget, guide.pointerDownTarget];
            hands.Click(Array.Find(holes, static hole => hole.Object.ActiveInTree) ?? guide.finger);
        }
        else if (Golden() is not { } button) hands.Tap(Key.Escape);
        else if (IsWorthIt(button)) hands.Click(button.Transform);
        else if (World.Find("btn_try") is { ActiveInTree: true } other) hands.Click(other.Transform);
        else hands.Tap(Key.Escape);
    }

    /// <summary>Repeats an unsuccessful press a few times, then ignores the button.</summary>
    private bool IsWorthIt(UButton button)
    {
        if (won != DataManager.Instance.savePassChapterI) presses.Clear();
        won = DataManager.Instance.savePassChapterI;
        var what = string.Join(',', Seen) + button.Name;
        presses[what] = presses.GetValueOrDefault(what) + 1;
        return presses[what] <= Patience;
    }

    /// <summary>The next thing to do is gold on every screen.</summary>
    private static UButton? Golden()
        => World.All<UButton>().Where(static button => button.Object.ActiveInTree && button.Get<Image>()?.sprite?.Name == "button_gold")
            .LastOrDefault(static button => UISystem.HitFirst(button.Transform.Middle())?.Transform.IsBelow(button.Transform) == true);
}
