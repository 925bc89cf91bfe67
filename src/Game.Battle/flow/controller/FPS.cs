using System.Globalization;

namespace Game.Battle;

/// <summary>The frame rate and the quality level over the battle, for developers: put it on any object of the scene.</summary>
public sealed class FPS : Component
{
    private const float Width = 200;
    private const float Height = 40;
    private const float TopMargin = 60;

    /// <summary>Real seconds of one measurement.</summary>
    public float updateInterval = 1;

    private double accum;
    private int frames;
    private float timeleft;
    private float fps = 15;

    protected override void OnStarted() => timeleft = updateInterval;

    protected override void Update()
    {
        Measure(Time.UnscaledStep);
        Overlay.Area(Display.Width - Width, TopMargin, Width, Height);
        Overlay.Box(string.Create(CultureInfo.InvariantCulture, $"{fps:F2} | QSetting: {(int)DeviceQualitySettings.level}"), Width, Height);
    }

    private void Measure(float step)
    {
        if (step <= 0) return;
        timeleft -= step;
        accum += 1 / step;
        frames += 1;
        if (timeleft > 0) return;
        fps = (float)(accum / frames);
        timeleft = updateInterval;
        accum = 0;
        frames = 0;
    }
}
