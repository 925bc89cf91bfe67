using System.Collections;

namespace Game.Screens;

/// <summary>What the level asks for, the time that runs, and what of it is done.</summary>
public sealed partial class GamePanel
{
    private const float TaskSeconds = 3;
    /// <summary>The level before which the fight that goes by itself is explained.</summary>
    private const int AutoFightLevel = 10;
    /// <summary>The last seconds of a battle can be heard.</summary>
    private const int HeardSeconds = 5;

    public Text txt_leftTime;
    public Text txt_levelGoal;
    public SceneObject obj_task;
    public Text txt_task;
    public SceneObject obj_GOGOGO;
    /// <summary>Seconds of a resource level.</summary>
    public int ResCdTime = 60;
    /// <summary>The keys that walk; only the first hint shows them.</summary>
    public SceneObject walkKeys;
    public GuideInfo guideMove = new();
    public GuideInfo guideAutoFight = new();

    /// <summary>Something that fell is still in the air; the win waits for it.</summary>
    public bool waitDrop;
    public bool dropSlow;
    /// <summary>What was left of the tower's time when a quick attack stopped it.</summary>
    public float endlessStoptime;

    private Action? stopCounting;

    private static bool IsTower => DataManager.Instance.gameMode == GameMode.无尽;
    private static GameResultData Battle => LevelGoalManager.Instance!.gameResultData;

    public void RefreshTime()
    {
        txt_leftTime.Object.Hide();
        txt_levelGoal.text = "";
        if (IsPvp) return;
        ShowGoal();
        if (ModeRules.Current.IsForTime)
        {
            RestartCountdown(ResCdTime);
            return;
        }
        var goals = LevelGoalManager.Instance!.CurLevelInfor.levelGoals;
        if (Array.Find(goals, IsTimeLimit) is { } limit)
        {
            RestartCountdown(limit.limitTm - Battle.gameUsedTime);
            return;
        }
        StopRoutine(nameof(JustTimeDaoJiShi));
        // Modes without stars would count for the last level that has some.
        if (ModeRules.Current.HasStars && Array.FindLast(LevelGoalManager.Instance.CurLevelStarsInfors.levelGoals, IsTimeLimit) is { } star)
        {
            StartRoutine(nameof(JustTimeDaoJiShi), star.limitTm - Battle.gameUsedTime);
        }
    }

    /// <summary>The goal, and how much of it is done where it is counted.</summary>
    private void ShowGoal()
    {
        if (IsPvp) return;
        if (ModeRules.Current.IsForTime)
        {
            // Each one beaten pays.
            txt_levelGoal.text = $"{Language.Of("击败怪物")}  <color=#FFFFFF>{Battle.MonstersKilled}</color>";
            return;
        }
        var goals = LevelGoalManager.Instance!.CurLevelInfor.levelGoals;
        var (done, all) = goals.FirstOrDefault() switch
        {
            { chapterGoalType: ChapterGoalType.EnemyKillCnt } goal => (Battle.MonstersKilled, goal.enemyKillCnt),
            { chapterGoalType: ChapterGoalType.EnemyWaveMutiple } goal => (Battle.enemyWaveCnt, goal.waveMutiple),
            _ => (0, 0),
        };
        txt_levelGoal.text = GoalInWords(goals) + (all > 0 ? $"  <color=#FFFFFF>{Math.Min(done, all)}/{all}</color>" : "");
    }

    /// <summary>For a moment the goal is all that is to be seen. The keys work meanwhile.</summary>
    public void RefreshTask()
    {
        obj_GOGOGO.Hide();
        obj_task.Show();
        txt_task.text = GoalInWords(curLevelInfor.levelGoals);
        ShowControls(false);
        Tool.RunDelayed(this, () =>
        {
            ShowControls(true);
            obj_task.Hide();
            var profile = DataManager.Instance;
            if (profile.savePassChapterI == AutoFightLevel - 1 && profile.selectChapterI == AutoFightLevel) StartRoutine(ShowAutoFight());
            if (profile.savePassChapterI < 0) ShowWalkKeys();
        }, TaskSeconds, false);
    }

    /// <summary>Never two at once.</summary>
    public void RestartCountdown(float seconds)
    {
        StopRoutine(nameof(LeftTimeDaoJiShi));
        StartRoutine(nameof(LeftTimeDaoJiShi), seconds);
    }

    /// <summary>What comes after the last blow costs neither the battle nor a star.</summary>
    private void StopTheClocks()
    {
        StopRoutine(nameof(LeftTimeDaoJiShi));
        StopRoutine(nameof(JustTimeDaoJiShi));
    }

    /// <summary>Nobody is beaten while he reads, and no skill is cut in two.</summary>
    private IEnumerator ShowAutoFight()
    {
        while (Fight?.CheckCanShowGift() == false) yield return null;
        Hint.Show(guideAutoFight);
        if (UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) StandStill();
    }

    /// <summary>They go with the first step, and whoever has walked needs none.</summary>
    private void ShowWalkKeys()
    {
        if (yaoGan.HasWalked) return;
        walkKeys.Show();
        GuidePanel.Show(guideMove, PassEventType.OnlyClick, null, walkKeys.Hide, 100, 100, false);
    }

    /// <summary>The controls are there, seen or not.</summary>
    private void ShowControls(bool isSeen) => obj_normal.Get<CanvasGroup>()!.alpha = isSeen ? 1 : 0;

    private static bool IsTimeLimit(LevelGoalManager.LevelGoal goal) => goal.chapterGoalType == ChapterGoalType.TimeLimit;

    private static string GoalInWords(LevelGoalManager.LevelGoal[] goals)
        => goals.Length == 0 ? "" : LevelGoalManager.Instance!.GetLevelGoal(goals[0], true);

    private static string TimeInWords(float seconds) => Language.Label(Language.Of("剩余时间") + ":", Texts.Minutes((int)seconds));

    private IEnumerator LeftTimeDaoJiShi(float leftTime)
    {
        txt_leftTime.Object.Show();
        do
        {
            if (IsTower) endlessStoptime = leftTime;
            txt_leftTime.text = TimeInWords(leftTime);
            if (leftTime <= HeardSeconds) SoundManager.Play("interface/countdown");
            yield return Wait.Seconds(1);
            Battle.gameUsedTime++;
        }
        while (--leftTime > 0);
        CheckGameResult();
    }

    /// <summary>Counts until a star that asks for speed is gone. It shows nothing and decides nothing.</summary>
    private IEnumerator JustTimeDaoJiShi(float leftTime)
    {
        do
        {
            if (IsTower) endlessStoptime = leftTime;
            yield return Wait.Seconds(1);
            Battle.gameUsedTime++;
        }
        while (--leftTime > -1);
    }

    private void ShowGoEventCall(ShowGoEvent evt)
    {
        if (DataManager.Instance.gameMode == GameMode.剧情) obj_GOGOGO.SetActive(evt.show);
    }

    /// <summary>The HUD is away while the hero lies there himself. What falls meanwhile counts too, or the battle could never be won.</summary>
    private void CountAlways()
    {
        (string Tag, OnEvent Answer)[] news =
        [
            (KillEnemyEvent.EVENT_TAG, (_, evt) => KillEnemyEventCall((KillEnemyEvent)evt)),
            (EventTags.EnemyWaves, (_, _) => EnemyWavesCall()),
            (DropItemRegisterEvent.EVENT_TAG, (_, evt) => RegistDropItemCall((DropItemRegisterEvent)evt)),
        ];
        foreach (var (tag, answer) in news)
        {
            UGameEventDispatcher.addListener(tag, answer);
            stopCounting += () => UGameEventDispatcher.removeListener(tag, answer);
        }
    }

    private void KillEnemyEventCall(KillEnemyEvent evt)
    {
        Battle.AddEnemyCount(evt.enemyType, 1);
        ShowGoal();
        CheckSuccess();
    }

    private void EnemyWavesCall()
    {
        Battle.enemyWaveCnt++;
        ShowGoal();
        CheckSuccess();
    }

    private void PlayerReachEndCall()
    {
        Battle.reachToEnd = true;
        CheckGameResult();
    }

    private void RegistDropItemCall(DropItemRegisterEvent evt)
    {
        if (evt.dropState == DropState.注册) waitDrop = true;
        if (evt.dropState != DropState.结束) return;
        waitDrop = false;
        CheckSuccess();
    }

    /// <summary>What fell has to be collected before the battle is won.</summary>
    public void CheckSuccess()
    {
        if (isEndGame || !Object.ActiveInTree || !LevelGoalManager.Instance!.IsFinishedTarget(curLevelInfor.levelGoals)) return;
        if (waitDrop)
        {
            StopTheClocks();
            DravoLog.Log("wait drop");
            ShowSlowMotion();
            dropSlow = true;
            Send(new DropItemRegisterEvent(DropState.缓速));
            return;
        }
        TellResult(true);
    }

    /// <summary>The time is over, or the end of the road is reached.</summary>
    public void CheckGameResult()
    {
        if (isEndGame) return;
        var isWon = LevelGoalManager.Instance!.IsFinishedTarget(curLevelInfor.levelGoals);
        TellResult(isWon);
        if (isWon) return;
        Tool.RunDelayed(this, () => StoryPanel.Show(StoryPosition.关卡失败前, ShowDefeat), SecondsBeforeDefeat, true);
    }
}
