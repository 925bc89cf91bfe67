namespace Game.Battle;

/// <summary>Pulls all targets within a hero's reach to him.</summary>
public sealed class SwallowEnemys : SwallowTarget
{
    /// <summary>Only targets in front of the hero.</summary>
    public bool forward;

    protected override bool IsOnlyAhead => forward;
}
