namespace Game.Battle;

/// <summary>Marks the place where a monster appears.</summary>
public sealed class SpawnPoint : Component
{
    /// <summary>Radius of the mark that authors see.</summary>
    public const float radius = 0.1f;
}
