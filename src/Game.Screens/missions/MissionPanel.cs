using System.Collections;

namespace Game.Screens;

/// <summary>The missions of the day. Each one leads to the screen where it is done, pays a reward, and fills the bar with the four boxes.</summary>
public sealed partial class MissionPanel : UPanelBase<MissionPanel>
{
    private const MissionEveryDay GoldRun = MissionEveryDay.金币副本;

    public Transform content;
    public MissionItem item;
    public GuideInfo guideMission;
    public GuideInfo guideReward;
    public GuideInfo guideback;
    public ScrollView scroll;
    /// <summary>Claims all rewards that are ready, those of the boxes too. If there are none, <see cref="obj_nothing"/> is shown instead.</summary>
    public SceneObject btn_getAll;
    public SceneObject obj_nothing;

    public List<MissionItem> listItem { get; } = [];
    public List<MissionInfo> curListInfo { get; private set; } = [];

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Missions are available after level 3-1.</summary>
    public static bool IsUnlocked => Profile.savePassChapterI > 9;

    public static void Show() => Open().Init();

    public void Init()
    {
        InitData();
        InitItem();
        RefreshPanel();
    }

    public void InitData()
    {
        curListInfo =
        [
            .. Profile.GetListMissionByCompeletHave(isHave: 0, isCompelet: true),
            .. Profile.GetListMissionByCompeletHave(isHave: 0, isCompelet: false),
            .. Profile.GetListMissionByCompeletHave(isHave: 1, isCompelet: true),
        ];
        // A hint points at the gold run, so it comes first then.
        var hasGoldRunHint = Profile.guideMission is MissionTutorial.OpenGoldRun or MissionTutorial.Return;
        var goldRunIndex = curListInfo.FindIndex(static mission => mission.Id == GoldRun);
        if (hasGoldRunHint && goldRunIndex > 0)
        {
            (curListInfo[0], curListInfo[goldRunIndex]) = (curListInfo[goldRunIndex], curListInfo[0]);
        }
    }

    public void InitItem() => listItem.Fill(item, content, curListInfo, static (row, mission) => row.Init(mission));

    public void RefreshPanel()
    {
        num = Profile.MissionPoints;
        FillBar();
        RefreshBoxAni();
        RefreshBox();
        btn_getAll.SetActive(Profile.HasMissionReward);
        obj_nothing.SetActive(!btn_getAll.ActiveSelf);
        RestartRoutine(nameof(CheckeGuide));
    }

    public void OnClickToGetAll()
    {
        List<RewardAttr> missions = [.. Profile.GetListMissionByCompeletHave(isHave: 0, isCompelet: true).SelectMany(Profile.TakeMission)];
        List<RewardAttr> boxes = [.. Enumerable.Range(0, redPoints.Length).SelectMany(Profile.TakeMissionBox)];
        if (missions.Count + boxes.Count > 0)
        {
            GetNewPanel.Show(Claims.Combine(missions.Concat(boxes)), missions.Count > 0 ? GuideToBoxes : ShowBackHint);
        }
        Init();
    }

    /// <summary>Continues the tutorial once the player has seen the reward of a mission.</summary>
    public void GuideToBoxes()
    {
        if (Profile.guideMission == MissionTutorial.ClaimRewards) Hint.Show(guideReward, static () => Profile.guideMission = MissionTutorial.GoBack);
    }

    /// <summary>Ends the tutorial after the first box.</summary>
    private void ShowBackHint()
    {
        if (Profile.guideMission == MissionTutorial.GoBack) Hint.Show(guideback, static () => Profile.guideMission = MissionTutorial.Done);
    }

    public IEnumerator CheckeGuide()
    {
        yield return Wait.FrameEnd;
        scroll.VerticalPosition = 1;
        if (Profile.guideMission is not (MissionTutorial.OpenGoldRun or MissionTutorial.Return)) yield break;
        if (listItem.Find(static row => row.curInfo.Id == GoldRun) is not { Object.ActiveSelf: true } goldRunRow) yield break;
        if (Profile.guideMission == MissionTutorial.OpenGoldRun)
        {
            guideMission.tf_guideTarget = goldRunRow.btnGo.Transform;
            Hint.Show(guideMission, static () => Profile.guideMission = MissionTutorial.StartGoldRun);
        }
        else if (goldRunRow.obj_haveGot.ActiveSelf)
        {
            Profile.guideMission = MissionTutorial.ClaimRewards;
            guideMission.tf_guideTarget = goldRunRow.obj_haveGot.Transform;
            guideMission.guideMessage = "瓦伦：这份是你挣的。收下。";
            Hint.Show(guideMission);
        }
    }

    /// <summary>The lobby turns new experience into levels.</summary>
    public override void OnClose()
    {
        BackNavigation.Leave(this);
        if (UPanelManager.Instance!.IsOpen(nameof(SelectRolePanel))) SelectRolePanel.Instance!.RefreshExp();
    }

    protected override void _OnEnable()
    {
        // The shop, which leads here too, hides the currency bar.
        CurrencyPanel.Show();
        img_Process.fillAmount = 0;
    }
}
