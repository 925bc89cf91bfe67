using System.Numerics;

namespace Game.Tests;

/// <summary>The game as it starts, without a window: the start scene with its screens, and a player on his first day.</summary>
public sealed class ScreensWorld : IHands, IDisposable
{
    private readonly TestWorld world;

    public DataManager Profile => DataManager.Instance;
    public UPanelManager Screens => UPanelManager.Instance!;
    public List<string> Errors => world.Errors;
    /// <summary>The words of the notices that float now.</summary>
    public string[] Tips => [.. World.All<TipsPanel>().Select(tip => tip.info.text)];

    /// <summary>Runs to the title screen unless told otherwise: before it, the stage that still loads would sweep away what a test builds.</summary>
    public ScreensWorld(bool toTitle = true, string? content = null, string? data = null)
    {
        world = new TestWorld(content ?? Folders.FindContent(), data, dice: 0.1f);
        foreach (var part in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"])
        {
            ComponentType.Register(System.Reflection.Assembly.Load(part));
        }
        ULanguageManager.SetLanguage("zh_Hans");
        // Whoever has seen the consent once isn't asked again.
        UPlayerUtils.Save("HasShowUserPolicy", 1);
        var loading = Scenes.Load("Start");
        RunUntil(() => loading.IsDone);
        // In the first second of a new profile the stamina is filled up.
        if (toTitle) RunUntil(() => Time.Now > 1 && IsOpen("MainPanel") && !IsOpen("LoadingPanel"));
    }

    public void Run(int steps = 1) => world.Run(steps);
    public void Point(Vector2 pixel) => Input.FeedMouse(pixel);
    public void Press(Key key, bool isDown) => Input.FeedKey(key, isDown);
    public void RunUntil(Func<bool> condition) => world.RunUntil(condition);
    public bool IsOpen(string screen) => Screens.IsOpen(screen);

    public void Dispose() => world.Dispose();
}
