namespace Engine;

/// <summary>The clocks of the game. The logic steps 30 times a second, however many frames are drawn.</summary>
public static class Time
{
    public const float FrameStep = 1f / 30;
    private const float DefaultPhysicsStep = 0.02f;

    private static float physicsStep = DefaultPhysicsStep;
    private static double now;
    private static double unscaledNow;
    private static double realNow;
    private static DateTime lastUtcNow;

    /// <summary>The wall clock behind <see cref="RealNow"/> and all dates.</summary>
    public static IClock Clock { get; set; } = new SystemClock();

    /// <summary>Seconds of game time that this frame covers; 0 while the time scale is 0.</summary>
    public static float Step { get; private set; }
    /// <summary>Seconds that this frame covers, whatever the time scale.</summary>
    public static float UnscaledStep => FrameStep;
    /// <summary>Game time since the start.</summary>
    public static float Now => (float)now;
    public static float UnscaledNow => (float)unscaledNow;
    public static int Frame { get; private set; }
    public static float Scale { get; set; } = 1;

    /// <summary>Length of one physics step in game time. 0 and less are ignored.</summary>
    public static float PhysicsStep
    {
        get => physicsStep;
        set
        {
            if (value > 0) physicsStep = value;
            else Log.Error($"a physics step of {value} is ignored");
        }
    }

    /// <summary>
    /// Wall-clock seconds since the start; they never decrease, even if the system clock is set back. A double, because a clock that is set
    /// ahead by years makes them too large for a float to tell one click from the next.
    /// </summary>
    public static double RealNow
    {
        get
        {
            var utcNow = Clock.UtcNow;
            realNow += Math.Max((utcNow - lastUtcNow).TotalSeconds, 0);
            lastUtcNow = utcNow;
            return realNow;
        }
    }

    internal static void Reset()
    {
        Step = 0;
        now = 0;
        unscaledNow = 0;
        Frame = 0;
        Scale = 1;
        physicsStep = DefaultPhysicsStep;
        realNow = 0;
        lastUtcNow = Clock.UtcNow;
    }

    internal static void Advance()
    {
        Frame++;
        Step = FrameStep * MathF.Max(Scale, 0);
        now += Step;
        unscaledNow += FrameStep;
        // Reading it adds the time since the last reading. Done every step, so that little time is lost when the system clock is set back.
        _ = RealNow;
    }
}
