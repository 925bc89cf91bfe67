namespace Game.Screens;

/// <summary>The lobby's buttons to other screens.</summary>
public sealed partial class SelectRolePanel
{
    /// <summary>After this level, other modes than the story are available.</summary>
    private const int ModesUnlockStage = 5;
    private const int WelfareUnlockStage = 3;

    public SceneObject obj_PVP;
    public SceneObject obj_rok;
    public SceneObject obj_Sign;
    public SceneObject obj_dayMission;
    public SceneObject obj_email;
    public SceneObject obj_worldRank;
    public SceneObject obj_notice;
    public SceneObject[] obj_videoAd = [];

    public void OnClickToStartGame()
    {
        if (!Profile.CheckAllRoleCount(1))
        {
            Tip.Show("尚未拥有角色");
            return;
        }
        CheckCurRoleUnlock();
        HidePanelSelf();
        if (Profile.savePassChapterI >= ModesUnlockStage)
        {
            SelectGameModePanel.Show();
            return;
        }
        Profile.gameMode = GameMode.剧情;
        SelectLevelPanel.Show();
    }

    /// <summary>If the player doesn't own the current hero, selects the last owned one of the roster.</summary>
    public void CheckCurRoleUnlock()
    {
        if (IsOwned((int)Profile.CurPlayerId)) return;
        foreach (var hero in Profile.GetAllGetRole()) Profile.curPlayerI = Profile.GetPlayerIndex(hero);
    }

    public void OnClickToUpLv()
    {
        HidePanelSelf();
        LumaronUpgradePanel.Show(callBack: null, isClick: false);
    }

    public void OnClickToChangeRolePanel()
    {
        HidePanelSelf();
        RoleChangePanel.Show();
    }

    public void OnClickToPVP()
    {
        HidePanelSelf();
        Profile.gameMode = GameMode.PVP;
        PVPSelectPanel.Show();
    }

    public void OnClickLK()
    {
        HidePanelSelf();
        Profile.gameMode = GameMode.剧情;
        SelectLKLevelPanel.Show();
    }

    public void OnClickToPickCard()
    {
        HidePanelSelf();
        PickCardPanel.Show();
    }

    public void OnClickToPickBox()
    {
        HidePanelSelf();
        PickBoxPanel.Show(Show);
    }

    /// <summary>Hides the lobby, so that its hints don't appear over a mail.</summary>
    public void OnClickToEmail()
    {
        HidePanelSelf();
        EmailPanel.Show();
    }

    // These open over the lobby.
    public void OnClickToShop() => ShopPanel.Show(ShopPanel.RotatingStore);
    public void OnClickToFuLiPanel() => FuLiPanel.Show(FuLiType.每日签到奖励);
    public void OnClickToVipPanel() => FuLiPanel.Show(FuLiType.VIP特权);
    public void OnClickNotice() => USDKUtils.UCommon.ShowActivityPage(autoAlertTip: true);
    public void OnclickShowDayMission() => MissionPanel.Show();

    private void RefreshEntrances()
    {
        var passedStage = Profile.savePassChapterI;
        obj_PVP.SetActive(ModeRules.Of(GameMode.PVP).Gate!.IsOpen());
        obj_rok.SetActive(StoryLine.IsSecondUnlocked);
        obj_Sign.SetActive(passedStage >= WelfareUnlockStage);
        obj_dayMission.SetActive(MissionPanel.IsUnlocked);
        obj_notice.SetActive(PublisherPages.Has(PublisherPages.News));
        obj_email.SetActive(Profile.GetHaveEmailInfo(true).Count > 0);
        obj_videoAd[0].SetActive(FreeVideo.IsOffered(VideoWatchPos.SelectRoleVideo));
        StoryLine.ShowNextLevel(txt_nextLevel, obj_next);
    }
}
