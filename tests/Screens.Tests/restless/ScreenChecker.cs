using System.Numerics;

namespace Game.Tests;

/// <summary>Checks the screens after each action of a player, and reports errors together with the preceding actions.</summary>
internal sealed class ScreenChecker(ScreensWorld game, Action<string> reportError)
{
    private const int MaxRecentActions = 30;
    /// <summary>The number of actions for which a scene may block the player.</summary>
    private const int MaxBlockedActions = 100;

    /// <summary>Screens that open over another one, which stays as it is.</summary>
    private static readonly string[] Overlays =
    [
        "ShopPanel", "FuLiPanel", "MissionPanel", "EmailPanel", "WorldRankPanel", "LevelPreparePanel", "PackagePanel",
        "HolyUpgradePanel", "ElitePanel", "StrongerPanel", "PVPJueDouCardPanel",
        "FinalChallengeSelectRolePanel", "FinalChallengeShopPanel", "FinalChallengeRevialPanel",
    ];

    private readonly Queue<string> recentActions = [];
    private string lastScreens = "";
    private int idleActions;

    public static bool IsHome
        => VisiblePanels.Select(static panel => panel.Name).Except(["CurrencyPanel"]).ToArray() is ["SelectRolePanel"] or ["MainPanel"];

    private static IEnumerable<UVisualPanel> VisiblePanels => UPanelManager.Instance!.GetAllShownsPanel().Where(static panel => panel.ActiveInTree)
        .Select(static panel => panel.Get<UVisualPanel>()!).OrderBy(static panel => panel.Get<Canvas>()!.order);

    public static bool IsOpen(string screen) => UPanelManager.Instance!.IsOpen(screen);

    public static string PathOf(Control control)
        => $"{control.Object.GetInParents<UVisualPanel>()?.Name}/{control.Transform.Parent?.Object.Name}/{control.Name}";

    /// <summary>All controls that a press at their centre would reach.</summary>
    public static List<Control> FindReachableControls()
        => World.All<Control>().FindAll(static control => control.IsUsable && IsHit(control, control.Transform.ScreenCenter()));

    public void RecordPress(Control control)
    {
        idleActions = 0;
        RecordAction(PathOf(control));
        if (control.Object.GetInParents<UVisualPanel>() is { panelType: UPanelType.普通界面 } screen
            && UPanelManager.Instance!.TopFullScreen("") is { } topScreen && topScreen != screen)
        {
            ReportError($"{PathOf(control)} is pressed through {topScreen.Name}");
        }
    }

    public void CheckScreens()
    {
        var screens = string.Join(' ', VisiblePanels.Select(static panel => panel.Name));
        if (screens != lastScreens) RecordAction($"[{screens}]");
        lastScreens = screens;
        foreach (var error in game.Errors.ToArray()) ReportError(error);
        string[] fullScreens = [.. VisiblePanels.Where(static panel => panel.panelType == UPanelType.普通界面).Select(static panel => panel.Name)];
        var coveringScreen = fullScreens.Skip(1).FirstOrDefault(static name => !Overlays.Contains(name));
        if (coveringScreen != null) ReportError($"{coveringScreen} lies over {fullScreens[0]}");
        var lostScreen = Array.Find(fullScreens, static name => !UPanelManager.Instance!.IsPanelShown(name));
        if (lostScreen != null) ReportError($"no way leads back from {lostScreen}");
        idleActions++;
        if (idleActions == MaxBlockedActions && FindReachableControls().Count == 0) ReportError("nothing can be pressed");
    }

    public void RecordAction(string action)
    {
        if (recentActions.LastOrDefault() == action) return;
        if (recentActions.Count == MaxRecentActions) recentActions.Dequeue();
        recentActions.Enqueue(action);
    }

    public void ReportError(string error)
    {
        game.Errors.Clear();
        reportError($"{error}\nafter {string.Join(" > ", recentActions)}");
    }

    private static bool IsHit(Control control, Vector2 pixel)
    {
        var isOnScreen = pixel is { X: >= 0, Y: >= 0 } && pixel.X < Display.Width && pixel.Y < Display.Height;
        return isOnScreen && UISystem.FindTopmostAt(pixel)?.Transform.IsBelow(control.Transform) == true;
    }
}
