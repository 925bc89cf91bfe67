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

/// <summary>Monsters that come one after the other. A boss must be the first of his wave.</summary>
public sealed class EnemyWaveConfig : Component, IStorage<EnemyWaveConfigData>
{
    private const float OffAfter = 1;

    /// <summary>A note among level authors.</summary>
    public string dsc = "注意！！！！BOSS必须放在波次的第一个生成";
    public float creatDelayTm = 1000000;
    public EnemyConfig[] enemyConfigs = [];

    private MovePathProp[] movePaths = [];
    /// <summary>Whom it has sent; who is gone stays gone, whatever the pool does with him next.</summary>
    private readonly List<(Enemy Enemy, bool IsGone)> enemyList = [];
    private int waveIndex = -1;
    private bool isOver;

    public void Deserialize(EnemyWaveConfigData data)
    {
        creatDelayTm = data.creatDelayTm;
        enemyConfigs = RoadModelConfig.Parts<EnemyConfig, EnemyConfigData>(Transform, "第{0}个怪物", data.enemyConfig);
        movePaths = RoadModelConfig.Parts<MovePathProp, MovePathPropData>(Transform, "路径{0}", data.movePathProp);
        if (GameControl.Instance == null || GetInParents<EnemyGroup>(true) is not { } group) return;
        // In a battle they go on when the wave is over.
        foreach (var path in movePaths) path.Transform.Parent = group.Transform;
    }

    public EnemyWaveConfigData Serialize() => new()
    {
        creatDelayTm = creatDelayTm,
        enemyConfig = Array.ConvertAll(enemyConfigs, static entry => entry.Serialize()),
        movePathProp = Array.ConvertAll(movePaths, static path => path.Serialize()),
    };

    public void CollectChildren()
    {
        enemyConfigs = [.. Object.GetAllInChildren<EnemyConfig>(true)];
        movePaths = [.. Object.GetAllInChildren<MovePathProp>(true)];
        foreach (var path in movePaths) path.CollectChildren();
        foreach (var entrance in Object.GetAllInChildren<MovePathLine>(true)) entrance.CollectChildren();
    }

    public EnemyConfig CreateEnemy() => RoadModelConfig.Part<EnemyConfig>(Transform, "怪物");

    public MovePathProp CreatePath()
    {
        var path = RoadModelConfig.Part<MovePathProp>(Transform, "路径");
        path.CreateMovePath();
        return path;
    }

    protected override void OnEnabled()
    {
        // The number in its name; from the tenth wave on only the first digit.
        if (waveIndex < 0 && Name.Length > 1) waveIndex = Name[1] - '0';
        isOver = false;
        enemyList.Clear();
        this.Listen(KillEnemyEvent.EVENT_TAG, CheckOver);
    }

    /// <summary>At each kill, and whenever its field goes on: before the pool sends somebody in again who has just left.</summary>
    public void CheckOver()
    {
        if (isOver) return;
        NoticeGone();
        if (!CheckEnemyListDead()) return;
        isOver = true;
        UGameEventDispatcher.dispatcherEvent(this, new WaveEnemyDead(waveIndex));
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.EnemyWaves));
        Tool.RunDelayed(this, Object.Hide, OffAfter, false);
    }

    public void SpawnEnemy(int index)
    {
        if (enemyConfigs[index].SpawnEnemy() is { } enemy) enemyList.Add((enemy, false));
    }

    public void NoticeMovePaths() => Array.ForEach(movePaths, static path => path.StartWave());

    public void ResetData()
    {
        Object.Hide();
        Object.Show();
        Array.ForEach(enemyConfigs, static entry => entry.Object.Show());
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
    private void NoticeGone()
    {
        for (var i = 0; i < enemyList.Count; i++)
        {
            if (enemyList[i] is { IsGone: false, Enemy: var enemy } && (enemy.curHp <= 0 || !enemy.Object.ActiveSelf)) enemyList[i] = (enemy, true);
        }
    }
}
