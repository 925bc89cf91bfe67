namespace Game.Screens;

/// <summary>Who fights: before a level, and in the middle of one when a hero has fallen.</summary>
public sealed class FinalChallengeSelectRolePanel : UPanelBase<FinalChallengeSelectRolePanel>
{
    public FinalChallengeTeam team;
    /// <summary>Ends the level that is being fought.</summary>
    public SceneObject btn_over;

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().Refresh();

    public void Refresh()
    {
        btn_over.SetActive(Profile.isGaming);
        team.Refresh();
    }

    public void OnClickConfirm()
    {
        var hero = Profile.FinalChallengeRoleId;
        var isFallen = Profile.RivalPlayerList.Contains(hero);
        // Before anybody was chosen it is a hero whom most players have, not all.
        if (isFallen || UDataSupport.Instance.GetItemCount(hero) <= 0)
        {
            Tip.Show(isFallen ? "当前人物已死亡" : "当前角色尚未拥有");
            return;
        }
        Profile.curPlayerI = Profile.GetPlayerIndex(hero);
        if (Profile.isGaming)
        {
            HidePanelSelf(true);
            CommonMgr.mInstance.FIGHT!.SetFinalChallengeRevail();
        }
        else if (Profile.selectFinalChallengeI != Profile.NextFinalLevel)
        {
            // A new day has begun since, and with it the climb starts over.
            GoBack(FinalChallengeSelectPanel.Show, true);
        }
        else Begin();
    }

    public void OnClickChallengeOver()
    {
        if (Profile.isGaming) BattleExit.ToLevels(this);
        else OnClose();
    }

    /// <summary>In a fight somebody has to go on.</summary>
    public override void OnClose()
    {
        if (Profile.isGaming) OnClickConfirm();
        else GoBack(destroyOnHide: true);
    }

    private void Begin()
    {
        HidePanelSelf(true);
        UPanelManager.Instance!.HidePanel<FinalChallengeSelectPanel>();
        Profile.EnterFinalFight();
        LoadingPanel.EnterBattle();
    }
}
