using System.Collections;

namespace Game.Screens;

/// <summary>The quick-time attack: a staggered boss is hit in the air, once for each tap.</summary>
public sealed partial class GamePanel
{
    /// <summary>Heroes whose hits show a blade; those of others show a fist.</summary>
    private static readonly ItemIdEnum[] Swordsmen = [ItemIdEnum.瓦伦, ItemIdEnum.斐恩薇丝, ItemIdEnum.斐恩芮珂, ItemIdEnum.罗克];

    public SoundClip? ac_bossQteBgm;
    public SoundClip? ac_qteDaoGuang;
    public SoundClip? ac_qteQuanTou;
    /// <summary>How many seconds the player has to answer the prompt.</summary>
    public float bossQteBtnWaitTime = 3;

    /// <summary>The parts of both quick-time events. There are none in fights between players.</summary>
    public BossQTEPanel? qte { get; set; }

    private int bossQteCombo;
    private IDisposable? promptPause;

    private void BossQTEEventCall(BossQTEEvent evt)
    {
        switch (evt.step)
        {
            case BossQTEStep.NoticeUI: StartRoutine(nameof(ShowBossQteStart)); break;
            case BossQTEStep.Start:
                SoundManager.self.TemporaryBgAc(isStart: true);
                PauseFloorTimer();
                Send(new BossQteRemoveRuneEvent(_end: false));
                SoundManager.self.SetPlayBgAC(ac_bossQteBgm);
                break;
            case BossQTEStep.StartUp: obj_normal.Hide(); break;
            case BossQTEStep.MidStart: ShowBossQTEMid(); break;
            case BossQTEStep.End: qte!.obj_bossQteMid.Hide(); break;
            case BossQTEStep.MoveToGround:
                if (!LevelGoalManager.Instance!.IsFinishedTarget(curLevelInfor.levelGoals)) obj_normal.Show();
                StartFloorTimer();
                Send(new BossQteRemoveRuneEvent(_end: true));
                SoundManager.self.TemporaryBgAc(isStart: false);
                break;
        }
    }

    /// <summary>Shows the prompt. In the very first level it waits for the player; later it has a time limit.</summary>
    private IEnumerator ShowBossQteStart()
    {
        PauseForPrompt();
        qte!.obj_bossQteStart.Show();
        if (DataManager.Instance.IsNewPlayer)
        {
            ShowHint(qte.guideBossQte);
            yield break;
        }
        PromptTimer.Run(qte.obj_bossQteStart, bossQteBtnWaitTime);
        yield return WaitUnpaused(bossQteBtnWaitTime);
        promptPause?.Dispose();
        qte.obj_bossQteStart.Hide();
        qte.obj_bossQteFailed.Replay();
    }

    public void OnClickToStartBossQTE()
    {
        StopRoutine(nameof(ShowBossQteStart));
        promptPause?.Dispose();
        qte!.obj_bossQteStart.Hide();
        UGameEventDispatcher.dispatcherEvent(null, new BossQTEEvent(BossQTEStep.Start));
    }

    private void ShowBossQTEMid()
    {
        qte!.obj_bossQteMid.Show();
        qte.img_bossQteHead.sprite = img_bossHead.sprite;
        qte.obj_bossQteCombo.Hide();
        qte.obj_bossQteFightTips.Show();
        bossQteCombo = 0;
        qte.obj_bossQteEffectDaoGuang.Hide();
        qte.obj_bossQteEffectQuanTou.Hide();
    }

    public void OnClickToFightBossInQteMid()
    {
        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.ClickQTEHurtSky));
        qte!.obj_bossQteFightTips.Hide();
        qte.obj_bossQteCombo.Show();
        bossQteCombo++;
        qte.qteComboNum.Show(bossQteCombo);
        qte.anim_qteCombo.Restart();
        var usesBlade = Swordsmen.Contains(DataManager.Instance.CurPlayerId);
        var effect = usesBlade ? qte.obj_bossQteEffectDaoGuang : qte.obj_bossQteEffectQuanTou;
        effect.Transform.Position = qte.GetHitPosition();
        effect.Replay();
        SoundManager.self.SetEffectAC(usesBlade ? ac_qteDaoGuang : ac_qteQuanTou);
    }

    /// <summary>Pauses the fight until the prompt is answered or its time is up.</summary>
    private void PauseForPrompt()
    {
        HideMask();
        promptPause?.Dispose();
        promptPause = GameSpeed.Hold(this, SpeedReason.Pause, scale: 0);
    }

    /// <summary>Ends the pause.</summary>
    public void TipPauseCallBack() => promptPause?.Dispose();

    /// <summary>In the tower, stops the countdown of the floor during a quick-time event.</summary>
    private void PauseFloorTimer()
    {
        if (IsTower) StopRoutine(nameof(LeftTimeDaoJiShi));
    }

    private void StartFloorTimer()
    {
        if (IsTower && !isEndGame) RestartCountdown(endlessStoptime);
    }
}
