using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Runs one battle from its loading to its result: its state, both teams, the finisher and the combo.
/// Everything in the battle uses this class; the screens use only their interface and events.
/// </summary>
public sealed partial class GameControl : Component
{
    private const int OverlapCheckFrames = 20;

    public static GameControl? Instance => instance.OrNull();
    private static GameControl? instance;

    public int maxEnemyCount = 8;
    public bool showPlayerLog;
    public bool showEnemyLog;
    public bool showPVPPlayerLog;
    public bool showPVPBrainLog;
    public bool showPVPButtonParamLog;
    public bool showATBrainLog;
    /// <summary>Computers on which all of these logs are written and E blasts every monster.</summary>
    public string[] developerDevices = [];
    public Color hurtColor = Color.White;
    public Color normalColor = Color.White;
    /// <summary>Whether heroes enter with a camera shot of their own.</summary>
    public bool showComeInCamera;

    // Pooled templates by name.
    public string biontHpObj = "";
    public string damageNumPrefab = "";
    public string getHurtPrefab = "";
    public string buffNumPrefab = "";
    public string HpAddPrefab = "";
    public string enemyAddHp = "";
    public string enemyDefense = "";
    /// <summary>What each beaten monster drops; empty for nothing.</summary>
    public string coinName = "";
    public string playerDodge = "";

    /// <summary>Where the player's team enters.</summary>
    public Transform? playerBitthPoint;
    public RoadEndGoal? roadEndGoal;
    public WindDirection curWindDirection;
    public bool isSpringPath;
    public Enemy? keyEnemy;
    public int passEnemyCreateCount;
    public bool isSwallowEnemy;
    public Zorcrennith? zorcrennith;
    /// <summary>Revival by a rune: 0 not used yet, 1 about to be used, 2 used.</summary>
    public int runeReliveCount;
    public int pvpruneReliveCount;

    internal bool IsDeveloper => developerDevices.Contains(Engine.Device.Current.Name);

    public GameState CurGameState { get; set; }
    public bool IsDecided => CurGameState is GameState.Win or GameState.Fail;
    public bool showCome { get; set; }
    public bool StopAttackPlayer { get; set; }
    public int EnemyCountTotal { get; set; }
    public EnemyType BossType { get; set; }
    public bool IsInAttack { get; set; }

    protected override void OnCreated() => instance = this;

    protected override void OnStarted()
    {
        StopAttackPlayer = true;
        CurGameState = GameState.None;
        showCome = false;
        DataManager.Instance.playerHPInfo = null;
        InitTeams();
        if (!playerIds.TrueForAll(HasLife))
        {
            UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.LevelMissing));
            return;
        }
        this.Listen<GameStartEvent>(GameStartEvent.EVENT_TAG, GameStart);
        this.Listen<TryEvent>(TryEvent.EVENT_TAG, SpawnTrialHero);
        this.Listen<ExpeditionChangePlayerEvent>(ExpeditionChangePlayerEvent.EVENT_TAG, evt => SpawnPlayer(evt.roleId));
        this.Listen(EventTags.UIChangePlayer, ChangePlayerOnRequest);
        this.Listen(EventTags.InitPet, () => CallPet(isUser: true));
        this.Listen(EventTags.InitPVPPet, () => CallPet(isUser: false));
        ListenToDuelEvents();
        if (LevelSaver.Instance is { } level) StartRoutine(level.LoadConfig());
        InitPower();
        if (IsDeveloper)
        {
            showPlayerLog = true;
            showEnemyLog = true;
            showPVPPlayerLog = true;
            showPVPBrainLog = true;
            showPVPButtonParamLog = true;
            showATBrainLog = true;
        }
    }

    protected override void OnDisabled()
    {
        if (RosterHero.IsStoryBoss((int)DataManager.Instance.CurPlayerId)) DataManager.Instance.curPlayerI = 0;
    }

    protected override void Update()
    {
        if (CurGameState == GameState.Runing) Display.ReportFight();
        TickKo();
        TickCombo();
        if (Time.Frame % OverlapCheckFrames == 0) CorrectOverlap();
        KeepApart();
        TickBenchRecovery();
        TickMoveOnHint();
        ReportMapProgress();
        TickRivalPet();
    }

    private void GameStart(GameStartEvent evt)
    {
        switch (evt.step)
        {
            case GameStartStep.InitPlayer: SpawnFighters(); break;
            case GameStartStep.ShowPlayer: ShowFighters(); break;
            // The HUD has just opened and doesn't show the hint to move on yet.
            case GameStartStep.GamePanelEnable:
                CurGameState = GameState.Runing;
                showGoing = false;
                break;
            case GameStartStep.StartFight when DataManager.Instance.gameMode == GameMode.PVP: CameraManager.Instance?.SetNormalFollow(); break;
        }
    }

    private void SpawnFighters()
    {
        var profile = DataManager.Instance;
        InitPlayer(-1);
        if (!IsDuelOfTwo)
        {
            // The benched hero has full life until he has fought.
            profile.playerHPInfo = new DataManager.PlayerHPInfo(1, 1, playerIds.ElementAtOrDefault(1)?.roleId ?? 0);
        }
        InitPVPPlayer();
        InitExpeditionPlayer();
        InitAidPlayer();
        SortBoards();
        if (playerBitthPoint != null) InitLayerX(playerBitthPoint.Position.X);
        if (profile.gameMode == GameMode.PVP && curPlayer != null)
        {
            CameraManager.Instance?.SetPvpFixFollow(RoleBase.GroundBelow(curPlayer.Transform.Position) + new Vector3(0, 0, 2));
        }
    }

    private void ShowFighters()
    {
        curPlayer?.Object.Show();
        if (DataManager.Instance.GetIsPVP)
        {
            curPVPPlayer?.Object.Show();
            DisableControl();
        }
        if (DataManager.Instance.gameMode == GameMode.组队) aidPlayer?.Object.Show();
    }
}
