namespace Fights;

/// <summary>
/// Replaces the screens during a battle: starts it, counts time, decides the result, ends the story scenes, and answers the prompts in scenes shared
/// with a boss, mostly successfully.
/// </summary>
internal sealed class ScreenStandIn
{
    private const float PromptAcceptChance = 0.8f;
    private const float PromptSeconds = 0.5f;
    private const float DuelWinChance = 0.7f;
    private const float TapIntervalSeconds = 0.2f;

    private readonly FightRecord record;
    private readonly List<(float Time, Action Action)> scheduledActions = [];
    /// <summary>From the start until the result, including times when nobody can move.</summary>
    private bool isRunning;
    private bool isWaitingForDrops;
    private float nextSecondTime;
    private bool isTapping;
    private float nextTapTime;

    private static GameResultData ResultData => LevelGoalManager.Instance!.gameResultData;
    private static LevelGoalManager.LevelGoal[] Goals => LevelGoalManager.Instance!.CurLevelInfor.levelGoals;
    private static bool AreGoalsReached => LevelGoalManager.Instance!.IsFinishedTarget(Goals);

    public bool IsFighting { get; private set; }
    public bool IsOver { get; private set; }
    public FightResult Result { get; private set; }

    public ScreenStandIn(FightRecord record)
    {
        this.record = record;
        Listen<GameStartEvent>(GameStartEvent.EVENT_TAG, evt =>
        {
            if (evt.step != GameStartStep.ShowGamePanel) return;
            IsFighting = true;
            isRunning = true;
            nextSecondTime = Time.Now + 1;
            Dispatch(new GameStartEvent(GameStartStep.GamePanelEnable));
        });
        Listen<KillEnemyEvent>(KillEnemyEvent.EVENT_TAG, evt =>
        {
            ResultData.AddEnemyCount(evt.enemyType, 1);
            CheckVictory();
        });
        Listen<UGameEvent>(EventTags.EnemyWaves, _ =>
        {
            ResultData.enemyWaveCnt++;
            CheckVictory();
        });
        Listen<UGameEvent>(EventTags.PlayerReachEnd, _ =>
        {
            ResultData.reachToEnd = true;
            if (isRunning) EndBattle(AreGoalsReached);
        });
        Listen<DropItemRegisterEvent>(DropItemRegisterEvent.EVENT_TAG, evt =>
        {
            if (evt.dropState == DropState.缓速) return;
            isWaitingForDrops = evt.dropState == DropState.注册;
            if (!isWaitingForDrops) CheckVictory();
        });
        Listen<UGameEvent>(EventTags.PlayerDead, _ => SetResult(FightResult.Lost));
        Listen<GameWinEvent>(GameWinEvent.EVENT_TAG, evt =>
        {
            if (evt.step == WinStep.NoticeUIShowStory) Schedule(1, () => Dispatch(new GameWinEvent(WinStep.UIEndStory)));
            if (evt.step == WinStep.NoticeUIShowResult) SetResult(FightResult.Won);
        });
        Listen<StartOrgan>(StartOrgan.EVENT_TAG, evt =>
        {
            if (evt.info.step != OrganStep.NoticeUI) return;
            Dispatch(new StartOrgan(new OrganStepInfo { step = OrganStep.UIClick, openType = evt.info.openType }));
        });
        Listen<StampedeStart>(StampedeStart.StampedeStartTag,
            _ => Schedule(0.05f + Dice.Fraction(), () => Dispatch(new UGameEvent(EventTags.ClickToEscapeStampede))));
        Listen<EarlyWarningEvent>(EarlyWarningEvent.EVENT_TAG, evt =>
        {
            IsFighting = false;
            CommonMgr.mInstance.FIGHT!.SetPlayerStop();
            Schedule(evt.duation, () => IsFighting = isRunning);
        });
        Listen<BossQTEEvent>(BossQTEEvent.EVENT_TAG, evt => HandleSkyScene(evt.step));
        Listen<BossLaserQTEEvent>(BossLaserQTEEvent.EVENT_TAG, evt => HandleLaserDuel(evt.info.step));
    }

    public void ShowHero()
    {
        Dispatch(new GameStartEvent(GameStartStep.InitPlayer));
        Dispatch(new GameStartEvent(GameStartStep.ShowPlayer));
    }

    public void PlayStep()
    {
        CountSeconds();
        for (var i = scheduledActions.Count - 1; i >= 0; i--)
        {
            if (scheduledActions[i].Time > Time.UnscaledNow) continue;
            var action = scheduledActions[i].Action;
            scheduledActions.RemoveAt(i);
            action();
        }
        if (!isTapping || Time.Now < nextTapTime) return;
        nextTapTime = Time.Now + TapIntervalSeconds;
        Dispatch(new UGameEvent(EventTags.ClickQTEHurtSky));
    }

    /// <summary>The battle is won when the goals are reached and all drops are collected.</summary>
    private void CheckVictory()
    {
        if (!isRunning || !AreGoalsReached) return;
        if (isWaitingForDrops) Dispatch(new DropItemRegisterEvent(DropState.缓速));
        else EndBattle(isWon: true);
    }

    /// <summary>When the level's time is up, the battle is lost unless the goals are reached.</summary>
    private void CountSeconds()
    {
        if (!isRunning || (isWaitingForDrops && AreGoalsReached) || Time.Now < nextSecondTime) return;
        nextSecondTime++;
        ResultData.gameUsedTime++;
        var isTimeUp = Array.Exists(Goals,
            static goal => goal.chapterGoalType == ChapterGoalType.TimeLimit && ResultData.gameUsedTime >= goal.limitTm);
        if (isTimeUp) EndBattle(AreGoalsReached);
    }

    private void EndBattle(bool isWon)
    {
        IsFighting = false;
        isRunning = false;
        Dispatch(new GameResultEvent(isWon));
        if (!isWon) SetResult(FightResult.Lost);
    }

    private void HandleSkyScene(BossQTEStep step)
    {
        record.AddEvent($"in the sky: {step}");
        switch (step)
        {
            case BossQTEStep.NoticeUI:
                ShowPrompt(() =>
                {
                    Dispatch(new BossQteRemoveRuneEvent(false));
                    Dispatch(new BossQTEEvent(BossQTEStep.Start));
                });
                break;
            case BossQTEStep.MidStart: isTapping = true; break;
            case BossQTEStep.End: isTapping = false; break;
            case BossQTEStep.MoveToGround: Dispatch(new BossQteRemoveRuneEvent(true)); break;
        }
    }

    private void HandleLaserDuel(LaserQTEStep step)
    {
        record.AddEvent($"duel: {step}");
        if (step == LaserQTEStep.NoticeUI) ShowPrompt(() => SendStep(LaserQTEStep.ClickUI));
        if (step == LaserQTEStep.UIStart)
        {
            Schedule(3, () => SendStep(Dice.Fraction() < DuelWinChance ? LaserQTEStep.Success : LaserQTEStep.Fail));
        }

        void SendStep(LaserQTEStep nextStep) => Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = nextStep }));
    }

    /// <summary>Pauses the fight until the player has pressed the button or missed it.</summary>
    private void ShowPrompt(Action accept)
    {
        var pause = GameSpeed.Hold(GameControl.Instance!, SpeedReason.Pause, 0);
        var isAccepted = Dice.Fraction() < PromptAcceptChance;
        Schedule(PromptSeconds, () =>
        {
            pause.Dispose();
            if (isAccepted) accept();
        });
    }

    private void SetResult(FightResult result)
    {
        IsFighting = false;
        isRunning = false;
        IsOver = true;
        Result = result;
    }

    private void Schedule(float seconds, Action action) => scheduledActions.Add((Time.UnscaledNow + seconds, action));
    private void Dispatch(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(this, evt);

    private static void Listen<T>(string tag, Action<T> handler) where T : UGameEvent
        => UGameEventDispatcher.addListener(tag, (_, evt) => handler((T)evt));
}
