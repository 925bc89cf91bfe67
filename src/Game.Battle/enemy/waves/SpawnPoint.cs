namespace Game.Battle;

/// <summary>Marks where a monster comes in.</summary>
public sealed class SpawnPoint : Component
{
    /// <summary>Of its mark, where an author sees it.</summary>
    public const float radius = 0.1f;
}
