using System.Collections;

namespace Game.Screens;

/// <summary>The boss: health bar, warning and name banner.</summary>
public sealed partial class GamePanel
{
    private const float ShieldSeconds = 0.5f;
    /// <summary>The index of the banner for bosses without one of their own.</summary>
    private const int DefaultBannerIndex = 10;

    public SceneObject obj_BossHp;
    public Text txt_bossName;
    public Image img_bossHead;
    public BossHpControl bossHpControl;
    public Image img_bossDefense;
    /// <summary>Flashes when the boss has lost a certain share of life.</summary>
    public SceneObject obj_BossHpDiffEffect;
    public TweenComponent anim_bossWarning;
    /// <summary>The boss's name and picture on the warning.</summary>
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
        // Bosses without a shield have a total of 0.
        var shieldRatio = boss.totalShieldValue > 0 ? (float)boss.curShieldValue / boss.totalShieldValue : 0;
        StopRoutine(nameof(RefreshBossShield));
        if (obj_BossHp.ActiveInTree) StartRoutine(nameof(RefreshBossShield), shieldRatio);
        else img_bossDefense.fillAmount = shieldRatio;
    }

    private IEnumerator RefreshBossShield(float target)
        => LerpRoutine.To(img_bossDefense.fillAmount, target, ShieldSeconds, fill => img_bossDefense.fillAmount = fill);

    private void BossHpDiffPercentCall() => obj_BossHpDiffEffect.Show();

    private void EarlyWarningEventCall(EarlyWarningEvent evt)
    {
        yaoGan.SetPlayerStop();
        txt_comingBoss.text = LevelGoalManager.Instance!.EnemyName(curBossType);
        ImageUtil.SetSprite(img_comingBoss, $"figure_monster_{(int)curBossType}");
        anim_bossWarning.Object.Show();
        SoundManager.self.SetEffectAC(ac_bossWarning);
        obj_normal.Hide();
        // The bars at the edges would show behind the warning, and the story scene after it doesn't need them either.
        frame.alpha = 0;
        AfterUnpaused(evt.duation, () =>
        {
            anim_bossWarning.Object.Hide();
            StoryPanel.Show(StoryPosition.Boss前, StartBossFight, curBossType);
        });
    }

    /// <summary>Begins the fight with the boss. Each boss of a level has its own music.</summary>
    private void StartBossFight()
    {
        frame.alpha = 1;
        if (curBossIndex >= curLevelInfor.boss_bgfight.Length) return;
        SoundManager.self.SetPlayBgAC(curLevelInfor.boss_bgfight[curBossIndex]);
        curBossIndex++;
    }

    private void ShowBossNameEventCall(ShowBossNameEvent evt)
    {
        var banner = Array.Find(obj_bossNameShow, template => template.Get<BossBanner>()!.boss == curBossType);
        if (banner == null) DravoLog.Error("boass name error", curBossType);
        clone_bossNameShow?.Destroy();
        clone_bossNameShow = (banner ?? obj_bossNameShow[DefaultBannerIndex]).Copy(tran_bossCome);
        clone_bossNameShow.Show();
        clone_bossNameShow.Get<BossBanner>()!.ShowName(curBossType);
        AfterUnpaused(evt.duation, () =>
        {
            clone_bossNameShow?.Destroy();
            clone_bossNameShow = null;
            obj_normal.Show();
        });
    }
}
