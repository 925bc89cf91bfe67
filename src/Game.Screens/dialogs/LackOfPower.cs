namespace Game.Screens;

/// <summary>The shared dialog's warning before a level that is too hard: play anyway, or get stronger.</summary>
public sealed class LackOfPower : Component
{
    public Text txt_targetPower;
    public Text txt_curPower;
    /// <summary>The gold button while the hero can get stronger; otherwise <see cref="btn_try"/> is gold.</summary>
    public SceneObject btn_stronger;
    public SceneObject btn_try;
    public GuideInfo curGuide;

    public Action? playGame { get; private set; }
    public Action? strenger { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Plays the selected level. If the hero is below the recommended power, a warning comes first.</summary>
    public static void WarnBefore(int hero, Action playGame, Action? onStronger = null)
    {
        if (Profile.GetPower(hero) >= LevelGoalManager.Instance!.CurLevelInfor.RecommendPower) playGame();
        else PushPanel.Show(PushPanel.PowerWarning, PanelName.无, "", playGame, onStronger);
    }

    public void Show(Action? playGame, Action? onStronger)
    {
        this.playGame = playGame;
        this.strenger = onStronger;
        txt_targetPower.text = Texts.Of(LevelGoalManager.Instance!.CurLevelInfor.RecommendPower);
        var leader = Profile.GetSelectRoleTeamIds()[0].roleId;
        DravoLog.Log(leader);
        Profile.curPlayerI = Profile.GetPlayerIndex(leader);
        txt_curPower.text = Texts.Of(Profile.GetPower(leader));
        var canGrow = StrongerItem.CanGrow;
        NextButton.Highlight(btn_stronger, canGrow);
        NextButton.Highlight(btn_try, !canGrow, "button_ghost");
        if (Profile.savePassChapterI == StrongerPanel.GuidedLevel && Profile.guideLevelCard == StrongerTutorial.Open)
        {
            Hint.Show(curGuide, () => Profile.guideLevelCard = StrongerTutorial.ChooseWay);
        }
    }

    public void OnClickToTryGame()
    {
        if (!TryClose()) return;
        playGame?.Invoke();
    }

    public void OnClickToStrengerPanel()
    {
        if (!TryClose()) return;
        strenger?.Invoke();
        StrongerPanel.Show(isResult: false);
    }

    public void OnClickToGoBack() => TryClose();

    /// <summary>Returns false for a second press while the dialog closes.</summary>
    private bool TryClose()
    {
        var dialog = GetInParents<PushPanel>(withHidden: true)!;
        if (!dialog.TryAnswer()) return false;
        dialog.OnClickToGoBack(PanelName.无);
        return true;
    }
}
