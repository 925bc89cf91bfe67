using System.Numerics;

namespace Game.Battle;

public sealed class BornWingman : WingmanBehaviour
{
    protected override Wingman.StateType OwnState => Wingman.StateType.Born;

    protected override void Enter()
    {
        target.bornSkill?.Object.Show();
        target.Rotate(target.owner!.Transform.Forward.Z > 0 ? Quaternion.Identity : Player.Backward);
        Tool.SetPositionX(target.Transform, target.owner.Transform.Position.X);
    }

    protected override void UpdateState(in StateInfo state)
    {
        var isOver = target.bornSkill is { } bornSkill ? !bornSkill.Object.ActiveSelf : state.NormalisedTime >= 1;
        if (isOver) target.ChangeState(Wingman.StateType.Fly);
    }
}

/// <summary>The wingman returns to its position beside the owner, more slowly the nearer it is.</summary>
public sealed class FlyWingman : WingmanBehaviour
{
    private const float checkSpeedCD = 0.2f;
    private const float minDis = 0.5f;

    public sealed class DistanceSpeed
    {
        public float distance;
        public float speed;
    }

    /// <summary>Sorted from the largest distance down.</summary>
    public DistanceSpeed[] distanceSpeed = [];

    private float checkSpeedTm;
    private float disWithTarget;
    private float flySpeed;

    protected override Wingman.StateType OwnState => Wingman.StateType.Fly;

    protected override void Enter() => checkSpeedTm = 0;

    protected override void UpdateState(in StateInfo state)
    {
        if (Time.Now >= checkSpeedTm)
        {
            checkSpeedTm = Time.Now + checkSpeedCD;
            disWithTarget = target.TurnTo(target.offsetWithOwner);
            flySpeed = GetSpeed(disWithTarget);
        }
        target.MoveForward(flySpeed);
        if (disWithTarget <= minDis) target.ChangeState(Wingman.StateType.Idle);
    }

    public float GetSpeed(float distance) => Array.Find(distanceSpeed, step => step.distance <= distance)?.speed ?? 0;
}

public sealed class IdleWingman : WingmanBehaviour
{
    private const float checkSpeedCD = 0.2f;

    /// <summary>Distance from its position beside the owner at which the wingman begins to follow.</summary>
    public float maxOffset = 1;

    private float checkSpeedTm;

    protected override Wingman.StateType OwnState => Wingman.StateType.Idle;

    protected override void Enter() => checkSpeedTm = 0;

    protected override void UpdateState(in StateInfo state)
    {
        if (GameControl.Instance is { StopAttackPlayer: true }) return;
        if (target.CurAttack >= 0)
        {
            target.ChangeState(Wingman.StateType.FindTarget);
            return;
        }
        if (Time.Now < checkSpeedTm) return;
        checkSpeedTm = Time.Now + checkSpeedCD;
        target.FaceHero();
        var homePosition = target.owner!.Transform.TransformPoint(target.offsetWithOwner);
        if (Vector3.Distance(homePosition, target.Transform.Position) >= maxOffset) target.ChangeState(Wingman.StateType.Fly);
    }
}

/// <summary>The wingman flies to where the chosen attack begins. Its height tells the player which attack is coming.</summary>
public sealed class FindTargetWingman : WingmanBehaviour
{
    private const float checkCD = 0.1f;
    private const float minDis = 0.5f;

    public float flySpeed = 5;

    private float checkTm;
    private float disWithTarget;

    protected override Wingman.StateType OwnState => Wingman.StateType.FindTarget;

    protected override void Enter() => checkTm = 0;

    protected override void UpdateState(in StateInfo state)
    {
        if (Time.Now >= checkTm)
        {
            checkTm = Time.Now + checkCD;
            disWithTarget = target.TurnTo(target.offsetsOfOwner.ElementAtOrDefault(target.CurAttack));
        }
        target.MoveForward(flySpeed);
        if (disWithTarget > minDis) return;
        target.FaceHero();
        target.ChangeState(Wingman.StateType.Attack);
    }
}

public sealed class AttackWingman : WingmanBehaviour
{
    private NormalSkill? attack;

    protected override Wingman.StateType OwnState => Wingman.StateType.Attack;

    protected override void Enter()
    {
        attack = target.ChosenAttack;
        attack?.Object.Show();
        if (GameControl.Instance?.curPlayer is { } hero) target.attackPoint = hero.Transform.Position;
    }

    protected override void UpdateState(in StateInfo state)
    {
        target.animator.speed = attack?.SpeedAt(state.NormalisedTime) ?? 1;
        var isPlaying = attack != null ? attack.Object.ActiveSelf : state.NormalisedTime < 1;
        if (isPlaying) return;
        target.animator.speed = 1;
        if (attack != null) attack.executeTimes--;
        if (attack is { executeTimes: >= 1 })
        {
            target.animator.Play(NumberedNames.Get("Attack", target.CurAttack));
            return;
        }
        target.InitCheckAttackTm();
        target.ChangeState(Wingman.StateType.Fly);
    }
}

public sealed class PoseWingman : WingmanBehaviour
{
    protected override Wingman.StateType OwnState => Wingman.StateType.Pose;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        target.InitShowPoseTm();
        target.ChangeState(Wingman.StateType.Fly);
    }
}
