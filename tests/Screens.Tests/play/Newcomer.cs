namespace Game.Tests;

/// <summary>Follows the hints and else presses the golden button; his battles he fights with the keys.</summary>
public sealed class Newcomer(IHands hands)
{
    private const int StepsOfAMenu = 45;
    /// <summary>So often he presses a button that seems to do nothing.</summary>
    private const int Patience = 4;

    private readonly KeyPlayer fighter = new(hands);
    /// <summary>What he has pressed since the last level that he won.</summary>
    private readonly Dictionary<string, int> presses = [];
    private int won;

    /// <summary>He goes up to the monsters and lets them do what they like.</summary>
    public bool Rests { get; set; }

    /// <summary>The screens that he sees.</summary>
    public static IEnumerable<string> Seen
        => UPanelManager.Instance!.GetAllShownsPanel().Where(static panel => panel.ActiveInTree).Select(static panel => panel.Name);

    public static bool IsFighting => DataManager.Instance.isGaming && !IsOpen("LoadingPanel") && !IsOpen("GameResultPanel") && !IsOpen("RevivePanel");

    /// <summary>A moment of a battle, or one press on the screens.</summary>
    public void GoOn()
    {
        if (IsOpen("LoadingPanel"))
        {
            hands.Run();
            // What is read in the background takes real time.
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

    /// <summary>He tries again for a while what doesn't get him further, then lets it be.</summary>
    private bool IsWorthIt(UButton button)
    {
        if (won != DataManager.Instance.savePassChapterI) presses.Clear();
        won = DataManager.Instance.savePassChapterI;
        var what = string.Join(',', Seen) + button.Name;
        presses[what] = presses.GetValueOrDefault(what) + 1;
        return presses[what] <= Patience;
    }

    /// <summary>The next thing to do shines on every screen.</summary>
    private static UButton? Golden()
        => World.All<UButton>().Where(static button => button.Object.ActiveInTree && button.Get<Image>()?.sprite?.Name == "button_gold")
            .LastOrDefault(static button => UISystem.HitFirst(button.Transform.Middle())?.Transform.IsBelow(button.Transform) == true);
}
