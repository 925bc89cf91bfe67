namespace Game.Battle;

/// <summary>Sets a monster up from its entry in the level: level, values, lane and entrance.</summary>
public abstract partial class Enemy
{
    private const float DummyHp = 1e10f;
    /// <summary>Search radius of a monster that was woken by an event: it sees the hero anywhere.</summary>
    private const float AlertedSearchRadius = 100;

    public EnemyComeAnimation enemyComeAnimation { get; set; }
    /// <summary>The path on which the monster enters.</summary>
    public MovePathLine? movePathLine { get; set; }
    /// <summary>Distance at which the hero wakes the monster.</summary>
    public float searchRadius { get; set; } = 3;
    /// <summary>Group of monsters that wake together; -1 for none.</summary>
    public int groupIndex { get; set; } = -1;
    /// <summary>Number of the wave whose end wakes the monster, which can't be hit until then; -1 for none.</summary>
    public int waveIndex { get; set; } = -1;
    public bool isComeIdle { get; set; }
    /// <summary>Whether the monster taunts the hero as soon as it has reached its lane.</summary>
    public bool isNeedProvoke { get; set; }
    /// <summary>X coordinate of the monster's lane.</summary>
    public float trackX { get; set; }

    public virtual void SpawnInit(EnemyConfig enemyConfig)
    {
        dropId = enemyConfig.dropID;
        if (dropId != -1) EnemyDropManager.Intance?.RegisterDropEnemy(this);
        level = EnemyLevels.Of(enemyConfig.enemyLevel);
        if (enemyType == EnemyType.WoodMan) enemyConfig.enemyLevel = 1;
        buffLevel = EnemyLevels.GetBuffLevel(enemyConfig.enemyBuffLevel);
        InitNormalSkillBuffLevel();
        enemyComeAnimation = enemyConfig.enemyCome;
        curIdleType = enemyConfig.idleType;
        searchRadius = enemyConfig.searchRadius;
        groupIndex = enemyConfig.groupIndex;
        waveIndex = enemyConfig.waveIndex;
        if (enemyConfig.isElite && category != EnemyCategory.Boss) category = EnemyCategory.SuperElite;
        var battle = GameControl.Instance;
        if (enemyConfig.isKeyEnemy && battle != null) battle.keyEnemy = this;
        if (!ReadConfigData()) return;
        InitTyrants();
        battle?.ExecuteForEnemy(this);
        ConvertAttrToVal();
        attackAdd = 1;
        if (category == EnemyCategory.SuperElite)
        {
            Transform.LocalScale = enemyConfig.eliteScale;
            HP *= enemyConfig.hpAdd;
            attackAdd = enemyConfig.attackAdd;
        }
        if (enemyType == EnemyType.WoodMan) HP = DummyHp;
        isReadConfig = true;
        ChangeCurHp(HP, isAssign: true);
        trackX = ChooseLaneX();
        EliteEffect?.Object.SetActive(category == EnemyCategory.SuperElite);
        movePathLine = enemyConfig.Get<MovePathLine>();
        if (enemyComeAnimation == EnemyComeAnimation.Move) movePathLine?.SetEnemyTF(this);
        SetComeAnimation();
    }

    public virtual void SetComeAnimation()
    {
        switch (enemyComeAnimation)
        {
            case EnemyComeAnimation.ComeAnimation: ChangeState(StateType.Come); break;
            case EnemyComeAnimation.DefaultIdle:
                if (groupIndex >= 0) this.Listen<SceneEnemyAwake>(SceneEnemyAwake.SceneEnemyAwakeTag, EnemyAwake);
                if (waveIndex >= 0)
                {
                    searchRadius = -1;
                    this.Listen<WaveEnemyDead>(WaveEnemyDead.WaveEnemyDeadTag, WaveEnemyAllDead);
                }
                ChangeState(StateType.ComeIdle);
                break;
            case EnemyComeAnimation.Provoke:
                isNeedProvoke = true;
                ChangeState(StateType.MoveToTrack);
                break;
            case EnemyComeAnimation.Attack: ChangeState(StateType.MoveToTrack); break;
        }
    }

    /// <summary>Called at the end of the path on which the monster has entered.</summary>
    public virtual void EndPath() => ChangeState(StateType.MoveToTrack);

    private void EnemyAwake(SceneEnemyAwake evt)
    {
        if (evt.groupIndex != groupIndex) return;
        searchRadius = AlertedSearchRadius;
        groupIndex = -1;
    }

    private void WaveEnemyAllDead(WaveEnemyDead evt)
    {
        if (evt.waveIndex != waveIndex) return;
        searchRadius = AlertedSearchRadius;
        waveIndex = -1;
    }

    /// <summary>Spreads the living monsters over the lanes. Those that taunt, or form a stack, stand in the middle.</summary>
    private float ChooseLaneX()
    {
        if (GameControl.Instance is not { } battle) return Transform.Position.X;
        if (enemyType == EnemyType.VULM || enemyComeAnimation == EnemyComeAnimation.Provoke) return battle.MiddleLaneX;
        return battle.layerXs[Math.Max(battle.LevelEnemys.Count - 1, 0) % battle.layerXs.Length];
    }
}
