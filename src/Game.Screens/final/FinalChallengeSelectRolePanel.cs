namespace Game.Screens;

/// <summary>Selects the hero who fights: before a level, or during one when a hero has fallen.</summary>
public sealed class FinalChallengeSelectRolePanel : UPanelBase<FinalChallengeSelectRolePanel>
{
    public FinalChallengeTeam team;
    /// <summary>Ends the level that is being fought.</summary>
    public SceneObject btn_over;
    public SceneObject btn_fight;

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Why the selected hero can't fight, or null. The player may not own the hero who is selected by default.</summary>
    private static string? BlockReason
    {
        get
        {
            if (Profile.RivalPlayerList.Contains(Profile.FinalChallengeRoleId)) return "当前人物已死亡";
            return UDataSupport.Instance.GetItemCount(Profile.FinalChallengeRoleId) <= 0 ? "当前角色尚未拥有" : null;
        }
    }

    public static void Show() => Open().Refresh();

    public void Refresh()
    {
        btn_over.SetActive(Profile.isGaming);
        team.Refresh();
    }

    public void OnClickConfirm()
    {
        if (BlockReason is { } blockReason)
        {
            Tip.Show(blockReason);
            return;
        }
        Profile.curPlayerI = Profile.GetPlayerIndex(Profile.FinalChallengeRoleId);
        if (Profile.isGaming)
        {
            HidePanelSelf(destroyOnHide: true);
            CommonMgr.mInstance.FIGHT!.SetFinalChallengeRevail();
            GamePanel.Instance!.CheckMissedSuccess();
        }
        else if (Profile.selectFinalChallengeI != Profile.NextFinalLevel)
        {
            // A new day has begun meanwhile and has reset the challenge.
            GoBack(FinalChallengeSelectPanel.Show, destroyOnHide: true);
        }
        else
        {
            StartFight();
        }
    }

    public void OnClickChallengeOver()
    {
        if (Profile.isGaming) BattleExit.ToLevels(this);
        else OnClose();
    }

    /// <summary>A fight can't go on without a hero, so closing confirms the selection.</summary>
    public override void OnClose()
    {
        if (Profile.isGaming) OnClickConfirm();
        else GoBack(destroyOnHide: true);
    }

    protected override void _Awake() => team.onRefreshed = () => NextButton.Highlight(btn_fight, BlockReason == null);

    private void StartFight()
    {
        HidePanelSelf(destroyOnHide: true);
        UPanelManager.Instance!.HidePanel<FinalChallengeSelectPanel>();
        Profile.EnterFinalFight();
        LoadingPanel.EnterBattle();
    }
}
