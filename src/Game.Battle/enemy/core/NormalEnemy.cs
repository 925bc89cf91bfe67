namespace Game;

/// <summary>An ordinary monster.</summary>
public sealed class NormalEnemy : Enemy;
