using System.Numerics;

namespace Game.Screens;

/// <summary>
/// The HUD of all battle modes. It turns keys and clicks into calls on the battle, and the battle's events into bars, counters and prompts.
/// Each feature has a file of its own; this one opens, refreshes and closes the HUD.
/// </summary>
public sealed partial class GamePanel : UPanelBase<GamePanel>, HudInterface
{
    /// <summary>The bars and icons at the edges. They fade out when the battle is won.</summary>
    public CanvasGroup frame;
    /// <summary>The fight buttons. Hidden during quick-time events, while a skill controls the camera, and after the end.</summary>
    public SceneObject obj_normal;
    public SceneObject obj_pauseBtn;
    public SceneObject obj_slowMotion;
    public PlayerHpControl playerHP;
    public LittleMap map;
    /// <summary>Copied again each time the HUD is shown; see <see cref="BossQTEPanel"/>.</summary>
    public SceneObject obj_BossQte;
    public Transform BossQteTf;
    /// <summary>Lies behind every prompt, and blocks the fight buttons meanwhile.</summary>
    public SceneObject obj_qteMask;

    public LevelGoalManager.LevelInfor curLevelInfor { get; private set; } = new();
    public int curBossIndex { get; set; }
    public EnemyType curBossType { get; set; }
    /// <summary>Whether the battle is decided. Then it can't be left, and there is no hero change and no finisher any more.</summary>
    public bool isEndGame { get; private set; }
    public SceneObject? go_slowMotion { get; private set; }
    public SceneObject? clone_bossNameShow { get; set; }

    private static bool IsPvp => DataManager.Instance.gameMode == GameMode.PVP;
    private static FightInterface? Fight => CommonMgr.mInstance.FIGHT;

    /// <summary>Plays the story before the level, if there is one, then opens the HUD.</summary>
    public static void Show() => StoryPanel.Show(StoryPosition.关卡前, static () => Open().Init());

    void HudInterface.Show() => Show();

    public void Init()
    {
        RefreshPanel();
        if (DataManager.Instance.gameMode == GameMode.剧情) RefreshTask();
        waitDrop = false;
        // If the window lost the focus during loading, start with a pause.
        if (!World.HasFocus) OnFocus(hasFocus: false);
    }

    /// <summary>Resets the HUD to the start of a battle.</summary>
    public void RefreshPanel()
    {
        curBossIndex = 0;
        curLevelInfor = LevelGoalManager.Instance!.CurLevelInfor;
        RefreshAutoFight();
        RefreshChange();
        go_slowMotion?.Hide();
        SceneObject[] hiddenParts = [obj_uiWin, obj_task, obj_combo, obj_BossHp, obj_BossHpDiffEffect, map.Object, img_baoQiCDMask.Object];
        foreach (var part in hiddenParts) part.Hide();
        ResetControls();
        OfferFinisher(isOffered: false);
        obj_pauseBtn.SetActive(!IsPvp);
        obj_BtnBaoQi.SetActive(IsPvp);
        img_bossDefense.fillAmount = 1;
        ChangeSkillIcon();
        skelAnim.Object.Hide();
        // Scale the cut-in so that it covers windows of any shape.
        var scale = Display.DesignAspect / Display.Aspect;
        skelAnim.Transform.LocalScale = new Vector3(scale, scale, 1);
        if (DataManager.Instance is { gameMode: GameMode.无尽, EndlessAutoFight: > 0 }) OnClickToAutoFight();
    }

    public void UpdateMap(bool show, float playerX, float[] enemyXs)
    {
        map.Object.SetActive(show);
        if (show) map.UpdateMap(playerX, enemyXs);
    }

    protected override void _Awake()
    {
        CommonMgr.mInstance.SetHudInterface(this);
        skelAnim.OnDone(EndFinisherCutIn);
        ListenWhileHidden();
    }

    protected override void _OnEnable()
    {
        RefreshTime();
        Listen();
        ResetControls();
        Send(new GameStartEvent(GameStartStep.GamePanelEnable));
        SoundManager.self.ContinueMusic(LevelGoalManager.Instance!.FightMusic);
        playerHP.Init();
        obj_capsule.Hide();
        obj_combo.Hide();
        obj_GOGOGO.Hide();
        ShowDuel(IsPvp);
        if (IsPvp) return;
        UDataSupport.Instance.DeleteAllChildren(BossQteTf);
        var qte = obj_BossQte.Copy(BossQteTf);
        qte.Show();
        qte.Get<BossQTEPanel>()!.Init();
        if (Fight is { } fight) map.InitLevelInfo(fight.GetLevelInfo());
        InitCapsuleSkill();
    }

    protected override void _OnDisable()
    {
        if (!SoundManager.self.Exists()) return;
        SoundManager.self.SetPlayBgAC(isPlay: false);
        // The sound of a beam duel still loops if the player leaves during it.
        SoundManager.self.SetLoopAudioStop();
    }

    protected override void OnDestroyed()
    {
        removeListeners?.Invoke();
        // Take the HUD off the way back. Otherwise the next battle would count as a return to this one, and drop the screens opened in between.
        UPanelManager.Instance?.RemovePanelStack(panelName);
        if (CommonMgr.mInstance.HUD == this) CommonMgr.mInstance.SetHudInterface(null);
    }

    protected override void Update()
    {
        RepeatHeldAttack();
        OfferFinisher(canFinish);
        ShowBenched();
        GrowLaserPower();
        TickPet();
        HideCombo();
    }

    /// <summary>Restores the controls that a prompt or a boss had hidden when the HUD was closed.</summary>
    private void ResetControls()
    {
        obj_normal.Show();
        ShowControls(true);
        Tween.KillAll(frame.Object);
        frame.alpha = 1;
        obj_qteMask.Hide();
        anim_bossWarning.Object.Hide();
        clone_bossNameShow?.Destroy();
        clone_bossNameShow = null;
    }

    private void Listen()
    {
        this.Listen<NoticeUIKO>(NoticeUIKO.NoticeUIKOTag, ShowBtnKO);
        this.Listen(EventTags.PlayerDead, PlayerDeadCall);
        this.Listen<PlayerComboEvent>(PlayerComboEvent.EVENT_TAG, PlayerCombCall);
        this.Listen(EventTags.PlayerReachEnd, PlayerReachEndCall);
        this.Listen(EventTags.BossHpDiffPercent, BossHpDiffPercentCall);
        this.Listen<StampedeStart>(StampedeStart.StampedeStartTag, StampedeStartCall);
        this.Listen<BossLaserQTEEvent>(BossLaserQTEEvent.EVENT_TAG, BossLaserQTEEventCall);
        this.Listen(EventTags.OrganWarning, OrganWarningCall);
        this.Listen<StartOrgan>(StartOrgan.EVENT_TAG, StartOrganCall);
        this.Listen<StartSkillCD>(StartSkillCD.EVENT_TAG, StartSkillCDCall);
        this.Listen<BossQTEEvent>(BossQTEEvent.EVENT_TAG, BossQTEEventCall);
        this.Listen<EarlyWarningEvent>(EarlyWarningEvent.EVENT_TAG, EarlyWarningEventCall);
        this.Listen<ShowBossNameEvent>(ShowBossNameEvent.EVENT_TAG, ShowBossNameEventCall);
        this.Listen<GameWinEvent>(GameWinEvent.EVENT_TAG, GameWinEventCall);
        this.Listen<GuideEvent>(GuideEvent.EVENT_TAG, GuideEventCall);
        this.Listen<ChangePlayerEvent>(ChangePlayerEvent.EVENT_TAG, ChangePlayerEventCall);
        this.Listen<GasPointChange>(GasPointChange.EVENT_TAG, GasPointChangeCall);
        this.Listen<GasValueChange>(GasValueChange.EVENT_TAG, GasValueChangeCall);
        this.Listen<ShowGoEvent>(ShowGoEvent.EVENT_TAG, ShowGoEventCall);
        this.Listen<PlayerExplosiveGas>(PlayerExplosiveGas.EVENT_TAG, PlayerExplosiveGasCall);
        this.Listen<TryEvent>(TryEvent.EVENT_TAG, TryEventCall);
        this.Listen(EventTags.ChangePlayerSuccess, ChangePlayerSuccess);
        this.Listen(EventTags.PVPchangerole, PVPDaojishi);
        this.Listen<PVPChangeRoleEvent>(PVPChangeRoleEvent.PVPChangeRoleEventTag, PVPDisplay);
        this.Listen<LaserPowerEvent>(LaserPowerEvent.LaserPowerEventTag, OnLaserPowerChange);
        this.Listen<SkillCameraChangeEvent>(SkillCameraChangeEvent.EVENT_TAG, OnCameraRotate);
        if (IsPvp) this.Listen<GameResultEvent>(GameResultEvent.EVENT_TAG, GameResultEventCall);
    }

    private void TryEventCall(TryEvent evt)
    {
        if (evt.step == TryStep.NoticeUI) TryPanel.Show((int)evt.rolesId);
        else RefreshPanel();
    }

    private void Send(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(this, evt);
}
