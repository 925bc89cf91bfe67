namespace Game.Data;

/// <summary>Why the game is slowed down or paused. Later reasons take precedence over earlier ones.</summary>
public enum SpeedReason
{
    /// <summary>A skill or an event of the scene.</summary>
    Effect,
    /// <summary>A grab that the hero can escape from, or the close-up of a victory.</summary>
    SlowMotion,
    /// <summary>A screen that pauses the fight.</summary>
    Pause,
}

/// <summary>
/// The only place that sets the game's speed. Callers hold a speed for a while. When they release it, the speed of the next reason applies, so
/// nobody has to restore a previous value.
/// </summary>
public static class GameSpeed
{
    private const float PhysicsStep = 0.02f;

    private sealed class SpeedRequest(SpeedReason reason, float scale) : IDisposable
    {
        public readonly SpeedReason Reason = reason;
        public float Scale = scale;

        public void Dispose()
        {
            if (Requests.Remove(this)) Apply();
        }
    }

    private static readonly List<SpeedRequest> Requests = [];

    static GameSpeed() => World.AfterReset += Requests.Clear;

    /// <summary>Holds a speed until the result is disposed or <paramref name="host"/> is hidden.</summary>
    public static IDisposable Hold(Component host, SpeedReason reason, float scale)
    {
        var request = new SpeedRequest(reason, scale);
        Requests.Add(request);
        host.RunOnNextDisable(request.Dispose);
        Apply();
        return request;
    }

    /// <summary>Changes a speed that is still held.</summary>
    public static void Change(IDisposable? heldSpeed, float scale)
    {
        if (heldSpeed is not SpeedRequest request) return;
        request.Scale = scale;
        Apply();
    }

    /// <summary>Releases all held speeds: in a new scene their reasons don't apply any more.</summary>
    public static void ReleaseAll()
    {
        Requests.Clear();
        Apply();
    }

    private static void Apply()
    {
        SpeedRequest? strongest = null;
        foreach (var request in Requests)
        {
            if (strongest == null || request.Reason >= strongest.Reason) strongest = request;
        }
        Time.Scale = strongest?.Scale ?? 1;
        if (Time.Scale > 0) Time.PhysicsStep = Time.Scale * PhysicsStep;
    }
}
