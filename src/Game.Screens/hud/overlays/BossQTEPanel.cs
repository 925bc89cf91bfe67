using System.Numerics;

namespace Game.Screens;

/// <summary>
/// The parts of the two quick-time events with a boss: the attack in the air and the beam duel. The HUD runs both; this component passes
/// the clicks on.
/// </summary>
public sealed class BossQTEPanel : Component
{
    public SceneObject obj_bossQteStart;
    public SceneObject obj_bossQteFailed;
    public SceneObject obj_bossQteMid;
    public BossHpControl bossQteHpControl;
    public Image img_bossQteHead;
    public SceneObject obj_bossQteFightTips;
    public SceneObject obj_bossQteCombo;
    public TweenComponent anim_qteCombo;
    public ImageNunRoll qteComboNum;
    public SceneObject obj_bossQteEffectDaoGuang;
    public SceneObject obj_bossQteEffectQuanTou;
    /// <summary>Where hits land that aren't aimed with the mouse.</summary>
    public UIRect hitPlace;
    public GuideInfo guideBossQte;

    public SceneObject obj_lightFightQteStart;
    public SceneObject obj_lightFightQTE;
    /// <summary>Where the beams meet; its local x decides the duel.</summary>
    public Transform tf_lightQTE;
    /// <summary>The beams by color: five of heroes, two of bosses.</summary>
    public SceneObject[] obj_lights = [];
    public Image img_lightHero;
    public Image img_lightBoss;
    public GuideInfo guideLightFightQte;

    public bool IsPromptOpen => obj_bossQteStart.ActiveSelf || obj_lightFightQteStart.ActiveSelf || obj_lightFightQTE.ActiveSelf;

    private static GamePanel Hud => GamePanel.Instance!;

    public void Init() => Hud.qte = this;

    public void OnClickToStartBossQTE() => Hud.OnClickToStartBossQTE();
    public void OnClickToFightBossInQteMid() => Hud.OnClickToFightBossInQteMid();
    public void OnClickToLightFightBtnlick() => Hud.OnClickToLightFightBtn();
    public void OnClickToLightFight() => Hud.OnClickToLightFight();

    public void ShowDuel(Sprite? bossHead)
    {
        var hero = (int)DataManager.Instance.CurPlayerId;
        ImageUtil.SetSprite(img_lightHero, HeroBadge.InSkin(UDataManager.GetValueById<UDataItem>(hero)?.icon ?? "", hero));
        img_lightBoss.sprite = bossHead;
        obj_lightFightQTE.Show();
    }

    /// <summary>Returns where a hit lands: at the mouse pointer, or for hits by key at random on the boss.</summary>
    public Vector3 GetHitPosition()
    {
        if (Input.Held(Key.MouseLeft)) return UISystem.ScreenToWorld(Input.MousePosition);
        var randomPoint = new Vector2(Dice.Float(0, 1), Dice.Float(0, 1));
        return hitPlace.TransformPoint(new Vector3(hitPlace.Min + randomPoint * hitPlace.Size, 0));
    }
}
