using System.Numerics;

namespace Game.Battle;

/// <summary>The hero's part in the laser duel: the beam, then the taps.</summary>
public sealed class AnimatorPlayerLaser : PlayerBehaviour
{
    private const float DistanceFromCenter = 2;

    /// <summary>Animation progress at which the beam appears, and at which the taps begin.</summary>
    public float showLaserTm;
    public float hideCameraTm;
    /// <summary>Start of the beam relative to the hero.</summary>
    public Vector3 laserPos;

    private bool isShow;
    private bool isHide;

    protected override PlayerStateType OwnState => PlayerStateType.Laser;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (StageBounds.Current is { } stage) Tool.SetPositionZ(target.Transform, stage.Center.Z - DistanceFromCenter);
        isShow = false;
        isHide = false;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.HasJustReached(showLaserTm, ref isShow))
        {
            var beamName = Battle?.GetLaserName(target.laserColor) ?? "";
            DataManager.Instance.fightPool.Spawn(beamName, target.Transform.TransformPoint(laserPos));
        }
        if (state.HasJustReached(hideCameraTm, ref isHide))
        {
            Send(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.UIStart, playerColor = target.laserColor }));
            target.qteCameraLaser?.Object.Hide();
        }
        if (state.NormalisedTime >= 1) EnterState(PlayerStateType.Move);
    }
}
