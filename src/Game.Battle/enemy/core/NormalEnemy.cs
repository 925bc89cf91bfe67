namespace Game.Battle;

/// <summary>An ordinary monster.</summary>
public sealed class NormalEnemy : Enemy;
