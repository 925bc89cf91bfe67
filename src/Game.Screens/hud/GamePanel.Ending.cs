namespace Game;

/// <summary>How a battle ends: the death of the last hero, the steps of a win, and the result screen of each mode.</summary>
public sealed partial class GamePanel
{
    private const float SecondsBeforeDefeat = 1.5f;
    private const float SecondsAfterDeath = 1;
    private const float BandSeconds = 1;
    private const float FrameSeconds = 0.4f;
    /// <summary>From this floor on the tower is entered some floors below the best one.</summary>
    private const int HighFloor = 15;
    private const int FloorsBack = 5;

    /// <summary>The win band.</summary>
    public SceneObject obj_uiWin;

    private void TellResult(bool isSuccess)
    {
        obj_normal.Hide();
        // A show that ends with the battle would bring them back.
        ShowControls(false);
        if (isSuccess) Tween.Fade(frame, 0, FrameSeconds).Unscaled();
        UGameEventDispatcher.dispatcherEvent(null, new GameResultEvent(isSuccess));
    }

    private void PlayerDeadCall()
    {
        var profile = DataManager.Instance;
        switch (profile.gameMode)
        {
            case GameMode.PVP: return;
            case GameMode.BOSS or GameMode.无尽:
                TellResult(false);
                Tool.RunDelayed(this, ShowDefeat, SecondsAfterDeath, true);
                return;
            case GameMode.终极试炼:
                HidePanelSelf();
                SendNextChallenger(profile);
                return;
            default:
                Battle.noDead = false;
                HidePanelSelf();
                RevivePanel.Show();
                return;
        }
    }

    /// <summary>The final challenge goes on as long as there is a hero who hasn't fallen.</summary>
    private static void SendNextChallenger(DataManager profile)
    {
        var fallen = profile.RivalPlayerList;
        if (fallen.Count == profile.GetHaveRoleId().Count)
        {
            RevivePanel.Show();
            return;
        }
        profile.RivalPlayerList = [.. fallen, profile.FinalChallengeRoleId];
        FinalChallengeSelectRolePanel.Show();
    }

    private void GameWinEventCall(GameWinEvent evt)
    {
        switch (evt.step)
        {
            case WinStep.StartSlowMotion:
                isEndGame = true;
                if (!dropSlow) ShowSlowMotion();
                break;
            case WinStep.NoticeUIShowBand:
                obj_uiWin.Show();
                if (qte.Exists() && qte.obj_bossQteMid.ActiveSelf) Send(new BossQTEEvent(BossQTEStep.End));
                Tool.RunDelayed(this, obj_uiWin.Hide, BandSeconds, false);
                break;
            case WinStep.NoticeUIShowStory:
                if (IsShown(nameof(StoryPanel))) break;
                StoryPanel.Show(StoryPosition.关卡胜利前,
                    static () => UGameEventDispatcher.dispatcherEvent(null, new GameWinEvent(WinStep.UIEndStory)), NoBoss);
                break;
            case WinStep.NoticeUIShowResult:
                ShowVictory();
                // What is left of him goes with him into the next fight.
                if (DataManager.Instance.gameMode == GameMode.终极试炼) playerHP.RecorderPlayerHp();
                break;
        }
    }

    /// <summary>For whoever works on what follows a battle: it is won at once.</summary>
    public void TestGameWin() => ShowVictory();

    private void ShowSlowMotion()
    {
        go_slowMotion ??= obj_slowMotion.Copy(Transform);
        // It darkens the picture, not the bars over it.
        go_slowMotion.Transform.SetAsFirstSibling();
        go_slowMotion.Show();
    }

    private void ShowVictory()
    {
        isEndGame = false;
        HidePanelSelf();
        switch (DataManager.Instance.gameMode)
        {
            case GameMode.剧情: GameResultPanel.Show(true); break;
            case GameMode.BOSS: BossResultPanel.Show(true); break;
            case GameMode.经验 or GameMode.金币 or GameMode.水晶: ResModelResultPanel.Show(true); break;
            case GameMode.组队: EquipResultPanel.Show(true); break;
            case GameMode.无尽:
                KeepFloor(DataManager.Instance);
                EndlessResultPanel.Show(true);
                break;
            case GameMode.元素试炼: ElementResultPanel.Show(true); break;
            case GameMode.终极试炼: FinalChallengeResultPanel.Show(true); break;
        }
    }

    private void ShowDefeat()
    {
        HidePanelSelf();
        switch (DataManager.Instance.gameMode)
        {
            case GameMode.剧情 or GameMode.PVP: GameResultPanel.Show(false); break;
            case GameMode.BOSS: BossResultPanel.Show(false); break;
            // What was collected stays his.
            case GameMode.经验 or GameMode.金币 or GameMode.水晶: ResModelResultPanel.Show(true); break;
            case GameMode.无尽 when !IsShown(nameof(LoadingPanel)):
                DataManager.Instance.EndlessAutoFight = 0;
                EndlessResultPanel.Show(false);
                break;
            case GameMode.元素试炼: ElementResultPanel.Show(false); break;
            case GameMode.终极试炼: FinalChallengeResultPanel.Show(false); break;
        }
    }

    private void KeepFloor(DataManager profile)
    {
        profile.EndlessAutoFight = obj_autoFightSign.ActiveSelf ? 1 : 0;
        var floor = profile.selectChapterI + 1;
        var isBest = floor > profile.savePassEndlessChapter;
        if (isBest) profile.savePassEndlessChapter = floor;
        profile.saveHisPassEndless = isBest && floor >= HighFloor ? floor - FloorsBack : floor;
        profile.SetSaveData();
        if (isBest) profile.CheckEndlessTime();
        else profile.CheckHisEndlessTime();
    }
}
