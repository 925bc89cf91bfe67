using System.Collections;

namespace Game.Screens;

/// <summary>The boss: his bar, the warning before he comes, and his name.</summary>
public sealed partial class GamePanel
{
    private const float ShieldSeconds = 0.5f;
    /// <summary>Whose banner serves all who have none.</summary>
    private const int UsualBanner = 10;

    public SceneObject obj_BossHp;
    public Text txt_bossName;
    public Image img_bossHead;
    public BossHpControl bossHpControl;
    public Image img_bossDefense;
    /// <summary>Flashes when his life has fallen by a step.</summary>
    public SceneObject obj_BossHpDiffEffect;
    public TweenComponent anim_bossWarning;
    /// <summary>Who comes, on the warning.</summary>
    public Text txt_comingBoss;
    public Image img_comingBoss;
    public SoundClip? ac_bossWarning;
    public SceneObject[] obj_bossNameShow = [];
    public Transform tran_bossCome;

    private void BossHpChangeEventCall(BossHpChange evt)
    {
        var boss = evt.bossInfo;
        curBossType = boss.enemyType;
        if (!boss.show)
        {
            obj_BossHp.Hide();
            return;
        }
        if (!obj_BossHp.ActiveSelf)
        {
            obj_BossHp.Show();
            txt_bossName.text = LevelGoalManager.Instance!.EnemyName(boss.enemyType);
            ImageUtil.SetSprite(img_bossHead, LevelGoalManager.Instance.GetBossHeadSprite(boss.enemyType));
        }
        bossHpControl.RefreshBossHp(boss.curHp, boss.totalHp);
        if (qte.Exists()) qte.bossQteHpControl.RefreshBossHp(boss.curHp, boss.totalHp);
        // Without a shield there is nothing to divide by.
        var shield = boss.totalShieldValue > 0 ? (float)boss.curShieldValue / boss.totalShieldValue : 0;
        StopRoutine(nameof(RefreshBossShield));
        if (obj_BossHp.ActiveInTree) StartRoutine(nameof(RefreshBossShield), shield);
        else img_bossDefense.fillAmount = shield;
    }

    private IEnumerator RefreshBossShield(float target)
        => Glide.To(img_bossDefense.fillAmount, target, ShieldSeconds, fill => img_bossDefense.fillAmount = fill);

    private void BossHpDiffPercentCall() => obj_BossHpDiffEffect.Show();

    private void EarlyWarningEventCall(EarlyWarningEvent evt)
    {
        yaoGan.SetPlayerStop();
        txt_comingBoss.text = LevelGoalManager.Instance!.EnemyName(curBossType);
        ImageUtil.SetSprite(img_comingBoss, $"figure_monster_{(int)curBossType}");
        anim_bossWarning.Object.Show();
        SoundManager.self.SetEffectAC(ac_bossWarning);
        obj_normal.Hide();
        // Its bars would stick out behind the warning; the story before the boss needs none either.
        frame.alpha = 0;
        WhenSeen(evt.duation, () =>
        {
            anim_bossWarning.Object.Hide();
            StoryPanel.Show(StoryPosition.Boss前, BeginBoss, curBossType);
        });
    }

    /// <summary>Each boss of a level brings the next piece.</summary>
    private void BeginBoss()
    {
        frame.alpha = 1;
        if (curBossIndex < curLevelInfor.boss_bgfight.Length) SoundManager.self.SetPlayBgAC(curLevelInfor.boss_bgfight[curBossIndex++]);
    }

    private void ShowBossNameEventCall(ShowBossNameEvent evt)
    {
        var banner = Array.Find(obj_bossNameShow, one => one.Get<BossBanner>()!.boss == curBossType);
        if (banner == null) DravoLog.Error("boass name error", curBossType);
        clone_bossNameShow?.Destroy();
        clone_bossNameShow = (banner ?? obj_bossNameShow[UsualBanner]).Copy(tran_bossCome);
        clone_bossNameShow.Show();
        clone_bossNameShow.Get<BossBanner>()!.Tell(curBossType);
        WhenSeen(evt.duation, () =>
        {
            clone_bossNameShow?.Destroy();
            clone_bossNameShow = null;
            obj_normal.Show();
        });
    }
}
