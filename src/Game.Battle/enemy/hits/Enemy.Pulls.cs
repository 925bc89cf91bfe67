using System.Numerics;

namespace Game.Battle;

/// <summary>Skills that pull the monster along, hold it, or draw it into a black hole.</summary>
public abstract partial class Enemy
{
    public override bool GetIsCanBeAdsorption()
    {
        if (!isBorned || curHp <= 0 || waveIndex >= 0 || !isGravity || isGuiding) return false;
        if (IsArmoured || IsHealing || curStateType == StateType.MoveBorn) return false;
        if (category == EnemyCategory.SuperElite && curStateType == StateType.Skill) return false;
        return IsOnSameBoard(GameControl.Instance?.curPlayer?.curGroundBoard);
    }

    public override void SetAdsorption(bool isStart, Vector3 target, bool isShowEffect)
    {
        isAdsorptionState = isStart;
        adsorptionPoint = target;
        isShowAdsorptionEffect = isShowEffect;
        if (isStart)
        {
            EndDebuffsOnGrab();
            ChangeState(StateType.Adsorption);
        }
        else if (!isShowEffect)
        {
            ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1 });
        }
    }

    public override void SetTriggerAdsorption(bool isStart, Vector3 force, int stateType)
    {
        isAdsorptionState = isStart;
        SetShadow(!isStart);
        IsGravity = !isStart;
        if (isStart)
        {
            EndDebuffsOnGrab();
            SetCharacterController(false);
            ChangeState((StateType)stateType);
            return;
        }
        Transform.SetParent(parentTF);
        if (target != null)
        {
            LookTarget();
            Transform.Position = new Vector3(trackX, Transform.Position.Y, target.Transform.Position.Z);
        }
        SetCharacterController(true);
        ReceiveAttack(null, new AttackParam { force = force, hurtType = HurtType.Hurt3 });
    }

    public override void SetAttract(BlackHole? blackHole, bool attract, float holeR, float attractR, bool isUniformSpeed)
    {
        if (attract && blackHole != null)
        {
            this.blackHole = blackHole;
            holeRadius = holeR;
            attractRadius = attractR;
            this.isUniformSpeed = isUniformSpeed;
            Rotate(new Vector3(0, 0, Transform.Position.Z - blackHole.Transform.Position.Z));
            ChangeState(StateType.Holdout);
            return;
        }
        attractSpeedRate = 0;
        if (curStateType is not (StateType.Holdout or StateType.Follow)) return;
        isMoveToTrack = true;
        ReceiveAttack(null, new AttackParam { forceHurt = true, hurtType = HurtType.Hurt3 });
    }

    private void EndDebuffsOnGrab()
    {
        isNormalDizzinessOver = false;
        foreach (var kind in DebuffsEndedByGrab) RemoveBuff(kind);
    }
}
