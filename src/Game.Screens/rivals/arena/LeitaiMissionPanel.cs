namespace Game.Screens;

/// <summary>Three small goals a day in the arena, each with the same reward.</summary>
public sealed class LeitaiMissionPanel : UPanelBase<LeitaiMissionPanel>
{
    private const int MissionCount = 3;
    private const int Iron = (int)ItemIdEnum.精铁石;

    public SceneObject[] missionOverBtns = [];
    public SceneObject[] missionProcessBtns = [];
    /// <summary>The progress of each mission, like "1/3".</summary>
    public Text[] missionTexts = [];
    /// <summary>For testing: the mission that <see cref="AddMissionProcess"/> advances.</summary>
    public int AddTestMission;

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Whether something can be claimed now.</summary>
    public static bool HasReward => Enumerable.Range(0, MissionCount).Any(CanClaim);

    public static void Show()
    {
        Open().RefreshMissionBtn();
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
    }

    public void RefreshMissionBtn()
    {
        for (var i = 0; i < MissionCount; i++)
        {
            missionOverBtns[i].SetActive(CanClaim(i));
            missionProcessBtns[i].SetActive(!Profile.IsLeitaiMissionComplete(i));
            var goal = DataManager.LeitaiMissionGoal(i);
            missionTexts[i].text = $"{Math.Min(Profile.GetLeiTaiMissionProcess(i), goal)}/{goal}";
        }
    }

    public void OnClickGetMissionReward(int i)
    {
        if (CanClaim(i))
        {
            Profile.SetGetLeitaiReward(i);
            RewardPopUp.Give(new RewardAttr(UConstants.DIAMOND_ID, 30), new RewardAttr(Iron, 100));
        }
        RefreshMissionBtn();
    }

    /// <summary>Does nothing: the arena, where missions are done, is right below this screen.</summary>
    public void OnClickGetMission(int i) { }

    public void AddMissionProcess() => Profile.AddLeitaiProcess(AddTestMission, amount: 1);

    public void OnClickClose()
    {
        CurrencyPanel.Show();
        GoBack(destroyOnHide: true);
        if (UPanelManager.Instance!.IsOpen(nameof(LeitaiPanel))) LeitaiPanel.Instance!.RefreshNews();
    }

    public override void OnClose() => OnClickClose();

    protected override void _OnEnable() => StartRoutine(Midnight.Watch(RefreshMissionBtn));

    private static bool CanClaim(int i) => Profile.IsLeitaiMissionComplete(i) && !Profile.IsGetLeitaiReward(i);
}
