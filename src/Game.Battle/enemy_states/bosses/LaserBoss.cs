using System.Numerics;

namespace Game.Battle;

/// <summary>The boss's beam in the laser duel.</summary>
public sealed class LaserBoss : EnemyBehaviour
{
    private const float BossDistance = 2;
    /// <summary>Distance of the hero from the middle at which not even a kick reaches into the boss's shot.</summary>
    private const float HeroDistance = 4;

    public float showLaserTm = 0.2f;
    public float hideCameraTm = 0.8f;
    /// <summary>Start of the beam relative to the boss.</summary>
    public Vector3 laserPos;

    private bool isShow;
    private bool isHide;

    private Boss Boss => (Boss)target;

    protected override Enemy.StateType OwnState => Enemy.StateType.Laser;

    protected override void Enter(in StateInfo state)
    {
        isShow = false;
        isHide = false;
        if (StageBounds.Current is { Center.Z: var centerZ })
        {
            target.Transform.Position = target.Transform.Position with { Z = centerZ + BossDistance };
            CameraManager.Instance?.SetCameraShow(false);
        }
        KeepHeroOutOfShot();
        TurnAlongLane(isForward: false);
        Battle?.SetEnemysVisible(false);
        Boss.qteCameraLaser?.Show();
        target.isInvincibleInQTE = true;
        if (Hero is { } hero) hero.isInvincibleInQTE = true;
        Battle?.NoticeEnemy(Enemy.StopReason.QTE);
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (!isHide) KeepHeroOutOfShot();
        if (state.HasJustReached(showLaserTm, ref isShow))
        {
            var beamName = Battle?.GetLaserName(Boss.laserColor) ?? "";
            DataManager.Instance.fightPool.Spawn(beamName, target.Transform.TransformPoint(laserPos));
        }
        if (isHide || state.NormalisedTime < hideCameraTm) return;
        isHide = true;
        var stepInfo = new LaserStepInfo { step = LaserQTEStep.ShowPlayerCamera, bossColor = Boss.laserColor };
        UGameEventDispatcher.dispatcherEvent(this, new BossLaserQTEEvent(stepInfo));
        Boss.qteCameraLaser?.Hide();
    }

    /// <summary>Keeps the hero out of the boss's shot, into which the end of an attack or skill would carry him.</summary>
    private static void KeepHeroOutOfShot()
    {
        if (StageBounds.Current is { } stage && Hero is { } hero) Tool.SetPositionZ(hero.Transform, stage.Center.Z - HeroDistance);
    }
}
