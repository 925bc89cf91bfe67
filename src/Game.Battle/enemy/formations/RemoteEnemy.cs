using System.Numerics;

namespace Game.Battle;

/// <summary>
/// A monster that shoots from afar. Three of them may form a stack: then only the lowest can be hit, and all
/// three share their life. The first attack and skill are for a single monster, the second ones for the stack.
/// </summary>
public class RemoteEnemy : FormationEnemy
{
    /// <summary>Where the climbing monsters sit.</summary>
    public SceneObject? remoteParent;
    /// <summary>Heights above the ground, by position in the stack.</summary>
    public float[] formationYs = [0, 1, 2];

    /// <summary>Position in the stack: 0 carries the others, 1 and 2 climb.</summary>
    public int index { get; set; }
    public RemoteEnemy? formationTarget { get; set; }
    public bool isEscape { get; set; }

    private Vector3 initHeadLocalPos;

    private int ActionIndex => isFormation ? 1 : 0;
    private bool IsCarried => isFormation && index > 0;

    public override void _OnEnable()
    {
        isEscape = false;
        isFormation = false;
        initHeadLocalPos = head.LocalPosition;
    }

    public override void _OnDisable()
    {
        head.LocalPosition = initHeadLocalPos;
        if (isFormation || isToFormation) RemoteEnemyManager.mInstance?.RemoveMember(this);
        isFormation = false;
        isToFormation = false;
        // A monster that still sits on another one would be reused together with it.
        if (Transform.Parent?.Object.GetInParents<Enemy>(true) != null) Object.Destroy();
    }

    public override void SetComeAnimation()
    {
        if (!isToFormation)
        {
            base.SetComeAnimation();
            return;
        }
        // On its entrance path the monster is still outside the stage.
        if (enemyComeAnimation != EnemyComeAnimation.Move) WaitForStack();
    }

    public override void EndPath()
    {
        if (isToFormation) WaitForStack();
        else base.EndPath();
    }

    private void WaitForStack()
    {
        if (GameControl.Instance is { } battle) trackX = battle.MiddleLaneX;
        Tool.SetPositionX(Transform, trackX);
        IsBorned = true;
        ChangeState(StateType.WaitFormation);
    }

    public override void ChoseNextAttack()
    {
        if (attacks.Length == 0) return;
        CurAttack = Math.Min(ActionIndex, attacks.Length - 1);
        attackRadius = attacks[CurAttack].skillRadius;
    }

    public override void ChoseNextSkill()
    {
        if (skills.Length > 0) SelectSkill(Math.Min(ActionIndex, skills.Length - 1));
    }

    public override bool GetIsCanReceive(AttackParam attackParam)
        => !isToFormation && !IsCarried && curStateType != StateType.Spread && base.GetIsCanReceive(attackParam);

    public override void SetRealHurt(AttackParam attackParam, RoleBase? attacker)
    {
        if (!isFormation)
        {
            base.SetRealHurt(attackParam, attacker);
            return;
        }
        if (attackParam.isPercentDamage) attackParam.damage = HP;
        hurtNum = (int)attackParam.damage;
        var totalDamage = hurtNum + attackParam.additionalAttrList.Sum(static extra => extra.damageNum);
        RemoteEnemyManager.mInstance?.ChangeCurHp(-totalDamage);
        GameControl.Instance?.AddPlayerDamage(attacker, totalDamage);
    }

    public override bool GetIsCanSetHurtAnimation(AttackParam attackParam)
    {
        if (!isFormation) return base.GetIsCanSetHurtAnimation(attackParam);
        AddForce(new Vector3(0, 0, attackParam.force.Z));
        ChangeState(StateType.HurtBottom);
        return false;
    }

    public override void SetHurtAnimation(AttackParam attackParam)
    {
        IsGravity = true;
        AddForce(attackParam.force);
        ChangeState(StateType.Hurt);
    }

    public override void SetBack()
    {
        if (isToFormation) return;
        if (isFormation)
        {
            if (index < 1) ChangeState(StateType.BackBottom);
        }
        else if (isEscape)
        {
            ChangeState(StateType.Escape);
        }
        else
        {
            base.SetBack();
        }
    }

    public override void StopAttackPlayer(StopReason stopReason)
    {
        if (!isToFormation && !IsCarried) base.StopAttackPlayer(stopReason);
    }

    public override void RegisterToMgr()
    {
        var manager = RemoteEnemyManager.mInstance ?? new SceneObject("RemoteEnemyManager").Add<RemoteEnemyManager>();
        isToFormation = manager.Register(this);
    }

    public void SetRemoteParent()
    {
        SetCharacterController(false);
        if (formationTarget?.remoteParent is { } seat) Transform.SetParent(seat.Transform);
    }

    public void FormationPre(RemoteEnemy target)
    {
        formationTarget = target;
        ChangeState(StateType.ToFormation);
    }

    /// <summary>Leaves the fight together with the monster that carried this one, and counts as beaten if that one does.</summary>
    internal void LeaveWith(RemoteEnemy? carrier)
    {
        isFormation = false;
        isToFormation = false;
        curHp = 0;
        if (carrier is { isNoHp: true }) ReportDeath();
    }

    /// <summary>The monster was thrown off the stack, or never got onto it: from now on it fights alone.</summary>
    public void ReturnPool()
    {
        Transform.SetParent(parentTF);
        IsGravity = true;
        SetCharacterController(true);
        // From now on the usual checks apply to it, wherever it falls.
        isFormation = false;
        isToFormation = false;
        IsBorned = true;
        if (index == 0) head.LocalPosition = initHeadLocalPos;
        ChoseNextAttack();
        ChoseNextSkill();
        ChangeState(StateType.Spread);
    }
}
