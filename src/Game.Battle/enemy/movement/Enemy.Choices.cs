using System.Numerics;

namespace Game.Battle;

/// <summary>The monster's target, its choice of attacks, and what it does after them.</summary>
public abstract partial class Enemy
{
    /// <summary>The cosine of 91 degrees: a skill may begin even if the target is right beside the monster.</summary>
    protected const float MinSkillFacing = -0.0174524f;
    private const float MaxBackRoll = 1.1f;

    private int[] allSkillIndexes = [];

    /// <summary>Reach of the next attack and of the next skill.</summary>
    public float attackRadius { get; set; }
    public float skillRadius { get; set; }
    /// <summary>The point at which the current attack aims.</summary>
    public Vector3 attackPoint { get; set; }

    public float backTime { get; set; }
    public float curMoveSelectCd { get; set; }
    public float curMutexDistance { get; set; }
    public bool isSearforPlayer { get; set; }
    public bool isRetreat { get; set; }
    /// <summary>Whether the monster attacks without pause, because the hero can't defend himself.</summary>
    public bool isIgnoreCd { get; set; }

    /// <summary>Chooses the hero as the target, or sometimes his pet.</summary>
    public void CheckAttackTarget()
    {
        if (GameControl.Instance is not { } battle) return;
        var canChoosePet = battle.curPet is { Object.ActiveInTree: true, curHp: > 0 } && this is not Boss;
        target = canChoosePet && Dice.Int(0, 2) == 1 ? battle.curPet : battle.curPlayer;
    }

    /// <summary>Updates <see cref="distanceToPlayer"/>.</summary>
    public void GetDistance()
    {
        if (target.Exists()) distanceToPlayer = Transform.Position.Z - target.Transform.Position.Z;
        else DravoLog.Log(111);
    }

    public virtual void SetIgnoreCd(bool isIgnore) => isIgnoreCd = category == EnemyCategory.Normal && isIgnore;

    public virtual void ChoseNextAttack()
    {
        if (attacks.Length == 0) return;
        CurAttack = Dice.Int(0, attacks.Length);
        attackRadius = attacks[CurAttack].skillRadius;
    }

    public virtual void ChoseNextSkill()
    {
        if (skills.Length == 0) return;
        if (allSkillIndexes.Length != skills.Length) allSkillIndexes = [.. Enumerable.Range(0, skills.Length)];
        SelectSkill(GetSkillI(allSkillIndexes));
    }

    /// <summary>Returns the skill that is ready first among those after the last one used. Earlier ones wait until the list starts over.</summary>
    public int GetSkillI(int[] skillIndexes)
    {
        var firstIndex = (GetLastIndex(skillIndexes) + 1) % skillIndexes.Length;
        var bestIndex = firstIndex;
        for (var i = firstIndex + 1; i < skillIndexes.Length; i++)
        {
            if (GetCooldown(skillIndexes[i]) < GetCooldown(skillIndexes[bestIndex])) bestIndex = i;
        }
        return skillIndexes[bestIndex];
    }

    public int GetLastIndex(int[] skillIndexes) => Array.IndexOf(skillIndexes, CurSkill);

    /// <summary>Whether the next attack is ready. While the hero can't defend himself, this also ends its cooldown.</summary>
    public bool AttackCDjudge()
    {
        if (attacks.ElementAtOrDefault(CurAttack) is not { } attack) return false;
        if (isIgnoreCd) attack.cdTm = 0;
        return attack.cdTm <= 0;
    }

    public bool SkillCDjudge() => skills.ElementAtOrDefault(CurSkill)?.MidSkill is { cdTm: <= 0 };

    public bool judgeAttackDirect() => GetFacingToTarget(isHorizontal: true) > 0;

    /// <summary>Attacks if the target is within reach and the attack is ready. Returns whether it does.</summary>
    public virtual bool SetAttack()
    {
        if (attackRadius <= MathF.Abs(distanceToPlayer) || !AttackCDjudge()) return false;
        if (GetFacingToTarget() <= 0 || !CanReachTargetBoard()) return false;
        ChangeState(StateType.Attack);
        return true;
    }

    /// <summary>Uses the skill if the target is within reach and the skill is ready. Returns whether it does.</summary>
    public virtual bool SetSkill()
    {
        if (skillRadius <= MathF.Abs(distanceToPlayer) || !SkillCDjudge() || isIgnoreCd) return false;
        if (GetFacingToTarget() <= MinSkillFacing || !CanReachTargetBoard()) return false;
        ChangeState(StateType.Skill);
        return true;
    }

    /// <summary>Chooses what follows an attack or a hit.</summary>
    public virtual void SetBack()
    {
        if (isComeIdle || isMoveToTrack)
        {
            isComeIdle = false;
            ChangeState(StateType.MoveToTrack);
        }
        else if (isIgnoreCd)
        {
            ChangeState(StateType.MoveToAttack);
        }
        else if (isWaitForKO)
        {
            ChangeState(StateType.WaitKO);
        }
        else if (Dice.Float(0, MaxBackRoll) <= backRate)
        {
            StepBack();
        }
        else
        {
            ChangeState(StateType.Move);
        }
    }

    internal void StepBack()
    {
        backTime = backStateTime;
        ChangeState(StateType.Back);
    }

    /// <summary>Whether the monster may be moved out of another one.</summary>
    public virtual bool GetIsCanBeCorrect() => isBorned && curStateType == StateType.Move && moveMode == MoveMode.Stop;

    protected void SelectSkill(int index)
    {
        CurSkill = index;
        skillRadius = skills[index].MidSkill?.skillRadius ?? 0;
    }

    /// <summary>Uses the first skill as the entrance.</summary>
    protected void EnterWithFirstSkill()
    {
        CurSkill = 0;
        Tool.SetPositionX(Transform, trackX);
        ChangeStateOut(StateType.Skill);
    }

    protected bool CanReachTargetBoard() => !isGravity || IsOnSameBoard(target?.curGroundBoard);

    /// <summary>1 if the target is straight ahead, 0 if it is beside the monster, below 0 if it is behind.</summary>
    protected float GetFacingToTarget(bool isHorizontal = false)
    {
        if (target == null) return -1;
        var toTarget = target.Transform.Position - Transform.Position;
        if (isHorizontal) toTarget.Y = 0;
        return toTarget == Vector3.Zero ? 0 : Vector3.Dot(Transform.Forward, Vector3.Normalize(toTarget));
    }

    private float GetCooldown(int skillIndex) => skills.ElementAtOrDefault(skillIndex)?.MidSkill?.cdTm ?? 0;
}
