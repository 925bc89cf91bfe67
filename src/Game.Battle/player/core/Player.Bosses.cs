using System.Numerics;

namespace Game.Battle;

/// <summary>The two shows that a boss shares with him: the attack in the sky, and the duel of lasers.</summary>
public sealed partial class Player
{
    private const float BeforeMiddle = 1;
    private const float LaserFailShare = 0.2f;
    private const int TapBlows = 3;
    /// <summary>Each tap shows a blow from just before it lands.</summary>
    private const float BeforeContact = 0.15f;

    // Authored; whatever a hero hasn't is passed over.
    public Camera? qteCameraSky;
    public Camera? qteCameraLaser;
    public LaserFailCamera? laserFailCamera;
    public LaserColor laserColor;
    /// <summary>What one tap in the sky does to the boss.</summary>
    public AnimaPoint? qteDamage;
    public NormalSkill? qteStartSkill;
    public NormalSkill? qteEndSkill;

    private int taps;

    public Boss? qteBoss { get; private set; }
    /// <summary>False in the sky, where his runes rest.</summary>
    public bool BossQteEnd { get; private set; } = true;

    /// <summary>Nobody else can end it. In the duel he can't be hurt, already while the boss shoots alone.</summary>
    public bool IsInShow => isInvincibleInQTE || stateType is PlayerStateType.QTE or PlayerStateType.Laser;

    private void CheckBossQteEvent(BossQTEEvent evt)
    {
        if (GameControl.Instance is not { } battle) return;
        switch (evt.step)
        {
            case BossQTEStep.Start: JoinShow(battle); break;
            case BossQTEStep.StartUp:
                DrawWorld.Fog = false;
                qteCameraSky?.Object.Show();
                CameraManager.Instance?.SetCameraShow(false);
                battle.SetEnemysVisible(false);
                IsGravity = false;
                Transform.Position += new Vector3(0, Boss.SkyHeight, 0);
                ChangeRotation(true);
                break;
            case BossQTEStep.MidStart:
                qteCameraSky?.Object.Hide();
                battle.SetEnemysVisible(true);
                break;
            case BossQTEStep.End:
                animator.Play("QTE.End");
                break;
            // The boss brings back the fog, if there was any.
            case BossQTEStep.MoveToGround: BackToGround(battle); break;
        }
    }

    public void JoinShow(GameControl battle)
    {
        AddForce(Vector3.Zero);
        qteBoss = battle.LevelEnemys.Find(static enemy => enemy.category == EnemyCategory.Boss) as Boss;
        SetAnimation(PlayerStateType.QTE);
        battle.NoticeEnemy(Enemy.StopReason.QTE);
    }

    /// <summary>From the sky into the middle of the stage that is shown.</summary>
    private void BackToGround(GameControl battle)
    {
        if (StageEnds.Now is { } stage)
        {
            var ground = GetPoint(stage.Middle);
            Transform.Position = new Vector3(battle.layerXs[0], ground.Y + Boss.DropHeight, ground.Z - BeforeMiddle);
        }
        ChangeRotation(true);
        AddForce(Vector3.Zero);
        IsGravity = true;
    }

    private void ClickQTEHurtSkyEvent()
    {
        if (qteDamage == null || !qteBoss.Exists()) return;
        if (qteBoss.qteCameraMidSky is { ActiveInTree: true }) animator.Play(Numbered.Name("QTE.Hit", taps++ % TapBlows), BeforeContact);
        if (AnimaPoint2AttackParam(qteDamage, qteBoss) is { } hit) qteBoss.ReceiveAttack(this, hit);
    }

    private void CheckBossLaserQteEvent(BossLaserQTEEvent evt)
    {
        switch (evt.info.step)
        {
            case LaserQTEStep.ShowPlayerCamera:
                SetAnimation(PlayerStateType.Laser);
                // His clip begins a step later, and the other's camera is gone by then.
                ChangeRotation(true);
                qteCameraLaser?.Object.Show();
                break;
            case LaserQTEStep.Success:
                isInvincibleInQTE = false;
                break;
            case LaserQTEStep.Fail:
                isInvincibleInQTE = false;
                ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt3, damage = curHp * LaserFailShare });
                GameControl.Instance?.ShowLaserFailEffect(Transform.Position, Transform.Rotation);
                laserFailCamera?.Object.Show();
                break;
        }
    }
}
