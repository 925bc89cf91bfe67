using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using Game.Tests;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Visual.Tests;

/// <summary>An empty world in the real window. Logged errors fail the test; pictures are saved to the folder "pictures".</summary>
public sealed class VisualWorld : IHands, IDisposable
{
    // All tests share one window, because the GPU copies of models and pictures belong to it.
    private static readonly Lazy<GameWindow> SharedWindow = new(() => new GameWindow("Tests", 1280, 720));

    // The game's content, with the templates of these tests in its folder "Test".
    private static readonly Lazy<string> ContentFolder = new(LinkContent);

    private const int MaxWaitingSeconds = 60;

    private readonly List<string> errors = [];
    private readonly FixedClock clock = new(new DateTime(2026, 3, 14, 12, 0, 0));

    public GameWindow Window => SharedWindow.Value;

    /// <summary>Runs steps without drawing, and advances the clock.</summary>
    public void Run(int steps = 1)
    {
        for (var i = 0; i < steps; i++)
        {
            clock.Advance(Time.FrameStep);
            Window.Step();
        }
    }

    public void MoveMouse(Vector2 pixel) => Hands.MoveMouse(Window.Position + pixel with { Y = Display.Height - pixel.Y });

    public void SetKey(Key key, bool isDown) => Hands.SetKey(key, isDown);

    /// <summary>Runs the game in its window until a condition holds, however slow the machine is.</summary>
    public void RunUntil(Func<bool> condition, int stepsPerPicture = 1, [CallerArgumentExpression(nameof(condition))] string description = "")
    {
        var stopwatch = Stopwatch.StartNew();
        while (!condition())
        {
            if (stopwatch.Elapsed.TotalSeconds > MaxWaitingSeconds) Assert.Fail("waited in vain for " + description);
            Run(stepsPerPicture);
            Window.Draw();
        }
    }

    public VisualWorld(string? dataFolder = null)
    {
        World.Reset(new WorldServices
        {
            Clock = clock,
            Dice = new ScriptedDice(0.3f, 0.8f, 0.5f),
            ContentFolder = ContentFolder.Value,
            DataFolder = dataFolder,
        });
        Log.LineWritten += (level, text) =>
        {
            if (level == LogLevel.Error) errors.Add(text);
        };
        Window.Resize(1280, 720);
    }

    private static string LinkContent()
    {
        var folder = Directory.CreateTempSubdirectory("content").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, true);
        foreach (var entry in Directory.GetFileSystemEntries(Folders.FindContent()))
        {
            var link = Path.Combine(folder, Path.GetFileName(entry));
            if (File.Exists(entry)) File.CreateSymbolicLink(link, entry);
            else Directory.CreateSymbolicLink(link, entry);
        }
        Directory.CreateSymbolicLink(Path.Combine(folder, "Test"), Path.Combine(AppContext.BaseDirectory, "Templates"));
        return folder;
    }

    /// <summary>A camera that sees the lane from the side, centred on the given point.</summary>
    public static Camera AddCamera(Vector3 target, float distance = 5.2f, float height = 0.5f)
    {
        var obj = new SceneObject("Main Camera") { Tag = "MainCamera" };
        var camera = obj.Add<Camera>();
        camera.fieldOfView = 34;
        obj.Transform.Position = new Vector3(target.X + distance, height, target.Z);
        obj.Transform.LookAt(target);
        return camera;
    }

    /// <summary>Draws the world, waits for all pictures, and saves the result under a name.</summary>
    public Screenshot Take(string name)
    {
        Window.DrawComplete();
        return Capture(name);
    }

    /// <summary>Saves the picture without waiting, for use when everything visible has already been drawn.</summary>
    public Screenshot Capture(string name)
    {
        var picture = Window.Capture();
        var folder = Directory.CreateDirectory(Path.Combine(Path.GetDirectoryName(Folders.FindContent())!, "pictures"));
        picture.Save(Path.Combine(folder.FullName, name + ".png"));
        return picture;
    }

    public void Dispose()
    {
        World.Reset();
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }
}
