namespace Game.Battle;

/// <summary>A monster without special behaviour.</summary>
public sealed class NormalEnemy : Enemy;
