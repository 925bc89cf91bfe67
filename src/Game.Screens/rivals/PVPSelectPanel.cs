namespace Game.Screens;

/// <summary>Three ways to fight other players: ranked, in the arena, in the duel.</summary>
public sealed class PVPSelectPanel : UPanelBase<PVPSelectPanel>
{
    private const int ArenaUnlockLevel = 15;

    public Image img_stage;
    public Text txt_stage;
    public PlayerDetailInfoPanel detailPanel;
    public GuideInfo guideOnClickPvp;
    public CreatePvpNickName createPvpNickName;
    public SceneObject obj_lockLeitai;

    private static DataManager Profile => DataManager.Instance;

    public static void Show()
    {
        CurrencyPanel.Show();
        Open().Init();
    }

    /// <summary>Asks for a nickname first if the player has none.</summary>
    public void Init()
    {
        // The player's card must show the ranked team, even after a fight of another kind.
        Profile.pvpType = PVPType.普通;
        ShowPlayer();
        // The player may have chosen a name on another screen.
        createPvpNickName.Object.Hide();
        if (USDKUtils.UUser.IsNicknameMofifed && Profile.PVPRename != 0) RefreshPanel();
        else createPvpNickName.Show(RefreshPanel, isRole: false, isChange: false);
    }

    public void RefreshPanel()
    {
        ShowPlayer();
        if (Profile.guideFirstPVP == RankedTutorial.Fight) Hint.Show(guideOnClickPvp);
        if (Profile.guidePVP == RankedTeamTutorial.Fight) Hint.Show(guideOnClickPvp);
    }

    public void OnClickStart()
    {
        // For the first fight the player gets a trial hero.
        if (Profile.guideFirstPVP != RankedTutorial.Fight && Profile.GetRoleHaveCount() < 1)
        {
            Tip.Show("可出战角色不足");
            return;
        }
        HidePanelSelf();
        PVPPreparePanel.Show(isLose: false);
    }

    public void OnClickLeitaiPanel()
    {
        if (!CheckNetwork()) return;
        if (PlayerExperience.Level < ArenaUnlockLevel)
        {
            Tip.Show("角色15级开启!");
            return;
        }
        HidePanelSelf();
        LeitaiPanel.Show();
    }

    public void OnClickBucket()
    {
        if (!CheckNetwork()) return;
        HidePanelSelf();
        PVPJueDouPanel.Show();
    }

    public override void OnClose()
    {
        if (ChangeHeadIcon.CloseIfOpen()) return;
        if (createPvpNickName.Object.ActiveSelf) Tip.Show("请完成取名");
        else GoBack();
    }

    public override void OnReturn() => Show();

    private void ShowPlayer()
    {
        var division = Profile.pvpHelper.CurDivision;
        detailPanel.Show();
        ImageUtil.SetSprite(img_stage, DivisionBadge.Large(division));
        txt_stage.text = Profile.GetDivisionTxt(division, isLoading: false);
        obj_lockLeitai.SetActive(PlayerExperience.Level < ArenaUnlockLevel);
    }

    private static bool CheckNetwork()
    {
        if (USDKUtils.UCommon.IsHaveInternet) return true;
        Tip.Show("请检查网络连接!");
        return false;
    }
}
