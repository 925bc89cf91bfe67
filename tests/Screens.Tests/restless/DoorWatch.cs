using System.Numerics;

namespace Game.Tests;

/// <summary>Checks the screens after each action of a player, and reports errors together with the preceding actions.</summary>
internal sealed class DoorWatch(ScreensWorld game, Action<string> tell)
{
    private const int Memory = 30;
    /// <summary>The number of actions for which a scene may block the player.</summary>
    private const int Patience = 100;

    /// <summary>These screens open over another one, which stays as it is.</summary>
    private static readonly string[] Overlays =
    [
        "ShopPanel", "FuLiPanel", "MissionPanel", "EmailPanel", "WorldRankPanel", "LevelPreparePanel", "PackagePanel", "HolyUpgradePanel", "ElitePanel",
        "StrongerPanel", "PVPJueDouCardPanel", "FinalChallengeSelectRolePanel", "FinalChallengeShopPanel", "FinalChallengeRevialPanel",
    ];

    private readonly Queue<string> way = [];
    private string last = "";
    private int idle;

    public static bool IsHome => Seen.Select(static panel => panel.Name).Except(["CurrencyPanel"]).ToArray() is ["SelectRolePanel"] or ["MainPanel"];

    private static IEnumerable<UVisualPanel> Seen => UPanelManager.Instance!.GetAllShownsPanel().Where(static panel => panel.ActiveInTree)
        .Select(static panel => panel.Get<UVisualPanel>()!).OrderBy(static panel => panel.Get<Canvas>()!.order);

    public static bool IsOpen(string screen) => UPanelManager.Instance!.IsOpen(screen);

    public static string NameOf(Control control)
        => $"{control.Object.GetInParents<UVisualPanel>()?.Name}/{control.Transform.Parent?.Object.Name}/{control.Name}";

    /// <summary>All controls that a press at their centre would reach.</summary>
    public static List<Control> Reached() => World.All<Control>().FindAll(static control => control.IsUsable && IsHit(control, control.Transform.Middle()));

    public void Press(Control control)
    {
        idle = 0;
        Note(NameOf(control));
        if (control.Object.GetInParents<UVisualPanel>() is { panelType: UPanelType.普通界面 } screen
            && UPanelManager.Instance!.TopFullScreen("") is { } top && top != screen)
        {
            Tell($"{NameOf(control)} is pressed through {top.Name}");
        }
    }

    public void Look()
    {
        var now = string.Join(' ', Seen.Select(static panel => panel.Name));
        if (now != last) Note($"[{last = now}]");
        foreach (var error in game.Errors.ToArray()) Tell(error);
        string[] full = [.. Seen.Where(static panel => panel.panelType == UPanelType.普通界面).Select(static panel => panel.Name)];
        if (Array.Find(full[Math.Min(1, full.Length)..], static name => !Overlays.Contains(name)) is { } upper) Tell($"{upper} lies over {full[0]}");
        if (Array.Find(full, static name => !UPanelManager.Instance!.IsPanelShown(name)) is { } lost) Tell($"no way leads back from {lost}");
        if (++idle == Patience && Reached().Count == 0) Tell("nothing can be pressed");
    }

    public void Note(string deed)
    {
        if (way.LastOrDefault() == deed) return;
        if (way.Count == Memory) way.Dequeue();
        way.Enqueue(deed);
    }

    public void Tell(string fault)
    {
        game.Errors.Clear();
        tell($"{fault}\nafter {string.Join(" > ", way)}");
    }

    private static bool IsHit(Control control, Vector2 pixel) => pixel is { X: >= 0, Y: >= 0 } && pixel.X < Display.Width && pixel.Y < Display.Height
        && UISystem.HitFirst(pixel)?.Transform.IsBelow(control.Transform) == true;
}
