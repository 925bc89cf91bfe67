using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// The window of the game: steps the world 30 times a second, draws it as often as the display shows pictures, and brings mouse, keys and sound.
/// </summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>After a picture that took long so many steps are caught up; the rest is dropped.</summary>
    private const int MostSteps = 3;
    /// <summary>So many are caught up while all pictures take long, so that the game keeps its time. More could never be caught up on a slow machine.</summary>
    private const int MostOfSlow = 15;

    private readonly Painter painter;
    private readonly WindowInput input = new();
    private readonly PicturePace pace = new();
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private double due;
    private bool isFull;

    public GameWindow(string title, int width = 1280, int height = 720, bool isHidden = false)
    {
        if (!DesktopDisplay.IsThere) throw new InvalidOperationException("there is no desktop to open a window on");
        SystemMemory.GiveBackLargeBlocks();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // Put away, the window would stand still before the fight in it learns that it has to pause.
        const ConfigFlags Usual = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        Raylib.SetConfigFlags(Usual | (isHidden ? ConfigFlags.HiddenWindow : 0));
        GraphicsDriver.Watch(title);
        Raylib.InitWindow(width, height, title);
        GraphicsDriver.Trust();
        Raylib.SetExitKey(KeyboardKey.Null);
        if (!isHidden) Fit(width, height);
        Display.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (Device.Current.GetType() == typeof(Device)) Device.Current = new DesktopDevice();
        Clipboard.Shared = (Raylib.GetClipboardText_, Raylib.SetClipboardText);
        painter = new Painter();
    }

    /// <summary>Its upper left corner on the desktop.</summary>
    public Vector2 Place => Raylib.GetWindowPosition();

    /// <summary>Runs until the player closes the window or the game quits.</summary>
    public void Run()
    {
        using var sound = new DeviceSound();
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var left = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
        Func<double> seconds = () => clock.Elapsed.TotalSeconds;
        due = seconds();
        var (before, took) = (due, 0.0);
        DrawWorld.Blends = true;
        while (!World.QuitAsked)
        {
            input.Poll();
            if (Raylib.WindowShouldClose()) break;
            Follow();
            var now = seconds();
            var most = Math.Clamp((int)(took * 2 / Time.FrameStep), MostSteps, MostOfSlow);
            (before, took) = (now, now - before);
            if (now - due > Time.FrameStep * most) due = now - Time.FrameStep * (most - 1);
            var isStep = due <= now;
            while (due <= now && !World.QuitAsked)
            {
                World.Step();
                due += Time.FrameStep;
            }
            if (isStep) sound.Step();
            DrawWorld.Share = Math.Clamp(1 - (float)((due - now) / Time.FrameStep), 0, 1);
            if (!Raylib.IsWindowMinimized()) Draw();
            pace.Next(seconds);
        }
        World.RunQuit();
    }

    /// <summary>One step and its picture, at once: for tests and for pictures taken from the command line.</summary>
    public void StepAndDraw(int steps = 1)
    {
        Step(steps);
        Follow();
        Draw();
    }

    /// <summary>Steps the world without drawing it.</summary>
    public void Step(int steps = 1)
    {
        for (var i = 0; i < steps; i++)
        {
            input.Poll();
            World.Step();
        }
    }

    public void Draw()
    {
        try
        {
            painter.Draw();
        }
        catch (Exception error)
        {
            // Without a picture the game still saves and can be left.
            Log.Error($"the picture broke off: {error}");
        }
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        Display.TellDrawn();
    }

    /// <summary>Waits until the window has the wanted size: for tests.</summary>
    public void Resize(int width, int height)
    {
        Display.Wanted = (width, height);
        Follow();
        // The desktop answers when it likes.
        for (var tries = 0; tries < 100 && (Display.Width, Display.Height) != (width, height); tries++)
        {
            input.Poll();
            Follow();
            Thread.Sleep(1);
        }
        // The driver follows with the next picture.
        Draw();
    }

    /// <summary>Draws until all pictures that are seen have been read.</summary>
    public void DrawComplete()
    {
        Draw();
        while (!painter.Pictures.AllThere)
        {
            Thread.Sleep(2);
            Draw();
        }
        Draw();
    }

    /// <summary>Draws the world once more and keeps the picture.</summary>
    public unsafe WindowPicture Capture()
    {
        painter.EndDissolve();
        painter.Draw();
        var read = Rlgl.ReadScreenPixels(Display.Width, Display.Height);
        var pixels = new Span<byte>(read, Display.Width * Display.Height * 4).ToArray();
        Raylib.MemFree(read);
        return new WindowPicture(pixels, Display.Width, Display.Height);
    }

    public void Dispose()
    {
        Clipboard.Shared = null;
        Raylib.CloseWindow();
    }

    /// <summary>Who logs off or stops the game in its terminal leaves it as if he closed the window. Asked again, it ends at once.</summary>
    private static void Close(PosixSignalContext context)
    {
        context.Cancel = !World.QuitAsked;
        World.Quit();
    }

    /// <summary>
    /// On a fine display so many pixels are a small window: there it grows around its middle to two thirds of the screen. On a small one it
    /// shrinks where Windows would cut off what sticks out with the frame, and tell nobody.
    /// </summary>
    private static void Fit(int width, int height)
    {
        var monitor = Raylib.GetCurrentMonitor();
        var room = Math.Min((float)Raylib.GetMonitorWidth(monitor) / width, (float)Raylib.GetMonitorHeight(monitor) / height);
        var growth = OperatingSystem.IsWindows() && room < 1.1f ? room * 0.85f : Math.Max(room * 2 / 3, 1);
        if (growth == 1) return;
        var more = new Vector2(width, height) * (growth - 1);
        var place = Raylib.GetWindowPosition() - more / 2;
        Raylib.SetWindowSize(width + (int)more.X, height + (int)more.Y);
        Raylib.SetWindowPosition((int)place.X, (int)place.Y);
    }

    /// <summary>Keeps the window and what the game knows of it alike.</summary>
    public void Follow()
    {
        if (Display.FullScreen != isFull)
        {
            isFull = Display.FullScreen;
            Raylib.ToggleBorderlessWindowed();
            // It would lie over whatever the player changes to.
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        }
        if (Display.Wanted is { } size)
        {
            Display.Wanted = null;
            if (!isFull) Raylib.SetWindowSize(size.Width, size.Height);
        }
        Display.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        InputMethod.Follow();
        ScreenSleep.Follow();
    }
}
