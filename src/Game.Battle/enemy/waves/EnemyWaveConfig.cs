namespace Game;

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

/// <summary>Monsters that come one after the other. A boss must be the first of his wave.</summary>
public sealed class EnemyWaveConfig : Component
{
    private const float OffAfter = 1;

    public readonly List<EnemyConfig> enemyConfigs = [];

    private readonly List<MovePathProp> movePaths = [];
    /// <summary>Whom it has sent; who is gone stays gone, whatever the pool does with him next.</summary>
    private readonly List<(Enemy Enemy, bool IsGone)> enemyList = [];
    private int waveIndex = -1;
    private bool isOver;

    public float creatDelayTm { get; private set; } = 1000000;

    public void Deserialize(EnemyWaveConfigData data, Transform group)
    {
        creatDelayTm = data.creatDelayTm;
        foreach (var entry in data.enemyConfig)
        {
            var made = RoadModelConfig.Part<EnemyConfig>(Transform, $"第{enemyConfigs.Count + 1}个怪物");
            made.Deserialize(entry);
            enemyConfigs.Add(made);
        }
        foreach (var prop in data.movePathProp)
        {
            // Not below the wave: props go on when it is over.
            var made = RoadModelConfig.Part<MovePathProp>(group, $"路径{movePaths.Count + 1}");
            made.Deserialize(prop);
            movePaths.Add(made);
        }
    }

    protected override void OnEnabled()
    {
        // The number in its name; from the tenth wave on only the first digit.
        if (waveIndex < 0 && Name.Length > 1) waveIndex = Name[1] - '0';
        isOver = false;
        enemyList.Clear();
    }

    protected override void Update()
    {
        if (isOver || !NoticeGone() || !CheckEnemyListDead()) return;
        isOver = true;
        UGameEventDispatcher.dispatcherEvent(this, new WaveEnemyDead(waveIndex));
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.EnemyWaves));
        Tool.RunDelayed(this, Object.Hide, OffAfter, false);
    }

    public void SpawnEnemy(int index)
    {
        if (enemyConfigs[index].SpawnEnemy() is { } enemy) enemyList.Add((enemy, false));
    }

    public void NoticeMovePaths() => movePaths.ForEach(static path => path.StartWave());

    public void ResetData()
    {
        Object.Hide();
        Object.Show();
        enemyConfigs.ForEach(static entry => entry.Object.Show());
    }

    public bool CheckEnemyListDead() => enemyList.Count > 0 && enemyList.TrueForAll(static sent => sent.IsGone);

    public Dictionary<EnemyType, int> GetEnemyCount()
    {
        var counts = new Dictionary<EnemyType, int>();
        foreach (var entry in enemyConfigs)
        {
            counts[entry.enemyType] = counts.GetValueOrDefault(entry.enemyType) + 1;
            if (DataManager.Instance.gameMode == GameMode.远征 && entry.GetIsBoss() && GameControl.Instance is { } battle) battle.BossType = entry.enemyType;
        }
        return counts;
    }

    /// <summary>Beaten, fallen out or taken away: all of it counts.</summary>
    private bool NoticeGone()
    {
        var isNew = false;
        for (var i = 0; i < enemyList.Count; i++)
        {
            if (enemyList[i] is not { IsGone: false, Enemy: var enemy } || enemy.curHp > 0 && enemy.Object.ActiveSelf) continue;
            enemyList[i] = (enemy, true);
            isNew = true;
        }
        return isNew;
    }
}
