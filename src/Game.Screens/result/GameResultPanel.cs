using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>The result of a story battle: stars, drops, experience, and the buttons that lead on.</summary>
public sealed partial class GameResultPanel : UPanelBase<GameResultPanel>
{
    private const float HintDelaySeconds = 0.5f;
    private const float OfferDelaySeconds = 0.6f;

    public ResultStage stage;
    public Text txt_level;
    /// <summary>The longest combo.</summary>
    public Text txt_combo;
    /// <summary>Shown after a defeat: the power of the team, and the recommended power.</summary>
    public SceneObject obj_power;
    public Text txt_power;
    public Text txt_advised;
    public SceneObject[] successS = [];
    public SceneObject[] starConditionSuccess = [];
    public SceneObject[] starConditionFailed = [];
    public Text[] starConditions = [];
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public bool isSuccess { get; private set; }
    public int starCnt { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static LevelGoalManager Levels => LevelGoalManager.Instance!;
    private static bool IsFeyn => Profile.chapterType == ChapterLevelType.斐恩篇;
    private static bool IsHard => Profile.gameDiffculty == GameDiffculty.hard;

    public static void Show(bool isSuccess)
    {
        var panel = Open();
        panel.isSuccess = isSuccess;
        panel.Init();
    }

    /// <summary>The hints and buttons depend on the progress before this battle, so they are selected before the new progress is saved.</summary>
    public void Init()
    {
        specialBackFunction = OnClose;
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_failed);
        RefreshPanel();
        if (IsFeyn) ShowReturnHint();
        isContinue = isSuccess && IsFeyn && UnlocksInLobby();
        RefreshData();
        RefreshButtons();
        StartRoutine(ShowWhenOnTop(ShowOffers, OfferDelaySeconds));
        DravoLog.Log("发送过关日志");
        PlayLog.Send(isSuccess);
    }

    public void RefreshPanel()
    {
        stage.Show(isSuccess);
        ShowBattleInfo();
        CountStars();
        if (isSuccess)
        {
            Levels.CheckEliteTask();
            Profile.CountMission(MissionEveryDay.关卡挑战);
            GetResultReward();
        }
        rewardObj.SetActive(isSuccess);
        obj_power.SetActive(!isSuccess);
        txt_power.text = Texts.Of(Profile.GetTeamMaxPower());
        txt_advised.text = Texts.Of(Levels.CurLevelInfor.RecommendPower);
        RefreshVideo();
        RefreshExp(rollUp: false);
    }

    /// <summary>Waits, longer if the player has gone on to another screen, until he is back. Hints and offers would open over that screen.</summary>
    private IEnumerator ShowWhenOnTop(Action show, float delay)
    {
        yield return Wait.Seconds(delay);
        while (UPanelManager.Instance!.TopFullScreen("") != this) yield return null;
        show();
    }

    private void ShowBattleInfo()
    {
        var story = StoryLine.Current;
        txt_combo.text = Texts.Of(Levels.gameResultData.maxCombo);
        txt_level.text = $"{StoryLine.PageOf(story.SelectedLevel + 1) + 1}-{StoryLine.IndexOnPage(story.SelectedLevel + 1) + 1}";
    }

    /// <summary>The first star is the victory itself; only story and boss challenges have further ones.</summary>
    private void CountStars()
    {
        starCnt = 0;
        ShowStarCondition(0, Language.Of("完成关卡目标"), isSuccess);
        var goals = ModeRules.Current.HasStars ? Levels.CurLevelStarsInfors.levelGoals : [];
        for (var i = 1; i < starConditions.Length; i++)
        {
            var goal = i <= goals.Length ? goals[i - 1] : null;
            var description = goal == null ? "" : Levels.GetLevelGoal(goal, isLevelTarget: false);
            ShowStarCondition(i, description, goal != null && isSuccess && Levels.IsFinishedLevelGoal(goal));
        }
        for (var i = 0; i < successS.Length; i++)
        {
            successS[i].SetActive(i < starCnt);
            if (i >= starCnt) continue;
            successS[i].Transform.LocalScale = Vector3.Zero;
            var delay = 0.25f + 0.2f * i;
            var sound = $"interface/star_{i + 1}";
            Tween.Scale(successS[i].Transform, 1, 0.3f).Eased(Ease.OutBack).Delayed(delay).Unscaled();
            Tool.RunDelayed(this, () => SoundManager.Play(sound), delay, isIgnoreTimeScale: true);
        }
    }

    private void ShowStarCondition(int index, string text, bool isMet)
    {
        if (isMet) starCnt++;
        starConditions[index].text = text;
        starConditions[index].color = isMet ? Color.White : Palette.Faded;
        starConditionSuccess[index].SetActive(isMet);
        starConditionFailed[index].SetActive(!isMet && text != "");
    }
}
