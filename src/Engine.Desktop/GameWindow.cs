using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// The game's window: steps the world 30 times a second, draws it at the display's refresh rate, and handles mouse, keyboard and sound.
/// </summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>The most steps to catch up on after a single slow frame; the rest is dropped.</summary>
    private const int MaxCatchUpSteps = 3;
    /// <summary>The limit while all frames are slow, so that the game keeps real time. Beyond this, a slow machine could never catch up.</summary>
    private const int MaxCatchUpStepsWhenSlow = 15;

    private readonly Painter painter;
    private readonly WindowInput input = new();
    private readonly FramePacer framePacer = new();
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private double nextStepTime;
    private bool isFullScreen;

    public GameWindow(string title, int width = 1280, int height = 720, bool isHidden = false)
    {
        if (!DesktopDisplay.IsAvailable) throw new InvalidOperationException("there is no desktop to open a window on");
        SystemMemory.GiveBackLargeBlocks();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // Without AlwaysRunWindow, a minimised window would stop the game before the battle learns that it has to pause.
        const ConfigFlags defaultFlags = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        Raylib.SetConfigFlags(defaultFlags | (isHidden ? ConfigFlags.HiddenWindow : 0));
        GraphicsDriver.Watch(title);
        Raylib.InitWindow(width, height, title);
        GraphicsDriver.StopWatching();
        Raylib.SetExitKey(KeyboardKey.Null);
        if (!isHidden) FitToMonitor(width, height);
        Display.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (Device.Current.GetType() == typeof(Device)) Device.Current = new DesktopDevice();
        Clipboard.SystemAccess = (Raylib.GetClipboardText_, Raylib.SetClipboardText);
        painter = new Painter();
    }

    /// <summary>The window's upper left corner on the desktop.</summary>
    public Vector2 Position => Raylib.GetWindowPosition();

    /// <summary>Runs until the player closes the window or the game quits.</summary>
    public void Run()
    {
        using var sound = new DeviceSound();
        using var terminateSignal = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interruptSignal = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var hangupSignal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
        Func<double> getSeconds = () => clock.Elapsed.TotalSeconds;
        nextStepTime = getSeconds();
        var previousTime = nextStepTime;
        var frameSeconds = 0.0;
        DrawWorld.Interpolates = true;
        while (!World.QuitRequested)
        {
            input.Poll();
            if (Raylib.WindowShouldClose()) break;
            SyncWithDisplay();
            var now = getSeconds();
            // The limit follows the length of the frame before, so that a single slow frame doesn't raise it.
            var maxSteps = Math.Clamp((int)(frameSeconds * 2 / Time.FrameStep), MaxCatchUpSteps, MaxCatchUpStepsWhenSlow);
            frameSeconds = now - previousTime;
            previousTime = now;
            if (now - nextStepTime > Time.FrameStep * maxSteps) nextStepTime = now - Time.FrameStep * (maxSteps - 1);
            var isStepDue = nextStepTime <= now;
            while (nextStepTime <= now && !World.QuitRequested)
            {
                World.Step();
                nextStepTime += Time.FrameStep;
            }
            if (isStepDue) sound.Step();
            DrawWorld.StepProgress = Math.Clamp(1 - (float)((nextStepTime - now) / Time.FrameStep), 0, 1);
            if (!Raylib.IsWindowMinimized()) Draw();
            framePacer.WaitForNextFrame(getSeconds);
        }
        World.RunQuit();
    }

    /// <summary>Steps the world and draws it immediately: for tests and for screenshots taken from the command line.</summary>
    public void StepAndDraw(int steps = 1)
    {
        Step(steps);
        SyncWithDisplay();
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
            // Even if drawing fails, the player can still save and quit.
            Log.Error($"drawing the frame failed: {error}");
        }
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        Display.CountFrame();
    }

    /// <summary>Resizes the window and waits until it has the new size: for tests.</summary>
    public void Resize(int width, int height)
    {
        Display.RequestedSize = (width, height);
        SyncWithDisplay();
        // The desktop resizes the window asynchronously.
        for (var tries = 0; tries < 100 && (Display.Width, Display.Height) != (width, height); tries++)
        {
            input.Poll();
            SyncWithDisplay();
            Thread.Sleep(1);
        }
        // The driver applies the new size with the next frame.
        Draw();
    }

    /// <summary>Draws until all visible pictures are loaded.</summary>
    public void DrawComplete()
    {
        Draw();
        while (!painter.Textures.AllLoaded)
        {
            Thread.Sleep(2);
            Draw();
        }
        Draw();
    }

    /// <summary>Draws the world once more and returns a screenshot.</summary>
    public unsafe Screenshot Capture()
    {
        painter.EndDissolve();
        painter.Draw();
        var screenPixels = Rlgl.ReadScreenPixels(Display.Width, Display.Height);
        var pixels = new Span<byte>(screenPixels, Display.Width * Display.Height * 4).ToArray();
        Raylib.MemFree(screenPixels);
        return new Screenshot(pixels, Display.Width, Display.Height);
    }

    public void Dispose()
    {
        Clipboard.SystemAccess = null;
        Raylib.CloseWindow();
    }

    /// <summary>
    /// Quits the game on a logout or a signal from the terminal, as if the player had closed the window. A second signal ends the process at
    /// once.
    /// </summary>
    private static void Close(PosixSignalContext context)
    {
        context.Cancel = !World.QuitRequested;
        World.Quit();
    }

    /// <summary>
    /// Adapts the window to the display. On a large one it grows to two thirds of the screen, around its center. On Windows it shrinks on a
    /// small one, where the system would cut off the window without reporting its real size.
    /// </summary>
    private static void FitToMonitor(int width, int height)
    {
        var monitor = Raylib.GetCurrentMonitor();
        var monitorRatio = Math.Min((float)Raylib.GetMonitorWidth(monitor) / width, (float)Raylib.GetMonitorHeight(monitor) / height);
        var isTooLarge = OperatingSystem.IsWindows() && monitorRatio < 1.1f;
        var scale = isTooLarge ? monitorRatio * 0.85f : Math.Max(monitorRatio * 2 / 3, 1);
        if (scale == 1) return;
        var addedSize = new Vector2(width, height) * (scale - 1);
        var position = Raylib.GetWindowPosition() - addedSize / 2;
        Raylib.SetWindowSize(width + (int)addedSize.X, height + (int)addedSize.Y);
        Raylib.SetWindowPosition((int)position.X, (int)position.Y);
    }

    /// <summary>Synchronises the window with <see cref="Display"/>.</summary>
    public void SyncWithDisplay()
    {
        if (Display.FullScreen != isFullScreen)
        {
            isFullScreen = Display.FullScreen;
            Raylib.ToggleBorderlessWindowed();
            // Otherwise the window would cover any program that the player switches to.
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        }
        if (Display.RequestedSize is { } size)
        {
            Display.RequestedSize = null;
            if (!isFullScreen) Raylib.SetWindowSize(size.Width, size.Height);
        }
        Display.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        InputMethod.Update();
        ScreenSleep.Update();
    }
}
