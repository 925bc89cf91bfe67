namespace Game.Screens;

/// <summary>How a battle ends: the death of the last hero, the steps of a win, and the result.</summary>
public sealed partial class GamePanel
{
    private const float SecondsBeforeDefeat = 1.5f;
    private const float SecondsAfterDeath = 1;
    private const float BandSeconds = 1;
    private const float FrameFadeSeconds = 0.4f;

    /// <summary>The win band.</summary>
    public SceneObject obj_uiWin;

    /// <summary>Whether the battle is won and the result hasn't been shown yet.</summary>
    private bool isWon;

    /// <summary>Counts the win even if the player closes the window before the result is shown.</summary>
    protected override void OnQuit()
    {
        if (isWon) ShowVictory();
    }

    private void ReportResult(bool isSuccess)
    {
        isEndGame = true;
        // The end of its time reaches the battle as a defeat, but such a mode is won by it.
        isWon = isSuccess || ModeRules.Current.IsWonOnTimeout;
        StopTimers();
        obj_normal.Hide();
        // A quick-time event that ends with the battle would show the buttons again, so make them invisible too.
        ShowControls(false);
        if (isSuccess) Tween.Fade(frame, 0, FrameFadeSeconds).Unscaled();
        UGameEventDispatcher.dispatcherEvent(null, new GameResultEvent(isSuccess));
    }

    private void PlayerDeadCall()
    {
        // The battle may already be decided, for example because time ran out while the hero was falling.
        if (isEndGame) return;
        switch (ModeRules.Current.OnHeroDeath)
        {
            case HeroDeathAction.NextRound: return;
            case HeroDeathAction.Defeat:
                ReportResult(isSuccess: false);
                Tool.RunDelayed(this, ShowDefeat, SecondsAfterDeath, isIgnoreTimeScale: true);
                return;
            case HeroDeathAction.NextHero:
                HidePanelSelf();
                SendNextChallenger(DataManager.Instance);
                return;
            default:
                BattleData.noDead = false;
                HidePanelSelf();
                RevivePanel.Show();
                return;
        }
    }

    /// <summary>The final challenge continues with the next hero, as long as there is one that hasn't fallen.</summary>
    private static void SendNextChallenger(DataManager profile)
    {
        var fallenHeroIds = profile.RivalPlayerList;
        if (fallenHeroIds.Count == profile.GetHaveRoleId().Count)
        {
            RevivePanel.Show();
            return;
        }
        profile.RivalPlayerList = [.. fallenHeroIds, profile.FinalChallengeRoleId];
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
                Tool.RunDelayed(this, obj_uiWin.Hide, BandSeconds, isIgnoreTimeScale: false);
                break;
            case WinStep.NoticeUIShowStory:
                if (IsShown(nameof(StoryPanel))) break;
                StoryPanel.Show(StoryPosition.关卡胜利前,
                    static () => UGameEventDispatcher.dispatcherEvent(null, new GameWinEvent(WinStep.UIEndStory)));
                break;
            case WinStep.NoticeUIShowResult:
                ShowVictory();
                break;
        }
    }

    /// <summary>For testing: wins the battle at once.</summary>
    public void TestGameWin() => ShowVictory();

    private void ShowSlowMotion()
    {
        go_slowMotion ??= obj_slowMotion.Copy(Transform);
        // Put it behind the other parts of the HUD, so that it darkens only the battle.
        go_slowMotion.Transform.SetAsFirstSibling();
        go_slowMotion.Show();
    }

    private void ShowVictory()
    {
        isEndGame = false;
        isWon = false;
        HidePanelSelf();
        if (IsTower) SaveFloor(DataManager.Instance);
        // The hero's remaining life is kept for the next fight.
        if (DataManager.Instance.gameMode == GameMode.终极试炼) playerHP.RecorderPlayerHp();
        ModeRules.Current.ShowResult(true);
    }

    private void ShowDefeat()
    {
        isWon = false;
        HidePanelSelf();
        // A player who has left the battle in the meantime gets no result.
        if (IsShown(nameof(LoadingPanel))) return;
        if (IsTower) DataManager.Instance.EndlessAutoFight = 0;
        ModeRules.Current.ShowResult(ModeRules.Current.IsWonOnTimeout);
    }

    private void SaveFloor(DataManager profile)
    {
        profile.EndlessAutoFight = obj_autoFightSign.ActiveSelf ? 1 : 0;
        var floor = profile.selectChapterI + 1;
        var isBest = floor > profile.savePassEndlessChapter;
        if (isBest) profile.savePassEndlessChapter = floor;
        profile.saveHisPassEndless = isBest && floor >= Tower.MinBestForHeadStart ? floor - Tower.HeadStartGap : floor;
        profile.SetSaveData();
        if (isBest) profile.CheckEndlessTime();
        else profile.CheckHisEndlessTime();
    }
}
