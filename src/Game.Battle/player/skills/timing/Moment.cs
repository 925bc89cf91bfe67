namespace Game.Battle;

/// <summary>Says when a part of an attack is there. <see cref="AttackTiming"/> makes a step of the attack of it.</summary>
public sealed class Moment : Component
{
    /// <summary>The blow with which it begins, counted from 1; 0 is the start of the attack.</summary>
    public int blow;
    /// <summary>So many steps sooner. What others must touch needs one.</summary>
    public int early;
    /// <summary>So many seconds later.</summary>
    public float after;
    /// <summary>Seconds; 0 stays until the attack is over.</summary>
    public float lasts;
    /// <summary>It hides by itself, and the attack waits for it.</summary>
    public bool endsAlone;
}
