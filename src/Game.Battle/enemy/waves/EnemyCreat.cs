namespace Game.Battle;

public sealed class EnemyCreatData : IDataSerializable
{
    /// <summary>World position; the scale is the size of the zone.</summary>
    public TransformData selfData = new();
    /// <summary>Left, then right.</summary>
    public PrefabInfoData[] doorData = [];
    public EnemyWaveConfigData[] enemyWaveConfig = [];

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData!);
        data.Serialize("doorData", ref doorData);
        data.Serialize("enemyWaveConfig", ref enemyWaveConfig);
    }
}

/// <summary>
/// A battle field: a part of the road that closes when the hero comes, and opens when all of its waves are beaten. A wave
/// follows the last one after its delay, or at once when no monster is left. While a boss lives, its own wave is repeated.
/// </summary>
public sealed class EnemyCreat : Component, IStorage<EnemyCreatData>
{
    private const float MAX_WAIT_TIME = 1000000;
    /// <summary>Waits longer than this end as soon as the field is empty.</summary>
    private const float LongWaitSeconds = 100;
    private const float MaxWaitAfterKeyEnemy = 10;
    private const string PlayerTag = "Player";

    /// <summary>Left, then right.</summary>
    public Transform[] DoorTFs = [];

    private EnemyWaveConfig[] waveConfigs = [];
    private bool isModeStart;
    private float waitTime;
    private int curWaveI;
    private int curEnemyI;
    private int bossWaveI = -1;
    /// <summary>False while a boss's next wave waits for the other monsters to be beaten.</summary>
    private bool isSetDelay = true;
    private float waveDelayTmWhenBossStay;

    private static GameControl? Battle => GameControl.Instance;

    private EnemyWaveConfig? CurWave => curWaveI < waveConfigs.Length ? waveConfigs[curWaveI] : null;

    public void Deserialize(EnemyCreatData data)
    {
        RoadModelConfig.AddZone(Object, data.selfData.localScale);
        Transform.Position = data.selfData.localPosition;
        DoorTFs = [.. data.doorData.Select(CreateDoor).OfType<Transform>()];
        waveConfigs = RoadModelConfig.CreateParts<EnemyWaveConfig, EnemyWaveConfigData>(Transform, "第{0}波怪物", data.enemyWaveConfig);
    }

    public EnemyCreatData Serialize() => new()
    {
        selfData = new TransformData { localPosition = Transform.Position, localScale = Get<ContactBox>()!.size },
        doorData = Array.ConvertAll(DoorTFs, PrefabInfoTransition.ToDataWorld),
        enemyWaveConfig = Array.ConvertAll(waveConfigs, static wave => wave.Serialize()),
    };

    public void CollectChildren()
    {
        waveConfigs = [.. Object.GetAllInChildren<EnemyWaveConfig>(true)];
        foreach (var wave in waveConfigs) wave.CollectChildren();
    }

    public EnemyWaveConfig CreateWave() => RoadModelConfig.CreatePart<EnemyWaveConfig>(Transform, "一波怪物");

    /// <summary>Begins again with the first wave.</summary>
    public void Init()
    {
        waitTime = 0;
        curWaveI = 0;
        curEnemyI = 0;
        isSetDelay = true;
        waveDelayTmWhenBossStay = 0;
        bossWaveI = -1;
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (!isModeStart && other.Tag == PlayerTag) StartSpawnEnemy();
    }

    protected override void Update()
    {
        if (Battle is not { } battle) return;
        if (!isModeStart && battle.curPlayer is { } hero && hero.Transform.Position.Z > Transform.Position.Z) StartSpawnEnemy();
        if (!isModeStart) return;
        foreach (var wave in waveConfigs) wave.CheckCompletion();
        if (DataManager.Instance.GetIsPVP || IsSpawningPaused(battle)) return;
        if (battle.CurGameState == GameState.Win) SetAttackUnLock();
        else CreateEnemyWithWaves();
    }

    /// <summary>Closes the field around the hero and begins the first wave.</summary>
    public void StartSpawnEnemy()
    {
        if (Battle is not { } battle) return;
        var profile = DataManager.Instance;
        if (battle.passEnemyCreateCount == 0 && profile.gameMode == GameMode.远征 && profile.ExpeditionLevelType != ExpeditionLevelType.PVP)
        {
            UGameEventDispatcher.dispatcherEvent(this, new ExpeditionEnemyEvent(battle.BossType, battle.EnemyCountTotal));
        }
        isModeStart = true;
        if (battle.curPlayer != null) battle.InitLayerX(battle.curPlayer.Transform.Position.X);
        if (DoorTFs is [var left, var right])
        {
            if (left.Position.Z >= right.Position.Z) Log.Error($"屌丝，{Name}的左右门拖错了！！！");
            CameraManager.Instance?.SetMoveLimit(left, right);
        }
        foreach (var door in DoorTFs) door.Object.Show();
        battle.IsInAttack = true;
        CurWave?.NoticeMovePaths();
    }

    /// <summary>Waits for the next monster or wave, which may come earlier than planned.</summary>
    public void CreateEnemyWithWaves()
    {
        if (Battle is not { } battle) return;
        var hasNormal = battle.curAttackNormalEnemyNum >= 1;
        var hasBoss = battle.curAttackBossEnemyNum >= 1;
        if (!hasNormal && !hasBoss && waitTime > LongWaitSeconds && CurWave is { } nextWave)
        {
            // The field is empty.
            nextWave.NoticeMovePaths();
            waitTime = 0;
        }
        else if (!hasNormal && hasBoss && !isSetDelay)
        {
            // Only the boss is left.
            isSetDelay = true;
            waitTime = waveDelayTmWhenBossStay;
        }
        else if (hasNormal && battle.keyEnemy is { isDead: true })
        {
            battle.keyEnemy = null;
            if (waitTime > MaxWaitAfterKeyEnemy) waitTime = 0;
        }
        waitTime -= Time.Step;
        if (waitTime <= 0) CreatEnemy();
    }

    /// <summary>Sends the next monster or begins the next wave. After the last one, the field opens, or begins again in some modes.</summary>
    public void CreatEnemy()
    {
        if (Battle is not { } battle) return;
        if (CurWave is { } wave)
        {
            if (curEnemyI < wave.enemyConfigs.Length) SpawnNextEnemy(wave, battle);
            else StartNextWave(battle);
            return;
        }
        if (battle.HasEnemies) return;
        if (DataManager.Instance.gameMode is GameMode.经验 or GameMode.金币)
        {
            Init();
            foreach (var finishedWave in waveConfigs) finishedWave.ResetData();
        }
        else
        {
            SetAttackUnLock();
        }
    }

    /// <summary>Opens the field, so that the hero can go on.</summary>
    public void SetAttackUnLock()
    {
        if (Battle is not { } battle) return;
        foreach (var door in DoorTFs) door.Object.Hide();
        battle.IsInAttack = false;
        if (CameraManager.Instance is { } camera)
        {
            if (camera.oriDoorTFs is [var left, var right]) camera.SetMoveLimit(left, right);
            if (camera.followType != CameraFollowType.NormalFollw) camera.SetNormalFollow();
        }
        battle.passEnemyCreateCount++;
        Object.Hide();
    }

    private Transform? CreateDoor(PrefabInfoData door)
    {
        if (SpawnManager.Instance.GetBuildObjectInEdit(door.buildName, Transform) is not { } doorObject) return null;
        doorObject.Hide();
        PrefabInfoTransition.PrefabData2InfoWorld(doorObject.Transform, door);
        return doorObject.Transform;
    }

    private void SpawnNextEnemy(EnemyWaveConfig wave, GameControl battle)
    {
        wave.SpawnEnemy(curEnemyI);
        var enemyConfig = wave.enemyConfigs[curEnemyI];
        waitTime = enemyConfig.nextTime;
        if (enemyConfig.GetIsBoss())
        {
            bossWaveI = curWaveI;
            waveDelayTmWhenBossStay = enemyConfig.waveDelay;
            waitTime = enemyConfig.firstWaveDelay;
            battle.ResetMirrors();
        }
        curEnemyI++;
        if (battle.curAttackBossEnemyNum < 1 || curEnemyI < wave.enemyConfigs.Length) return;
        // While a boss lives, the next wave only begins once all other monsters are beaten.
        isSetDelay = false;
        waitTime = MAX_WAIT_TIME;
    }

    private void StartNextWave(GameControl battle)
    {
        curWaveI++;
        curEnemyI = 0;
        if (CurWave is { } nextWave) waitTime = nextWave.creatDelayTm;
        if (battle.curAttackBossEnemyNum < 1 || bossWaveI < 0) return;
        // Repeats the boss's own wave, without the boss, who was its first monster.
        curWaveI = bossWaveI;
        curEnemyI = 1;
    }

    /// <summary>No new monsters while the field is full, or while a skill, a scripted scene or the final loot is shown.</summary>
    private static bool IsSpawningPaused(GameControl battle)
        => battle.LevelEnemys.Count >= battle.maxEnemyCount
            || battle.curPlayer is { StateType: PlayerStateType.QTE or PlayerStateType.Laser or PlayerStateType.Skill or PlayerStateType.SkillForKO }
            || EnemyDropManager.Intance is { dropState: DropState.缓速 };
}
