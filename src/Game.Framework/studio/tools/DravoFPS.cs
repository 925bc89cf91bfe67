namespace Game.Framework;

/// <summary>The frame rate, in the upper left corner. Quick clicks on it toggle the buttons for the time scale.</summary>
public sealed class DravoFPS : Component
{
    private const float MeasuredSeconds = 0.5f;
    private const float MaxClickInterval = 0.5f;
    private const int ClicksToToggle = 3;

    private static readonly float[] speedArr = [0.2f, 0.5f, 1, 2, 3];

    [DravoInspectorLabel("字体颜色")] public Color fontColor = new(1, 0, 0);

    private float fpsNum;
    private int lastFrameCount;
    private float time;
    /// <summary>The number of quick clicks so far.</summary>
    private int touchNum;
    /// <summary>When the last click was.</summary>
    private double speedTime;
    /// <summary>Whether the buttons for the time scale are visible.</summary>
    private bool speedBln;

    private static float LabelWidth => Display.Width * (Display.IsLandscape ? 0.18f : 0.21f);
    private static float LabelHeight => LabelWidth * 0.25f;
    /// <summary>The distance from the window's left and upper edge.</summary>
    private static float LabelMargin => LabelHeight * 0.25f;

    private float BackgroundHeight => speedBln ? 3 * LabelHeight : LabelHeight;

    /// <summary>The lower edge, from the top of the window.</summary>
    public float Bottom => LabelMargin + BackgroundHeight;

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        lastFrameCount = Display.FrameCount;
    }

    protected override void Update()
    {
        UpdateSpeed();
        UpdateTouch();
        Overlay.TextSize = MathF.Round(LabelWidth * 12 / 50);
        Overlay.TextColor = fontColor;
        GUIFPS();
        if (speedBln) GUISpeed();
    }

    private void UpdateSpeed()
    {
        time += Time.Step;
        if (time < MeasuredSeconds) return;
        fpsNum = (Display.FrameCount - lastFrameCount) / MeasuredSeconds;
        lastFrameCount = Display.FrameCount;
        time -= MeasuredSeconds;
    }

    /// <summary>Detects quick clicks; the first click after a pause only starts the timing.</summary>
    private void UpdateTouch()
    {
        if (!Input.Pressed(Key.MouseLeft)) return;
        var isQuick = Time.RealNow - speedTime <= MaxClickInterval;
        speedTime = Time.RealNow;
        if (!isQuick) return;
        var distanceFromTop = Display.Height - Input.MousePosition.Y;
        var isOnLabel = Input.MousePosition.X < 2 * (LabelMargin + LabelWidth) && distanceFromTop < 2 * (LabelMargin + LabelHeight);
        touchNum = isOnLabel ? touchNum + 1 : 0;
        if (touchNum < ClicksToToggle) return;
        touchNum = 0;
        speedBln = !speedBln;
    }

    private void GUIFPS()
    {
        Overlay.Area(LabelMargin, LabelMargin, Display.Width, Display.Height);
        var previousBackground = Overlay.BackgroundColor;
        Overlay.BackgroundColor = Color.Black;
        Overlay.Box("FPS:" + Texts.Of((int)MathF.Round(fpsNum)) + GetSpeedLab(), LabelWidth, BackgroundHeight);
        Overlay.BackgroundColor = previousBackground;
    }

    private string GetSpeedLab() => speedBln ? "\nTS:" + Texts.Of(Time.Scale) : "";

    private void GUISpeed()
    {
        var width = Display.Width / (speedArr.Length + 3);
        var height = Display.Height / (Display.IsLandscape ? 10 : 20);
        for (var i = 0; i < speedArr.Length; i++)
        {
            Overlay.Area(width * (2 + 1.1f * i), height / 3, Display.Width, Display.Height);
            if (Overlay.Button(Texts.Of(speedArr[i]), width, height)) Time.Scale = speedArr[i];
        }
    }
}
