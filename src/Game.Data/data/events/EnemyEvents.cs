namespace Game.Data;

/// <summary>An enemy died or left the field.</summary>
public sealed class KillEnemyEvent(EnemyType enemyType) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "KillEnemy";

    public EnemyType enemyType = enemyType;
}

/// <summary>The last enemy of a wave died.</summary>
public sealed class WaveEnemyDead(int waveIndex) : UGameEvent(WaveEnemyDeadTag)
{
    public const string WaveEnemyDeadTag = "WaveEnemyDead";

    public int waveIndex = waveIndex;
}

/// <summary>A waiting group of enemies wakes.</summary>
public sealed class SceneEnemyAwake(int groupIndex) : UGameEvent(SceneEnemyAwakeTag)
{
    public const string SceneEnemyAwakeTag = "SceneEnemyAwake";

    public int groupIndex = groupIndex;
}

/// <summary>An expedition spawns its enemies.</summary>
public sealed class ExpeditionEnemyEvent(EnemyType bossType, int enemyCount) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "ExpeditionEnemyEvent";

    public EnemyType bossType = bossType;
    public int enemyCount = enemyCount;
}

/// <summary>A drop on the field changed its state.</summary>
public sealed class DropItemRegisterEvent(DropState state) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "DropItemRegisterEvent";

    public DropState dropState = state;
}
