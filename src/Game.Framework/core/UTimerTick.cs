namespace Game.Framework;

/// <summary>Called on every tick, and once more when the time is over.</summary>
public delegate void OnTimeTick(int loopTimes, bool isEnd);

/// <summary>A countdown in game time with regular ticks.</summary>
public sealed class UTimerTick : Component
{
    public event OnTimeTick? mCallback;

    /// <summary>The duration of the countdown.</summary>
    private float time;
    /// <summary>The time between two ticks.</summary>
    private float tickTime;
    private bool isLoop;
    private bool canUpdate;
    /// <summary>The remaining time to the next tick.</summary>
    private float curTickTime;
    /// <summary>The time since the start, or since the last restart of a loop.</summary>
    private float curTime;
    /// <summary>The number of ticks so far.</summary>
    private int loopTimes;
    /// <summary>The remaining time of a pause.</summary>
    private float pauseTime;

    /// <summary>Creates a timer on its own object.</summary>
    public static UTimerTick Get(string name) => new SceneObject(name).Add<UTimerTick>();

    /// <summary>Starts the countdown, in seconds; a loop restarts instead of ending. Time that has already been counted is kept.</summary>
    public void Begin(float time, float tickTime, bool isLoop, OnTimeTick? callback)
    {
        this.time = time;
        this.tickTime = tickTime;
        this.isLoop = isLoop;
        mCallback = callback;
        curTickTime = tickTime;
        canUpdate = true;
    }

    /// <summary>Pauses for this many seconds; for 0 or less, until <see cref="Resume"/>.</summary>
    public void Pause(float time)
    {
        pauseTime = time;
        if (time <= 0) canUpdate = false;
    }

    public void Resume()
    {
        pauseTime = 0;
        canUpdate = true;
    }

    public void Exit()
    {
        canUpdate = false;
        Object.Destroy();
    }

    protected override void Update()
    {
        if (pauseTime > 0)
        {
            pauseTime -= Time.Step;
            return;
        }
        if (!canUpdate) return;

        curTime += Time.Step;
        if (curTime >= time)
        {
            if (!isLoop)
            {
                mCallback?.Invoke(loopTimes, isEnd: true);
                Exit();
                return;
            }
            curTime = 0;
        }

        if (curTickTime > 0)
        {
            curTickTime -= Time.Step;
            return;
        }
        // If the callback throws an exception, the timer stays stopped.
        canUpdate = false;
        loopTimes++;
        mCallback?.Invoke(loopTimes, isEnd: false);
        curTickTime = tickTime;
        canUpdate = true;
    }
}
