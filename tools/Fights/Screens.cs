namespace Fights;

/// <summary>
/// Replaces the screens during a battle: starts it, counts time, decides the result, ends the story scenes, and answers the prompts in scenes shared
/// with a boss, mostly successfully.
/// </summary>
internal sealed class Screens
{
    private const float TakesOffer = 0.8f;
    private const float OfferSeconds = 0.5f;
    private const float WinsDuel = 0.7f;
    private const float TapsEvery = 0.2f;

    private readonly FightRecord record;
    private readonly List<(float At, Action Do)> soon = [];
    /// <summary>From the start until the result, including times when nobody can move.</summary>
    private bool isOpen;
    private bool waitDrop;
    private float nextSecond;
    private bool isTapping;
    private float nextTap;

    private static GameResultData Data => LevelGoalManager.Instance!.gameResultData;
    private static LevelGoalManager.LevelGoal[] Goals => LevelGoalManager.Instance!.CurLevelInfor.levelGoals;
    private static bool IsReached => LevelGoalManager.Instance!.IsFinishedTarget(Goals);

    public bool IsFighting { get; private set; }
    public bool IsOver { get; private set; }
    public FightResult Result { get; private set; }

    public Screens(FightRecord record)
    {
        this.record = record;
        Hear<GameStartEvent>(GameStartEvent.EVENT_TAG, evt =>
        {
            if (evt.step != GameStartStep.ShowGamePanel) return;
            IsFighting = true;
            isOpen = true;
            nextSecond = Time.Now + 1;
            Tell(new GameStartEvent(GameStartStep.GamePanelEnable));
        });
        Hear<KillEnemyEvent>(KillEnemyEvent.EVENT_TAG, evt =>
        {
            Data.AddEnemyCount(evt.enemyType, 1);
            CheckSuccess();
        });
        Hear<UGameEvent>(EventTags.EnemyWaves, _ =>
        {
            Data.enemyWaveCnt++;
            CheckSuccess();
        });
        Hear<UGameEvent>(EventTags.PlayerReachEnd, _ =>
        {
            Data.reachToEnd = true;
            if (isOpen) Decide(IsReached);
        });
        Hear<DropItemRegisterEvent>(DropItemRegisterEvent.EVENT_TAG, evt =>
        {
            if (evt.dropState == DropState.缓速) return;
            waitDrop = evt.dropState == DropState.注册;
            if (!waitDrop) CheckSuccess();
        });
        Hear<UGameEvent>(EventTags.PlayerDead, _ => Finish(FightResult.Lost));
        Hear<GameWinEvent>(GameWinEvent.EVENT_TAG, evt =>
        {
            if (evt.step == WinStep.NoticeUIShowStory) In(1, () => Tell(new GameWinEvent(WinStep.UIEndStory)));
            if (evt.step == WinStep.NoticeUIShowResult) Finish(FightResult.Won);
        });
        Hear<StartOrgan>(StartOrgan.EVENT_TAG, evt =>
        {
            if (evt.info.step == OrganStep.NoticeUI) Tell(new StartOrgan(new OrganStepInfo { step = OrganStep.UIClick, openType = evt.info.openType }));
        });
        Hear<StampedeStart>(StampedeStart.StampedeStartTag, _ => In(0.05f + Dice.Unit(), () => Tell(new UGameEvent(EventTags.ClickToEscapeStampede))));
        Hear<EarlyWarningEvent>(EarlyWarningEvent.EVENT_TAG, evt =>
        {
            IsFighting = false;
            CommonMgr.mInstance.FIGHT!.SetPlayerStop();
            In(evt.duation, () => IsFighting = isOpen);
        });
        Hear<BossQTEEvent>(BossQTEEvent.EVENT_TAG, evt => Sky(evt.step));
        Hear<BossLaserQTEEvent>(BossLaserQTEEvent.EVENT_TAG, evt => Duel(evt.info.step));
    }

    public void Begin()
    {
        Tell(new GameStartEvent(GameStartStep.InitPlayer));
        Tell(new GameStartEvent(GameStartStep.ShowPlayer));
    }

    public void Play()
    {
        CountTime();
        for (var i = soon.Count - 1; i >= 0; i--)
        {
            if (soon[i].At > Time.UnscaledNow) continue;
            var action = soon[i].Do;
            soon.RemoveAt(i);
            action();
        }
        if (!isTapping || Time.Now < nextTap) return;
        nextTap = Time.Now + TapsEvery;
        Tell(new UGameEvent(EventTags.ClickQTEHurtSky));
    }

    /// <summary>The battle is won when the goals are reached and all drops are collected.</summary>
    private void CheckSuccess()
    {
        if (!isOpen || !IsReached) return;
        if (waitDrop) Tell(new DropItemRegisterEvent(DropState.缓速));
        else Decide(true);
    }

    /// <summary>The battle is lost when the level's time is up.</summary>
    private void CountTime()
    {
        if (!isOpen || waitDrop && IsReached || Time.Now < nextSecond) return;
        nextSecond++;
        Data.gameUsedTime++;
        if (Array.Exists(Goals, static goal => goal.chapterGoalType == ChapterGoalType.TimeLimit && Data.gameUsedTime >= goal.limitTm)) Decide(IsReached);
    }

    private void Decide(bool isWon)
    {
        IsFighting = isOpen = false;
        Tell(new GameResultEvent(isWon));
        if (!isWon) Finish(FightResult.Lost);
    }

    private void Sky(BossQTEStep step)
    {
        record.Note($"in the sky: {step}");
        switch (step)
        {
            case BossQTEStep.NoticeUI:
                Offer(() =>
                {
                    Tell(new BossQteRemoveRuneEvent(false));
                    Tell(new BossQTEEvent(BossQTEStep.Start));
                });
                break;
            case BossQTEStep.MidStart: isTapping = true; break;
            case BossQTEStep.End: isTapping = false; break;
            case BossQTEStep.MoveToGround: Tell(new BossQteRemoveRuneEvent(true)); break;
        }
    }

    private void Duel(LaserQTEStep step)
    {
        record.Note($"duel: {step}");
        if (step == LaserQTEStep.NoticeUI) Offer(() => Answer(LaserQTEStep.ClickUI));
        if (step == LaserQTEStep.UIStart) In(3, () => Answer(Dice.Unit() < WinsDuel ? LaserQTEStep.Success : LaserQTEStep.Fail));

        void Answer(LaserQTEStep next) => Tell(new BossLaserQTEEvent(new LaserStepInfo { step = next }));
    }

    /// <summary>Pauses the fight until the player has pressed the button or missed it.</summary>
    private void Offer(Action accept)
    {
        var pause = GameSpeed.Hold(GameControl.Instance!, SpeedReason.Pause, 0);
        var takes = Dice.Unit() < TakesOffer;
        In(OfferSeconds, () =>
        {
            pause.Dispose();
            if (takes) accept();
        });
    }

    private void Finish(FightResult result) => (IsFighting, isOpen, IsOver, Result) = (false, false, true, result);
    private void In(float seconds, Action action) => soon.Add((Time.UnscaledNow + seconds, action));
    private void Tell(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(this, evt);
    private static void Hear<T>(string tag, Action<T> handler) where T : UGameEvent => UGameEventDispatcher.addListener(tag, (_, evt) => handler((T)evt));
}
