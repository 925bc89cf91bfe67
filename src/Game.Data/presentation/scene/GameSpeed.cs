namespace Game.Data;

/// <summary>Why the game runs slowly or stands. A later reason outweighs the earlier ones.</summary>
public enum SpeedReason
{
    /// <summary>A skill or an event of the scene.</summary>
    Effect,
    /// <summary>A grab that can be escaped, the close view of a victory.</summary>
    SlowMotion,
    /// <summary>A screen that stops the fight.</summary>
    Pause,
}

/// <summary>
/// The one owner of the game's speed. Whoever wants another one holds it for a while; when he lets go, the next reason counts, so nobody
/// has to know what it was before.
/// </summary>
public static class GameSpeed
{
    private const float PhysicsStep = 0.02f;

    private sealed class Wish(SpeedReason reason, float scale) : IDisposable
    {
        public readonly SpeedReason Reason = reason;
        public float Scale = scale;

        public void Dispose()
        {
            if (Wishes.Remove(this)) Apply();
        }
    }

    private static readonly List<Wish> Wishes = [];

    static GameSpeed() => World.Emptied += Wishes.Clear;

    /// <summary>Until it is disposed, or its host is hidden.</summary>
    public static IDisposable Hold(Component host, SpeedReason reason, float scale)
    {
        var wish = new Wish(reason, scale);
        Wishes.Add(wish);
        host.UntilHidden(wish.Dispose);
        Apply();
        return wish;
    }

    /// <summary>Changes the speed of a wish that still holds.</summary>
    public static void Change(IDisposable? held, float scale)
    {
        if (held is not Wish wish) return;
        wish.Scale = scale;
        Apply();
    }

    /// <summary>Full speed again, whoever holds another one: with a new scene his reason has gone.</summary>
    public static void Free()
    {
        Wishes.Clear();
        Apply();
    }

    private static void Apply()
    {
        Wish? strongest = null;
        foreach (var wish in Wishes)
        {
            if (strongest == null || wish.Reason >= strongest.Reason) strongest = wish;
        }
        Time.Scale = strongest?.Scale ?? 1;
        if (Time.Scale > 0) Time.PhysicsStep = Time.Scale * PhysicsStep;
    }
}
