using System.Numerics;

namespace Game.Battle;

/// <summary>The two scripted scenes that a hero shares with a boss: the attack in the sky and the laser duel.</summary>
public sealed partial class Player
{
    private const float DistanceFromCenter = 1;
    private const float LaserFailDamageFraction = 0.2f;
    private const int TapHitCount = 3;
    /// <summary>Each tap starts the hit animation shortly before its contact.</summary>
    private const float SecondsBeforeContact = 0.15f;

    // Authored; all of them are optional.
    public Camera? qteCameraSky;
    public Camera? qteCameraLaser;
    public LaserFailCamera? laserFailCamera;
    public LaserColor laserColor;
    /// <summary>The hit that each tap deals to the boss in the sky.</summary>
    public AnimaPoint? qteDamage;
    public NormalSkill? qteStartSkill;
    public NormalSkill? qteEndSkill;

    private int tapCount;

    public Boss? qteBoss { get; private set; }
    /// <summary>False during the attack in the sky, where the hero's runes have no effect.</summary>
    public bool BossQteEnd { get; private set; } = true;

    /// <summary>Whether the hero is in a scripted scene, which nobody else can end. In the laser duel he is invincible from the start.</summary>
    public bool IsInQte => isInvincibleInQTE || stateType is PlayerStateType.QTE or PlayerStateType.Laser;

    private void CheckBossQteEvent(BossQTEEvent evt)
    {
        if (GameControl.Instance is not { } battle) return;
        switch (evt.step)
        {
            case BossQTEStep.Start: JoinQte(battle); break;
            case BossQTEStep.StartUp:
                DrawWorld.Fog = false;
                qteCameraSky?.Object.Show();
                CameraManager.Instance?.SetCameraShow(false);
                battle.SetEnemysVisible(false);
                IsGravity = false;
                Transform.Position += new Vector3(0, Boss.SkyHeight, 0);
                ChangeRotation(isRight: true);
                break;
            case BossQTEStep.MidStart:
                qteCameraSky?.Object.Hide();
                battle.SetEnemysVisible(true);
                break;
            case BossQTEStep.End:
                animator.Play("QTE.End");
                break;
            // The boss restores the fog.
            case BossQTEStep.MoveToGround: ReturnToGround(battle); break;
        }
    }

    public void JoinQte(GameControl battle)
    {
        AddForce(Vector3.Zero);
        qteBoss = battle.LevelEnemys.Find(static enemy => enemy.category == EnemyCategory.Boss) as Boss;
        SetAnimation(PlayerStateType.QTE);
        battle.NoticeEnemy(Enemy.StopReason.QTE);
    }

    /// <summary>Moves the hero from the sky to the middle of the open part of the stage.</summary>
    private void ReturnToGround(GameControl battle)
    {
        if (StageBounds.Current is { } stage)
        {
            var ground = GetPoint(stage.Center);
            Transform.Position = new Vector3(battle.MiddleLaneX, ground.Y + Boss.DropHeight, ground.Z - DistanceFromCenter);
        }
        ChangeRotation(isRight: true);
        AddForce(Vector3.Zero);
        IsGravity = true;
    }

    private void ClickQTEHurtSkyEvent()
    {
        if (qteDamage == null || !qteBoss.Exists()) return;
        if (qteBoss.qteCameraMidSky is { ActiveInTree: true })
        {
            animator.Play(NumberedNames.Get("QTE.Hit", tapCount % TapHitCount), SecondsBeforeContact);
            tapCount++;
        }
        if (AnimaPoint2AttackParam(qteDamage, qteBoss) is { } hit) qteBoss.ReceiveAttack(this, hit);
    }

    private void CheckBossLaserQteEvent(BossLaserQTEEvent evt)
    {
        switch (evt.info.step)
        {
            case LaserQTEStep.ShowPlayerCamera:
                SetAnimation(PlayerStateType.Laser);
                // The hero's animation begins a step later, when the boss's camera is already off.
                ChangeRotation(isRight: true);
                qteCameraLaser?.Object.Show();
                break;
            case LaserQTEStep.Success:
                isInvincibleInQTE = false;
                break;
            case LaserQTEStep.Fail:
                isInvincibleInQTE = false;
                ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt3, damage = curHp * LaserFailDamageFraction });
                GameControl.Instance?.ShowLaserFailEffect(Transform.Position, Transform.Rotation);
                laserFailCamera?.Object.Show();
                break;
        }
    }
}
