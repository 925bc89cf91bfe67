using System.Numerics;

namespace Game.Battle;

/// <summary>
/// A flying monster. Alone it hovers near the hero, and fights on the ground for a
/// while when a hit has brought it down. Four of them may circle above him as a ring.
/// </summary>
public class FlyEnemy : FormationEnemy
{
    private const float SecondsOnGround = 5;
    private const float AlignTolerance = 0.1f;
    private const float MaxAttackOffset = 0.5f;
    /// <summary>Maximum distance from the hero's lane at which a falling monster lands on the road, which is narrower than the ring.</summary>
    private const float MaxLandingOffset = 1.2f;

    public enum FormationMoveType
    {
        None = 0, Telescopic = 1, CheckAttack = 2, ChangeFormation = 3,
    }

    public ManagerData managerData = new();

    public FormationMoveType curMoveType { get; set; }
    public float curTimeToFly { get; set; }
    public float formationMoveSpeed { get; set; }
    public bool isCanAttack { get; private set; }
    public Vector3 formationTarget { get; set; }
    public Vector3 changeToThreePoint { get; private set; }

    private static Player? Hero => GameControl.Instance?.curPlayer;

    /// <summary>Whether the monster is above the hero's lane, or near it. Also updates <see cref="isCanAttack"/>.</summary>
    public bool IsCanAttack
    {
        get
        {
            isCanAttack = HeroDistanceX <= MaxAttackOffset;
            return isCanAttack;
        }
    }

    private float HeroDistanceX => Hero is { } hero ? MathF.Abs(Transform.Position.X - hero.Transform.Position.X) : float.PositiveInfinity;

    public override void _OnEnable()
    {
        isFormation = false;
        curMoveType = FormationMoveType.None;
        curTimeToFly = 0;
    }

    /// <summary>A monster that leaves the fight also leaves its ring.</summary>
    public override void _OnDisable()
    {
        if (isFormation || isToFormation) FlyEnemyManager.mInstance?.UnRegister(this);
        isFormation = false;
        isToFormation = false;
    }

    public override void SetComeAnimation()
    {
        if (!isToFormation)
        {
            base.SetComeAnimation();
            // A monster that runs in takes off as soon as it has reached its lane.
            if (curStateType == StateType.MoveToTrack) IsGravity = false;
            return;
        }
        IsBorned = true;
        IsGravity = false;
        ChangeState(StateType.WaitFormation);
    }

    public override bool GetIsCanReceive(AttackParam attackParam)
        => !isToFormation && curMoveType != FormationMoveType.ChangeFormation && base.GetIsCanReceive(attackParam);

    /// <summary>A hit brings a single monster down to the ground.</summary>
    public override bool AttackToSet(AttackParam attackParam)
    {
        if (!isGravity && !isFormation)
        {
            IsGravity = true;
            curTimeToFly = SecondsOnGround;
        }
        return true;
    }

    public override void SetRealHurt(AttackParam attackParam, RoleBase? attacker)
    {
        base.SetRealHurt(attackParam, attacker);
        if (!isNoHp || !isFormation) return;
        LeaveRing();
        FlyEnemyManager.mInstance?.UnRegister(this);
    }

    public override bool GetIsCanShowBloodAndAnimation() => !isAdsorptionState && !isFormation;

    public override void SetBlock(bool isBlock) => SetBlockActive(isFormation && isBlock);

    public override bool SetSkill()
    {
        if (skillRadius <= MathF.Abs(distanceToPlayer) || !SkillCDjudge() || isIgnoreCd || !CanReachTargetBoard()) return false;
        if (curStateType != StateType.Fly && GetFacingToTarget() <= MinSkillFacing) return false;
        ChangeState(StateType.Skill);
        return true;
    }

    public override void CheckOutOfRoom()
    {
        if (!isFormation && curStateType != StateType.Follow) base.CheckOutOfRoom();
    }

    public override void _Update()
    {
        if (!isBorned) return;
        if (isFormation)
        {
            MoveInRing();
            return;
        }
        if (curMoveType == FormationMoveType.ChangeFormation) curMoveType = FormationMoveType.None;
        // A monster that was sent away in the air has no ground to walk on.
        if (!isGravity && curStateType == StateType.Move) ChangeState(StateType.Fly);
        if (curTimeToFly == 0) return;
        // Not every hit that brings it down also changes its state.
        if (isGround && curStateType == StateType.Fly) ChangeState(StateType.Move);
        curTimeToFly -= Time.Step;
        if (curTimeToFly >= 0 || curStateType != StateType.Move) return;
        curTimeToFly = 0;
        ChangeState(StateType.Fly);
    }

    /// <summary>The ring pauses as a whole: nobody leaves it, or the way to it.</summary>
    public override void StopAttackPlayer(StopReason stopReason)
    {
        if (!isToFormation && (stopReason == StopReason.游戏结束 || !isFormation)) base.StopAttackPlayer(stopReason);
    }

    public void LookAtManager()
    {
        if (FlyEnemyManager.mInstance is not { } manager) return;
        var toManager = (manager.Transform.Position - Transform.Position) with { Y = 0 };
        if (toManager != Vector3.Zero) Rotate(toManager);
    }

    public override void RegisterToMgr()
    {
        var manager = FlyEnemyManager.mInstance ?? new SceneObject("FlyEnemyManager").Add<FlyEnemyManager>();
        manager.SetInit(managerData);
        isToFormation = manager.Register(this);
    }

    public void FormationAttack()
    {
        if (skills.Length == 0) return;
        if (Hero is { } hero) Rotate(new Vector3(0, 0, hero.Transform.Position.Z > Transform.Position.Z ? 1 : -1));
        ChangeState(StateType.Skill);
    }

    public void ChangeFormation(Vector3 point, float speed)
    {
        if (curStateType != StateType.Formation) return;
        changeToThreePoint = point;
        formationMoveSpeed = speed;
        curMoveType = FormationMoveType.ChangeFormation;
        if (point != Transform.Position) Rotate(point - Transform.Position);
    }

    /// <summary>The ring breaks up: the monster falls and fights on alone.</summary>
    public void OverFormation()
    {
        if (!Object.ActiveInTree || parentTF is { Object.ActiveInTree: false }) return;
        LeaveRing();
        curTimeToFly = SecondsOnGround;
        isMoveToTrack = true;
        ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt3 });
    }

    /// <summary>The ring wasn't completed: the monster fights alone.</summary>
    internal void FightAlone()
    {
        isToFormation = false;
        IsGravity = false;
        if (Transform.Parent != parentTF) Transform.SetParent(parentTF);
        ChangeState(StateType.MoveToTrack);
    }

    public void SetFormationMove(bool isMove, float speed)
    {
        LookAtManager();
        formationMoveSpeed = speed;
        if (isMove) curMoveType = FormationMoveType.Telescopic;
    }

    public void SetAttackPre(bool isCheck) => curMoveType = isCheck ? FormationMoveType.CheckAttack : FormationMoveType.None;

    public void FormationPre(Vector3 target)
    {
        formationTarget = target;
        ChangeState(StateType.ToFormation);
    }

    /// <summary>Leaves the ring, so that the monster falls onto the road.</summary>
    private void LeaveRing()
    {
        isFormation = false;
        IsGravity = true;
        Transform.SetParent(parentTF);
        var laneX = Hero?.Transform.Position.X ?? 0;
        var landingX = Math.Clamp(Transform.Position.X, laneX - MaxLandingOffset, laneX + MaxLandingOffset);
        Transform.Position = Transform.Position with { X = landingX };
        SetCharacterController(true);
    }

    private void MoveInRing()
    {
        switch (curMoveType)
        {
            case FormationMoveType.Telescopic: MoveForward(); break;
            case FormationMoveType.CheckAttack when HeroDistanceX <= AlignTolerance:
                FlyEnemyManager.mInstance?.SetCheckAttack(false);
                break;
            case FormationMoveType.ChangeFormation:
                MoveForward();
                var arrivalDistance = Math.Max(AlignTolerance, formationMoveSpeed * Time.Step);
                if (Vector3.Distance(Transform.Position, changeToThreePoint) > arrivalDistance) break;
                curMoveType = FormationMoveType.None;
                LookAtManager();
                break;
        }
    }

    private void MoveForward() => Transform.Position += Transform.Forward * formationMoveSpeed * Time.Step;
}
