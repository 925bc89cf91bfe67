namespace Game.Battle;

public sealed class EnemyWaveConfigData : IDataSerializable
{
    public float creatDelayTm = 1000000;
    public EnemyConfigData[] enemyConfig = [];
    public MovePathPropData[] movePathProp = [];

    public void Serialize(DataSerializer data)
    {
        data.Serialize("creatDelayTm", ref creatDelayTm);
        data.Serialize("enemyConfig", ref enemyConfig);
        data.Serialize("movePathProp", ref movePathProp);
    }
}

/// <summary>A wave: monsters that appear one after the other. A boss must be the first of its wave.</summary>
public sealed class EnemyWaveConfig : Component, IStorage<EnemyWaveConfigData>
{
    private const float HideDelay = 1;

    /// <summary>A note for level authors.</summary>
    public string dsc = "注意！！！！BOSS必须放在波次的第一个生成";
    public float creatDelayTm = 1000000;
    public EnemyConfig[] enemyConfigs = [];

    private MovePathProp[] movePaths = [];
    /// <summary>The monsters that this wave has sent. One that is gone stays marked, even if the pool reuses it.</summary>
    private readonly List<(Enemy Enemy, bool IsDestroyed)> enemyList = [];
    private int waveIndex = -1;
    private bool isOver;

    public void Deserialize(EnemyWaveConfigData data)
    {
        creatDelayTm = data.creatDelayTm;
        enemyConfigs = RoadModelConfig.CreateParts<EnemyConfig, EnemyConfigData>(Transform, "第{0}个怪物", data.enemyConfig);
        movePaths = RoadModelConfig.CreateParts<MovePathProp, MovePathPropData>(Transform, "路径{0}", data.movePathProp);
        if (GameControl.Instance == null || GetInParents<EnemyGroup>(true) is not { } group) return;
        // In a battle the paths continue when the wave is over.
        foreach (var path in movePaths) path.Transform.Parent = group.Transform;
    }

    public EnemyWaveConfigData Serialize() => new()
    {
        creatDelayTm = creatDelayTm,
        enemyConfig = Array.ConvertAll(enemyConfigs, static enemyConfig => enemyConfig.Serialize()),
        movePathProp = Array.ConvertAll(movePaths, static path => path.Serialize()),
    };

    public void CollectChildren()
    {
        enemyConfigs = [.. Object.GetAllInChildren<EnemyConfig>(true)];
        movePaths = [.. Object.GetAllInChildren<MovePathProp>(true)];
        foreach (var path in movePaths) path.CollectChildren();
        foreach (var entrance in Object.GetAllInChildren<MovePathLine>(true)) entrance.CollectChildren();
    }

    public EnemyConfig CreateEnemy() => RoadModelConfig.CreatePart<EnemyConfig>(Transform, "怪物");

    public MovePathProp CreatePath()
    {
        var path = RoadModelConfig.CreatePart<MovePathProp>(Transform, "路径");
        path.CreateMovePath();
        return path;
    }

    protected override void OnEnabled()
    {
        // The number in the wave's name; from the tenth wave on, only its first digit.
        if (waveIndex < 0 && Name.Length > 1) waveIndex = Name[1] - '0';
        isOver = false;
        enemyList.Clear();
        this.Listen(KillEnemyEvent.EVENT_TAG, CheckCompletion);
    }

    /// <summary>Called at each kill and regularly by the field, so that a monster is noticed as gone before the pool reuses it.</summary>
    public void CheckCompletion()
    {
        if (isOver) return;
        MarkRemoved();
        if (!CheckEnemyListDead()) return;
        isOver = true;
        UGameEventDispatcher.dispatcherEvent(this, new WaveEnemyDead(waveIndex));
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.EnemyWaves));
        Tool.RunDelayed(this, Object.Hide, HideDelay, isIgnoreTimeScale: false);
    }

    public void SpawnEnemy(int index)
    {
        if (enemyConfigs[index].SpawnEnemy() is { } enemy) enemyList.Add((enemy, IsDestroyed: false));
    }

    public void NoticeMovePaths() => Array.ForEach(movePaths, static path => path.StartWave());

    public void ResetData()
    {
        Object.Hide();
        Object.Show();
        Array.ForEach(enemyConfigs, static enemyConfig => enemyConfig.Object.Show());
    }

    public bool CheckEnemyListDead() => enemyList.Count > 0 && enemyList.TrueForAll(static spawned => spawned.IsDestroyed);

    /// <summary>Counts the monsters of each kind. In an expedition, this also tells the battle which boss it will have.</summary>
    public Dictionary<EnemyType, int> GetEnemyCount()
    {
        var counts = new Dictionary<EnemyType, int>();
        foreach (var enemyConfig in enemyConfigs)
        {
            counts[enemyConfig.enemyType] = counts.GetValueOrDefault(enemyConfig.enemyType) + 1;
            var isExpedition = DataManager.Instance.gameMode == GameMode.远征;
            if (isExpedition && enemyConfig.GetIsBoss() && GameControl.Instance is { } battle) battle.BossType = enemyConfig.enemyType;
        }
        return counts;
    }

    /// <summary>Marks monsters that were beaten, fell off the stage or were removed.</summary>
    private void MarkRemoved()
    {
        for (var i = 0; i < enemyList.Count; i++)
        {
            var (enemy, isDestroyed) = enemyList[i];
            if (!isDestroyed && (enemy.curHp <= 0 || !enemy.Object.ActiveSelf)) enemyList[i] = (enemy, IsDestroyed: true);
        }
    }
}
