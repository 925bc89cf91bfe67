using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Fights for Tavelos, and can't be hit. It stays beside him, poses now and then, and
/// flies out to attack. All positions are relative to him, so they rotate with him.
/// </summary>
public sealed class Wingman : RoleBase
{
    private const int PoseCount = 2;

    public enum StateType
    {
        None = 0, Idle = 1, Fly = 2, Attack = 3, Born = 4, Pose = 5, FindTarget = 6,
    }

    /// <summary>Position beside the owner.</summary>
    public Vector3 offsetWithOwner;
    public NormalSkill? bornSkill;
    public float poseCD = 6;
    // Seconds between two attacks. Each wingman draws its own value between the two.
    public float minAttackCD = 0.5f;
    public float maxAttackCD = 2;
    /// <summary>Position from which each attack is made, and how often it is repeated.</summary>
    public Vector3[] offsetsOfOwner = [];
    public int[] attackTimes = [];

    private float showPoseTm;
    private float attackCD;
    private float checkAttackTm;
    private float speed;

    public StateType curStateType { get; private set; }
    public Tavelos? owner { get; private set; }
    /// <summary>Where the hero stood when the attack began.</summary>
    public Vector3 attackPoint { get; set; }

    public NormalSkill? ChosenAttack => attacks.ElementAtOrDefault(CurAttack);

    protected override void OnCreated()
    {
        animator = GetInChildren<Animator>(true)!;
        curTransform = Transform;
        spawnParentTF = CreateEffectParent(Transform);
    }

    protected override void OnEnabled()
    {
        curStateType = StateType.None;
        owner = GameControl.Instance?.LevelEnemys.Find(static enemy => enemy.enemyType == EnemyType.Tavelos) as Tavelos;
        this.Listen(EventTags.TavelosDead, Object.Hide);
        this.Listen(EventTags.ClickExitGame, Object.Hide);
        if (owner == null)
        {
            // Without its boss the wingman has nothing to do in the fight.
            Object.Hide();
            return;
        }
        ChangeState(StateType.Born);
        attackCD = Dice.Float(minAttackCD, maxAttackCD);
        InitShowPoseTm();
        InitCheckAttackTm();
    }

    protected override void Update()
    {
        animaInfo = animator.State();
        if (!owner.Exists() || !owner.Object.ActiveInTree)
        {
            Object.Hide();
            return;
        }
        if (Time.Now >= showPoseTm && curStateType == StateType.Idle)
        {
            showPoseTm = float.PositiveInfinity;
            ChangeState(StateType.Pose);
        }
        if (Time.Now < checkAttackTm || attacks.Length == 0) return;
        checkAttackTm = float.PositiveInfinity;
        CurAttack = Dice.Int(0, attacks.Length);
    }

    public void ChangeState(StateType state)
    {
        if (state == curStateType) return;
        if (state == StateType.Attack && ChosenAttack is { } attack) attack.executeTimes = attackTimes.ElementAtOrDefault(CurAttack);
        animator.Play(state switch
        {
            StateType.Attack => NumberedNames.Get("Attack", CurAttack),
            StateType.Pose => NumberedNames.Get("Pose", Dice.Int(0, PoseCount)),
            _ => state.ToString(),
        });
        curStateType = state;
    }

    public void InitShowPoseTm() => showPoseTm = Time.Now + poseCD;
    public void InitCheckAttackTm()
    {
        checkAttackTm = Time.Now + attackCD;
        CurAttack = -1;
    }

    public override bool isNameWithCurStateStype() => curStateType switch
    {
        StateType.Attack => animaInfo.IsName(NumberedNames.Get("Attack", CurAttack)),
        StateType.Born => animaInfo.IsName("Born"),
        _ => false,
    };

    /// <summary>Its hits count as those of its owner.</summary>
    public override AttackParam? AnimaPoint2AttackParam(AnimaPoint animaPoint, RoleBase target) => owner?.AnimaPoint2AttackParam(animaPoint, target);

    public override void AddForce(Vector3 force) => speed = MathF.Abs(force.Z);
    public override void ConstSpeedMove() => MoveForward(speed);

    internal void MoveForward(float speed) => Transform.Position += Transform.Forward * speed * Time.Step;

    /// <summary>Turns to a position beside the owner, and returns the distance to it.</summary>
    internal float TurnTo(Vector3 offsetFromOwner)
    {
        var offset = owner!.Transform.TransformPoint(offsetFromOwner) - Transform.Position;
        if (offset != Vector3.Zero) Transform.Forward = offset;
        return offset.Length();
    }

    internal void FaceHero()
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        var isHeroAhead = hero.Transform.Position.Z > Transform.Position.Z;
        Rotate(isHeroAhead ? Quaternion.Identity : Player.Backward);
    }
}
