namespace Game.Battle;

/// <summary>Counted pauses: the fight goes on when the last one has ended.</summary>
public static class TimeScale
{
    private static readonly Stack<IDisposable> Pauses = new();
    private static IDisposable? normalSpeedHold;

    static TimeScale() => World.AfterReset += () =>
    {
        Pauses.Clear();
        normalSpeedHold = null;
    };

    public static int pauseNum => Pauses.Count;
    public static float normalTimeScale { get; private set; } = 1;

    public static bool GetCurIsPause() => pauseNum != 0;

    public static void SetPause(bool isPause)
    {
        if (isPause) Pauses.Push(GameSpeed.Hold(CoroutineController.Instance, SpeedReason.Pause, 0));
        else if (Pauses.TryPop(out var lastPause)) lastPause.Dispose();
    }

    public static void SetNormalTimeScale(float timeScale)
    {
        normalSpeedHold?.Dispose();
        normalTimeScale = timeScale;
        normalSpeedHold = timeScale == 1 ? null : GameSpeed.Hold(CoroutineController.Instance, SpeedReason.Effect, timeScale);
    }
}
