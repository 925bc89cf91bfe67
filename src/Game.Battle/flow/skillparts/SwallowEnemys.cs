namespace Game.Battle;

/// <summary>Draws all within a hero's reach to him.</summary>
public sealed class SwallowEnemys : SwallowTarget
{
    /// <summary>Only those he looks at.</summary>
    public bool forward;

    protected override bool IsOnlyAhead => forward;
}
