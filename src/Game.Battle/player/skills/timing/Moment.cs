namespace Game.Battle;

/// <summary>Defines when a part of an attack is shown. <see cref="AttackTiming"/> makes a step of the attack from it.</summary>
public sealed class Moment : Component
{
    /// <summary>The hit with which the part begins, counted from 1; 0 is the start of the attack.</summary>
    public int blow;
    /// <summary>Number of steps by which the part begins earlier. One that works by contact needs 1.</summary>
    public int early;
    /// <summary>Seconds by which the part begins later.</summary>
    public float after;
    /// <summary>Duration in seconds; 0 lasts until the attack is over.</summary>
    public float lasts;
    /// <summary>The part hides itself, and the attack waits for it.</summary>
    public bool hidesItself;
}
