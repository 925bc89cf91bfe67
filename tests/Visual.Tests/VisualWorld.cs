using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using Game.Tests;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Visual.Tests;

/// <summary>An empty world in the real window. Whatever is logged as an error fails the test; its pictures go to the folder "pictures".</summary>
public sealed class VisualWorld : IHands, IDisposable
{
    // One window for all tests: the graphics card's copies of models and pictures belong to it.
    private static readonly Lazy<GameWindow> Shared = new(() => new GameWindow("Tests", 1280, 720));

    // The game's content, and the templates of these tests as its folder "Test".
    private static readonly Lazy<string> Content = new(LinkContent);

    private const int Patience = 60;

    private readonly List<string> errors = [];
    private readonly FixedClock clock = new(new DateTime(2026, 3, 14, 12, 0, 0));

    public GameWindow Window => Shared.Value;

    /// <summary>Runs steps without pictures; the clock goes along.</summary>
    public void Run(int steps = 1)
    {
        for (var i = 0; i < steps; i++)
        {
            clock.Pass(Time.FrameStep);
            Window.Step();
        }
    }

    public void Point(Vector2 pixel) => Hands.Move(Window.Place + pixel with { Y = Display.Height - pixel.Y });

    public void Press(Key key, bool isDown) => Hands.Press(key, isDown);

    /// <summary>Lets the game run in its window until something is so, however slow the machine.</summary>
    public void Until(Func<bool> condition, int stepsPerPicture = 1, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var patience = Stopwatch.StartNew(); !condition(); Window.Draw())
        {
            if (patience.Elapsed.TotalSeconds > Patience) Assert.Fail("waited in vain for " + what);
            Run(stepsPerPicture);
        }
    }

    public VisualWorld(string? data = null)
    {
        World.Reset(new WorldServices
        {
            Clock = clock,
            Dice = new ScriptedDice(0.3f, 0.8f, 0.5f),
            ContentFolder = Content.Value,
            DataFolder = data,
        });
        Log.Line += (level, text) =>
        {
            if (level == LogLevel.Error) errors.Add(text);
        };
        Window.Resize(1280, 720);
    }

    private static string LinkContent()
    {
        var folder = Directory.CreateTempSubdirectory("content").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, true);
        foreach (var part in Directory.GetFileSystemEntries(Folders.FindContent()))
        {
            var link = Path.Combine(folder, Path.GetFileName(part));
            if (File.Exists(part)) File.CreateSymbolicLink(link, part);
            else Directory.CreateSymbolicLink(link, part);
        }
        Directory.CreateSymbolicLink(Path.Combine(folder, "Test"), Path.Combine(AppContext.BaseDirectory, "Templates"));
        return folder;
    }

    /// <summary>A camera that sees the lane from the side, with the point in the middle of its view.</summary>
    public static Camera PutCamera(Vector3 to, float distance = 5.2f, float height = 0.5f)
    {
        var obj = new SceneObject("Main Camera") { Tag = "MainCamera" };
        var camera = obj.Add<Camera>();
        camera.fieldOfView = 34;
        obj.Transform.Position = new Vector3(to.X + distance, height, to.Z);
        obj.Transform.LookAt(to);
        return camera;
    }

    /// <summary>Draws the world as it stands and keeps the picture under a name.</summary>
    public WindowPicture Take(string name)
    {
        Window.DrawComplete();
        return Keep(name);
    }

    /// <summary>Keeps the picture without waiting, when all that is seen has been drawn before.</summary>
    public WindowPicture Keep(string name)
    {
        var picture = Window.Capture();
        var folder = Directory.CreateDirectory(Path.Combine(Path.GetDirectoryName(Folders.FindContent())!, "pictures"));
        picture.Save(Path.Combine(folder.FullName, name + ".png"));
        return picture;
    }

    public void Dispose()
    {
        World.Reset();
        Assert.Empty(errors);
    }
}
