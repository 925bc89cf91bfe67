namespace Game.Screens;

/// <summary>The buttons that lead on from the result.</summary>
public sealed partial class GameResultPanel
{
    /// <summary>The levels that unlock something in the lobby when they are first won, on normal and on hard.</summary>
    private static readonly int[] UnlockingLevels = [3, 4, 5, 6, 8, 9, 10, 11, 13, 14, 15, 16];
    private static readonly int[] UnlockingHardLevels = [0, 2];

    public SceneObject objNextLevelBtn;
    public Text txt_next;
    public SceneObject objAgainBtn;
    public SceneObject obj_strongerBtn;
    /// <summary>The second button: to the lobby if the main button leads to the map, and to the map if it leads to the lobby.</summary>
    public SceneObject btn_back;
    public SceneObject btn_map;
    /// <summary>Shown after a defeat.</summary>
    public SceneObject btn_levels;
    public GuideInfo guideBack12;
    public GuideInfo guideBack3;

    /// <summary>Whether this victory has unlocked something in the lobby.</summary>
    public bool isContinue { get; private set; }

    private static bool IsTower => Profile.gameMode == GameMode.无尽;
    private bool LeadsToLobby => !IsTower && IsFeyn && (Profile.savePassChapterI < 1 || isContinue);

    public void OnclickNextLevel()
    {
        DravoLog.Log(Texts.Of(Profile.savePassChapterI));
        BattleExit.Leave(this, LeadsToLobby ? SelectRolePanel.Show : ModeRules.Current.OpenLevels);
    }

    public void OnClickToContinue() => BattleExit.ToLevels(this);

    public void OnClickToTryAgain() => BattleExit.Leave(this, SelectRolePanel.Show);

    public void OnClickToLvUp() => StrongerPanel.Show(isResult: true);

    public override void OnClose()
    {
        Profile.isNeedShowUiCome = true;
        PanelAnim.Close(this, () => BattleExit.Leave(this, SelectRolePanel.Show));
    }

    private void RefreshButtons()
    {
        obj_strongerBtn.SetActive(!RosterHero.IsStoryBoss((int)Profile.CurPlayerId));
        objNextLevelBtn.SetActive(isSuccess);
        txt_next.text = LeadsToLobby ? "回大厅" : "选关";
        btn_back.SetActive(isSuccess && !LeadsToLobby);
        btn_map.SetActive(isSuccess && LeadsToLobby);
        objAgainBtn.SetActive(!isSuccess);
        btn_levels.SetActive(!isSuccess);
    }

    private bool UnlocksInLobby()
    {
        var level = Profile.selectChapterI;
        return (level == Profile.savePassChapterI + 1 && UnlockingLevels.Contains(level))
            || (IsHard && level == Profile.savePassDiffChapterI + 1 && UnlockingHardLevels.Contains(level));
    }

    /// <summary>Shows a hint after each of the first three levels. A victory in the third also makes the button to the lobby gold.</summary>
    private void ShowReturnHint()
    {
        var passedLevel = Profile.savePassChapterI;
        var level = Profile.selectChapterI;
        if (passedLevel > 1 || (passedLevel == 1 && level != 2)) return;
        var step = isSuccess && passedLevel != 0 ? guideBack3 : guideBack12;
        if (!isSuccess)
        {
            step.guideMessage = "瓦伦：输了不丢人。回去练练，再来。";
        }
        else if (passedLevel == 1)
        {
            step.guideMessage = "瓦伦：做的不错，但你需要变得更强。让我们前往强化界面，提升当前卢玛隆的能力。";
            // The hint leads to the lobby, so the button for it becomes the gold one, with the key.
            NextButton.Highlight(objNextLevelBtn, isNext: false);
            NextButton.Highlight(btn_back, isNext: true);
            btn_back.Add<DelayedHotkey>();
        }
        StartRoutine(ShowWhenOnTop(() =>
        {
            var buttonAfterVictory = passedLevel == 1 ? btn_back : objNextLevelBtn;
            step.tf_guideTarget = (isSuccess ? buttonAfterVictory : objAgainBtn).Transform;
            Hint.Show(step);
        }, HintDelaySeconds));
    }
}
