using System.Numerics;

namespace Game.Battle;

/// <summary>Changes of the monster's state. The animator follows the number of the state; some animations are started by their name.</summary>
public abstract partial class Enemy
{
    /// <summary>Number of poses of a juggled monster, used in turn with each hit. It falls in the first one.</summary>
    private const int FloatPoseCount = 3;

    /// <summary>The two ends of a grab, as <see cref="endStampedeI"/> numbers them.</summary>
    internal const int HeroGotFree = 0;
    internal const int HeroStayedCaught = 1;

    /// <summary>The states that the animator supports. If empty, they are read from the animator.</summary>
    public StateType[] allTypes = [];

    /// <summary>Replaces the usual hurt animation; -1 for none.</summary>
    public int specialHurtI { get; set; } = -1;
    public int endStampedeI { get; set; }
    public int curEnterGroundI { get; set; }
    public int curDeadI { get; protected set; }
    public MoveBornType moveBornType { get; set; }
    public IdleType curIdleType { get; set; }

    public bool CheckIsHaveState(StateType state) => Array.IndexOf(allTypes, state) >= 0;

    public void ChangeStateOut(StateType nextState) => ChangeState(nextState);

    public void ChangeState(StateType nextState)
    {
        if (enemyType == EnemyType.CryStal) return;
        if (!CheckIsHaveState(nextState))
        {
            Log.Error($"重要！！！！{Name}的动画状态机不含有{nextState}状态,请找程序！！！");
            return;
        }
        if (isDead || (nextState == curStateType && !CanRestart(nextState))) return;
        LeaveCurrentState(nextState);
        StartAnimation(nextState);
        if (GameControl.Instance is { showEnemyLog: true })
        {
            DravoLog.Log($"【怪物状态切换】{curStateType}->{nextState}->{Name}\n->({Texts.Of(curHp)})->{IsGround}->{IsGravity}", Object);
        }
        curStateType = nextState;
        animator.SetInt("StateI", (int)nextState);
    }

    public override bool isNameWithCurStateStype() => curStateType switch
    {
        StateType.Attack => animaInfo.IsName(NumberedNames.Get("Attack", CurAttack)),
        StateType.Skill => SkillAnimationName(CurSkill) is { } name && animaInfo.IsName(name),
        StateType.MoveBorn => animaInfo.IsName(NumberedNames.Get("MoveBorn", (int)moveBornType)),
        StateType.EnterGround => animaInfo.IsName(NumberedNames.Get("EnterGround", curEnterGroundI)),
        StateType.EndStampede => animaInfo.IsName(NumberedNames.Get("EndStampede", endStampedeI)),
        StateType.Boxing => animaInfo.IsName("Boxing.Success"),
        StateType.HPChange => animaInfo.IsName("HPChange"),
        StateType.DownUp => animaInfo.IsName("DownUp"),
        StateType.Come => animaInfo.IsName("Come"),
        _ => false,
    };

    private static bool CanRestart(StateType state)
        => state is StateType.Hurt or StateType.Attack or StateType.Skill or StateType.Floating or StateType.MoveBorn;

    private void LeaveCurrentState(StateType nextState)
    {
        if (nextState == curStateType) return;
        ResetAnimationSpeed();
        switch (curStateType)
        {
            case StateType.MoveToSpring:
                targetBoard = null;
                targetPath = null;
                break;
            case StateType.Skill: ChoseNextSkill(); break;
            case StateType.Attack: ChoseNextAttack(); break;
            // A monster that bounces off a wall has no drag until it lands. Without any, the next push on its armour would never end.
            case StateType.Hurt: curDrag = drag; break;
            // If the hero dies just as the laser duel begins, no step of it ends the boss's protection.
            case StateType.Laser: isInvincibleInQTE = false; break;
            // A pull that a stun or a grab cuts short has no other end.
            case StateType.Adsorption when adsorptionPoint != Vector3.Zero:
                isAdsorptionState = false;
                adsorptionPoint = Vector3.Zero;
                break;
        }
    }

    private void StartAnimation(StateType nextState)
    {
        switch (nextState)
        {
            case StateType.Dead:
                curDeadI = GetDeadI();
                animator.SetInt("DeadI", curDeadI);
                break;
            case StateType.Hurt:
                var hurtIndex = specialHurtI >= 0 ? specialHurtI : (int)CurHurtType;
                animator.Play(NumberedNames.Get("Hurt", hurtIndex));
                break;
            case StateType.Attack:
                animator.SetInt("AttackI", CurAttack);
                animator.Play(NumberedNames.Get("Attack", CurAttack));
                break;
            case StateType.Skill:
                animator.SetInt("SkillI", CurSkill);
                if (skills.ElementAtOrDefault(CurSkill) is not { } skill) break;
                if (skill.PreSkill != null) animator.Play(NumberedNames.Get("SkillPre", CurSkill));
                else if (skill.MidSkill != null) animator.Play(NumberedNames.Get("Skill", CurSkill));
                break;
            case StateType.ComeIdle: animator.SetInt("ComeIdleI", (int)curIdleType); break;
            case StateType.MoveBorn: animator.Play(NumberedNames.Get("MoveBorn", (int)moveBornType)); break;
            case StateType.EndStampede: animator.Play(NumberedNames.Get("EndStampede", endStampedeI)); break;
            case StateType.EnterGround: animator.SetInt("EnterGroundI", curEnterGroundI); break;
            case StateType.BloodReturn: animator.Play("BloodReturn.Pre"); break;
            case StateType.QTE: animator.Play("QTE.Start"); break;
            case StateType.Boxing: animator.Play("Boxing.Punch"); break;
            case StateType.Clamp: animator.Play("Clamp.Up"); break;
            case StateType.Floating:
                animator.SetInt("FloatI", (int)curFloatingValue % FloatPoseCount);
                animator.Play("Floating");
                break;
            case StateType.Come or StateType.HurtBottom or StateType.SkyHurt: animator.Play(nextState.ToString()); break;
        }
    }
}
