namespace Game.Tests;

/// <summary>Follows the hints and else presses the golden button; his battles he fights with the keys.</summary>
public sealed class Newcomer(IHands hands)
{
    private const int StepsOfAMenu = 45;

    private readonly KeyPlayer fighter = new(hands);

    /// <summary>The screens that he sees.</summary>
    public static IEnumerable<string> Seen => UPanelManager.Instance!.GetAllShownsPanel().Where(static panel => panel.ActiveInTree).Select(static panel => panel.Name);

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
            fighter.Play();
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
        else if (Golden() is { } button) hands.Click(button.Transform);
        else hands.Tap(Key.Escape);
    }

    /// <summary>The next thing to do shines on every screen.</summary>
    private static UButton? Golden()
        => World.All<UButton>().Where(static button => button.Object.ActiveInTree && button.Get<Image>()?.sprite?.Name == "button_gold")
            .LastOrDefault(static button => UISystem.HitFirst(button.Transform.Middle())?.Transform.IsBelow(button.Transform) == true);
}
