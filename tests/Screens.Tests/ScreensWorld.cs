using System.Numerics;

namespace Game.Tests;

/// <summary>The game from its start scene, without a window, with a player on the first day.</summary>
public sealed class ScreensWorld : IHands, IDisposable
{
    private readonly TestWorld world;

    public DataManager Profile => DataManager.Instance;
    public UPanelManager Screens => UPanelManager.Instance!;
    public List<string> Errors => world.Errors;
    /// <summary>The texts of the visible notices.</summary>
    public string[] Tips => [.. World.All<TipsPanel>().Select(tip => tip.info.text)];

    /// <summary>Runs to the title screen by default: before that, loading the menu's stage would remove objects that a test creates.</summary>
    public ScreensWorld(bool toTitle = true, string? contentFolder = null, string? dataFolder = null, DateTime? now = null)
    {
        world = new TestWorld(contentFolder ?? Folders.FindContent(), dataFolder, dice: 0.1f);
        if (now is { } start) world.Clock.Now = start;
        foreach (var assemblyName in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"])
        {
            ComponentType.Register(System.Reflection.Assembly.Load(assemblyName));
        }
        ULanguageManager.SetLanguage("zh_Hans");
        // Skips the consent question, which appears only once.
        UPlayerUtils.Save("HasShowUserPolicy", 1);
        var loading = Scenes.Load("Start");
        RunUntil(() => loading.IsDone);
        // The stamina of a new profile is filled during the first second.
        if (toTitle) RunUntil(() => Time.Now > 1 && IsOpen("MainPanel") && !IsOpen("LoadingPanel"));
    }

    public void Run(int steps = 1) => world.Run(steps);
    public void MoveMouse(Vector2 pixel) => Input.FeedMouse(pixel);
    public void SetKey(Key key, bool isDown) => Input.FeedKey(key, isDown);
    public void RunUntil(Func<bool> condition) => world.RunUntil(condition);
    public bool IsOpen(string screen) => Screens.IsOpen(screen);

    /// <summary>Gives the player a name, without which there are no fights against others.</summary>
    public void ChooseName()
    {
        USDKUtils.UUser.UpdateNickName("Dawn", "", static (_, _) => { });
        RunUntil(static () => USDKUtils.UUser.IsNicknameMofifed);
        Profile.PVPName = "Dawn";
        Profile.PVPRename = 1;
    }

    public void Dispose() => world.Dispose();
}
