using System.Collections;

namespace Game.Screens;

/// <summary>The goals of the level, their progress, and the time.</summary>
public sealed partial class GamePanel
{
    private const float TaskSeconds = 3;
    /// <summary>The level in which automatic fighting is explained.</summary>
    private const int AutoFightLevel = 10;
    /// <summary>The number of last seconds in which the countdown can be heard.</summary>
    private const int AudibleSeconds = 5;
    private const float ReviveSeconds = 1.5f;

    public Text txt_leftTime;
    public Text txt_levelGoal;
    public SceneObject obj_task;
    public Text txt_task;
    public SceneObject obj_GOGOGO;
    /// <summary>The time limit of a resource level in seconds.</summary>
    public int ResCdTime = 60;
    /// <summary>The picture of the keys for walking, which only the first hint shows.</summary>
    public SceneObject walkKeys;
    public GuideInfo guideMove = new();
    public GuideInfo guideAutoFight = new();

    /// <summary>Whether an enemy's drops are still to come; the win waits for them.</summary>
    public bool waitDrop;
    public bool dropSlow;
    /// <summary>The time left in the tower, from which the countdown continues after a quick-time event.</summary>
    public float endlessStoptime;

    private Action? removeListeners;

    private static bool IsTower => DataManager.Instance.gameMode == GameMode.无尽;
    private static GameResultData BattleData => LevelGoalManager.Instance!.gameResultData;

    public void RefreshTime()
    {
        txt_leftTime.Object.Hide();
        txt_levelGoal.text = "";
        if (IsPvp) return;
        ShowGoal();
        if (ModeRules.Current.IsWonOnTimeout)
        {
            RestartCountdown(ResCdTime);
            return;
        }
        var goals = LevelGoalManager.Instance!.CurLevelInfor.levelGoals;
        if (Array.Find(goals, IsTimeLimit) is { } limit)
        {
            RestartCountdown(limit.limitTm - BattleData.gameUsedTime);
            return;
        }
        StopRoutine(nameof(JustTimeDaoJiShi));
        // In modes without stars, CurLevelStarsInfors still belongs to the last level that has some.
        if (ModeRules.Current.HasStars && Array.FindLast(LevelGoalManager.Instance.CurLevelStarsInfors.levelGoals, IsTimeLimit) is { } star)
        {
            StartRoutine(nameof(JustTimeDaoJiShi), star.limitTm - BattleData.gameUsedTime);
        }
    }

    /// <summary>Shows the goal and, where it can be counted, the progress.</summary>
    private void ShowGoal()
    {
        if (IsPvp) return;
        if (ModeRules.Current.IsWonOnTimeout)
        {
            // Each defeated monster is paid, so there is no target number.
            txt_levelGoal.text = $"{Language.Of("击败怪物")}  <color=#FFFFFF>{BattleData.MonstersKilled}</color>";
            return;
        }
        var goals = LevelGoalManager.Instance!.CurLevelInfor.levelGoals;
        var (doneCount, totalCount) = goals.FirstOrDefault() switch
        {
            { chapterGoalType: ChapterGoalType.EnemyKillCnt } goal => (BattleData.MonstersKilled, goal.enemyKillCnt),
            { chapterGoalType: ChapterGoalType.EnemyWaveMutiple } goal => (BattleData.enemyWaveCnt, goal.waveMutiple),
            _ => (0, 0),
        };
        txt_levelGoal.text = GoalText(goals) + (totalCount > 0 ? $"  <color=#FFFFFF>{Math.Min(doneCount, totalCount)}/{totalCount}</color>" : "");
    }

    /// <summary>Shows only the goal for a moment. The controls are invisible, but they work.</summary>
    public void RefreshTask()
    {
        obj_GOGOGO.Hide();
        obj_task.Show();
        txt_task.text = GoalText(curLevelInfor.levelGoals);
        ShowControls(false);
        Tool.RunDelayed(this, () =>
        {
            ShowControls(true);
            obj_task.Hide();
            var profile = DataManager.Instance;
            if (profile.savePassChapterI == AutoFightLevel - 1 && profile.selectChapterI == AutoFightLevel) StartRoutine(ShowAutoFight());
            if (profile.IsNewPlayer) ShowWalkKeys();
        }, TaskSeconds, isIgnoreTimeScale: false);
    }

    /// <summary>Starts the countdown and stops a running one.</summary>
    public void RestartCountdown(float seconds) => RestartRoutine(nameof(LeftTimeDaoJiShi), seconds);

    /// <summary>Stops both clocks: time after the last hit must cost neither the battle nor a star.</summary>
    private void StopTimers()
    {
        StopRoutine(nameof(LeftTimeDaoJiShi));
        StopRoutine(nameof(JustTimeDaoJiShi));
    }

    /// <summary>Explains automatic fighting. Waits for the end of a running skill, then pauses the fight while the hint is open.</summary>
    private IEnumerator ShowAutoFight()
    {
        while (Fight?.CheckCanShowGift() == false) yield return null;
        Hint.Show(guideAutoFight);
        if (UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) PauseForHint();
    }

    /// <summary>Shows the keys for walking until the first step, unless the player has already walked.</summary>
    private void ShowWalkKeys()
    {
        if (yaoGan.HasWalked) return;
        walkKeys.Show();
        GuidePanel.Show(guideMove, PassEventType.OnlyClick, callBackShowFinger: null, walkKeys.Hide);
    }

    /// <summary>Makes the controls visible or invisible. They work in both cases.</summary>
    private void ShowControls(bool isVisible) => obj_normal.Get<CanvasGroup>()!.alpha = isVisible ? 1 : 0;

    private static bool IsTimeLimit(LevelGoalManager.LevelGoal goal) => goal.chapterGoalType == ChapterGoalType.TimeLimit;

    private static string GoalText(LevelGoalManager.LevelGoal[] goals)
        => goals.Length == 0 ? "" : LevelGoalManager.Instance!.GetLevelGoal(goals[0], isLevelTarget: true);

    private static string RemainingTimeText(float seconds) => Language.Label(Language.Of("剩余时间") + ":", Texts.ShortClock((int)seconds));

    private IEnumerator LeftTimeDaoJiShi(float leftTime)
    {
        txt_leftTime.Object.Show();
        do
        {
            if (IsTower) endlessStoptime = leftTime;
            txt_leftTime.text = RemainingTimeText(leftTime);
            if (leftTime <= AudibleSeconds) SoundManager.Play("interface/countdown");
            yield return Wait.Seconds(1);
            BattleData.gameUsedTime++;
            leftTime--;
        }
        while (leftTime > 0);
        CheckGameResult();
    }

    /// <summary>
    /// Counts the time for a star with a time limit. It shows nothing and doesn't end the battle. It counts one second more than the limit,
    /// after which the star is lost.
    /// </summary>
    private IEnumerator JustTimeDaoJiShi(float leftTime)
    {
        do
        {
            if (IsTower) endlessStoptime = leftTime;
            yield return Wait.Seconds(1);
            BattleData.gameUsedTime++;
            leftTime--;
        }
        while (leftTime > -1);
    }

    private void ShowGoEventCall(ShowGoEvent evt)
    {
        if (DataManager.Instance.gameMode == GameMode.剧情) obj_GOGOGO.SetActive(evt.show);
    }

    /// <summary>
    /// Subscribes to the events that must count even while the HUD is hidden, as it is when the hero has fallen. Otherwise enemies that die
    /// then would be missing, and the battle could never be won. A boss that comes then would have no life bar, and another one's name.
    /// </summary>
    private void ListenWhileHidden()
    {
        (string Tag, OnEvent Handler)[] subscriptions =
        [
            (KillEnemyEvent.EVENT_TAG, (_, evt) => KillEnemyEventCall((KillEnemyEvent)evt)),
            (BossHpChange.EVENT_TAG, (_, evt) => BossHpChangeEventCall((BossHpChange)evt)),
            (EventTags.EnemyWaves, (_, _) => EnemyWavesCall()),
            (DropItemRegisterEvent.EVENT_TAG, (_, evt) => RegistDropItemCall((DropItemRegisterEvent)evt)),
        ];
        foreach (var (tag, handler) in subscriptions)
        {
            UGameEventDispatcher.addListener(tag, handler);
            removeListeners += () => UGameEventDispatcher.removeListener(tag, handler);
        }
    }

    private void KillEnemyEventCall(KillEnemyEvent evt)
    {
        BattleData.AddEnemyCount(evt.enemyType, 1);
        ShowGoal();
        CheckSuccess();
    }

    private void EnemyWavesCall()
    {
        BattleData.enemyWaveCnt++;
        ShowGoal();
        CheckSuccess();
    }

    private void PlayerReachEndCall()
    {
        BattleData.reachToEnd = true;
        CheckGameResult();
    }

    private void RegistDropItemCall(DropItemRegisterEvent evt)
    {
        if (evt.dropState == DropState.注册) waitDrop = true;
        if (evt.dropState != DropState.结束) return;
        waitDrop = false;
        CheckSuccess();
    }

    /// <summary>Checks whether the battle is won. Drops have to be collected first.</summary>
    public void CheckSuccess()
    {
        if (isEndGame || !Object.ActiveInTree) return;
        if (!LevelGoalManager.Instance!.IsFinishedTarget(curLevelInfor.levelGoals)) return;
        if (waitDrop)
        {
            StopTimers();
            DravoLog.Log("wait drop");
            ShowSlowMotion();
            dropSlow = true;
            Send(new DropItemRegisterEvent(DropState.缓速));
            return;
        }
        ReportResult(isSuccess: true);
    }

    /// <summary>Checks goals that were reached while no hero was standing, as soon as the revived or next one is up.</summary>
    public void CheckMissedSuccess() => Tool.RunDelayed(this, CheckSuccess, ReviveSeconds, isIgnoreTimeScale: false);

    /// <summary>Decides the battle when the time is up or the end of the road is reached.</summary>
    public void CheckGameResult()
    {
        if (isEndGame) return;
        var isWon = LevelGoalManager.Instance!.IsFinishedTarget(curLevelInfor.levelGoals);
        ReportResult(isWon);
        if (isWon) return;
        Tool.RunDelayed(this, () => StoryPanel.Show(StoryPosition.关卡失败前, ShowDefeat), SecondsBeforeDefeat, isIgnoreTimeScale: true);
    }
}
