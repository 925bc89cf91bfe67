using System.Collections;

namespace Game.Screens;

/// <summary>The quick attack: a reeling boss is struck in the sky, as often as the player taps.</summary>
public sealed partial class GamePanel
{
    /// <summary>They strike with a blade.</summary>
    private static readonly ItemIdEnum[] Swordsmen = [ItemIdEnum.瓦伦, ItemIdEnum.斐恩薇丝, ItemIdEnum.斐恩芮珂, ItemIdEnum.罗克];

    public SoundClip? ac_bossQteBgm;
    public SoundClip? ac_qteDaoGuang;
    public SoundClip? ac_qteQuanTou;
    /// <summary>Seconds in which he must answer.</summary>
    public float bossQteBtnWaitTime = 3;

    /// <summary>The parts of both shows. There are none in a duel of players.</summary>
    public BossQTEPanel? qte { get; set; }

    private int bossQteCombo;
    private IDisposable? prompt;

    private void BossQTEEventCall(BossQTEEvent evt)
    {
        switch (evt.step)
        {
            case BossQTEStep.NoticeUI: StartRoutine(nameof(ShowBossQteStart)); break;
            case BossQTEStep.Start:
                SoundManager.self.TemporaryBgAc(true);
                HoldFloorTime();
                Send(new BossQteRemoveRuneEvent(false));
                SoundManager.self.SetPlayBgAC(ac_bossQteBgm);
                break;
            case BossQTEStep.StartUp: obj_normal.Hide(); break;
            case BossQTEStep.MidStart: ShowBossQTEMid(); break;
            case BossQTEStep.End: qte!.obj_bossQteMid.Hide(); break;
            case BossQTEStep.MoveToGround:
                if (!LevelGoalManager.Instance!.IsFinishedTarget(curLevelInfor.levelGoals)) obj_normal.Show();
                RunFloorTime();
                Send(new BossQteRemoveRuneEvent(true));
                SoundManager.self.TemporaryBgAc(false);
                break;
        }
    }

    /// <summary>In the very first level the prompt waits; later it is soon gone.</summary>
    private IEnumerator ShowBossQteStart()
    {
        StopTheFight();
        qte!.obj_bossQteStart.Show();
        if (DataManager.Instance.savePassChapterI < 0)
        {
            Teach(qte.guideBossQte);
            yield break;
        }
        PromptClock.Run(qte.obj_bossQteStart, bossQteBtnWaitTime);
        yield return Seen(bossQteBtnWaitTime);
        prompt?.Dispose();
        qte.obj_bossQteStart.Hide();
        qte.obj_bossQteFailed.Hide();
        qte.obj_bossQteFailed.Show();
    }

    public void OnClickToStartBossQTE()
    {
        StopRoutine(nameof(ShowBossQteStart));
        prompt?.Dispose();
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
        qte.qteComboNum.Show(++bossQteCombo);
        qte.anim_qteCombo.Restart();
        var isBlade = Swordsmen.Contains(DataManager.Instance.CurPlayerId);
        var effect = isBlade ? qte.obj_bossQteEffectDaoGuang : qte.obj_bossQteEffectQuanTou;
        effect.Hide();
        effect.Transform.Position = qte.HitPlace();
        effect.Show();
        SoundManager.self.SetEffectAC(isBlade ? ac_qteDaoGuang : ac_qteQuanTou);
    }

    /// <summary>Until the prompt is answered or gone.</summary>
    private void StopTheFight()
    {
        obj_qteMask.Hide();
        prompt?.Dispose();
        prompt = GameSpeed.Hold(this, SpeedReason.Pause, 0);
    }

    /// <summary>The fight goes on.</summary>
    public void TipPauseCallBack() => prompt?.Dispose();

    /// <summary>On the tower the clock of the floor stands still during a show.</summary>
    private void HoldFloorTime()
    {
        if (IsTower) StopRoutine(nameof(LeftTimeDaoJiShi));
    }

    private void RunFloorTime()
    {
        if (IsTower && !isEndGame) RestartCountdown(endlessStoptime);
    }
}
