using System.Numerics;

namespace Game.Battle;

/// <summary>What the ring does in each of its states.</summary>
public sealed partial class FlyEnemyManager
{
    private void WaitBorn()
    {
        if (flyEnemys.Count < MemberCount)
        {
            if (Time.Now > waitEndTime) CancelFormation();
            return;
        }
        checkInPlaceCD = Time.Now + 0.5f;
        waitEndTime = Time.Now + FormationTimeout;
        Transform.Position = GetMyTFPosition();
        rotateTF.LocalRotation = Quaternion.Identity;
        SetStateType(StateType.CheckInPlace);
        FormationPre(managerData.formationMaxR);
    }

    private void WaitUntilInPlace()
    {
        if (Time.Now <= checkInPlaceCD) return;
        checkInPlaceCD = Time.Now + 0.1f;
        if (!CheckInPlace())
        {
            if (Time.Now > waitEndTime) CancelFormation();
            return;
        }
        foreach (var member in flyEnemys)
        {
            member.isToFormation = false;
            member.isFormation = true;
        }
        SetStateType(StateType.AroundRotate);
    }

    private void CircleAroundHero()
    {
        if (isChangeFormation)
        {
            BeginFormationChange();
            return;
        }
        RotateRing();
        if (Hero is not { } hero) return;
        var heroOffsetZ = hero.Transform.Position.Z - Transform.Position.Z;
        if (MathF.Abs(heroOffsetZ) >= 0.3f)
        {
            Transform.Position += new Vector3(0, 0, MathF.Sign(heroOffsetZ) * managerData.moveSpeed * Time.Step);
        }
        if (heroOffsetZ > managerData.attackDis || Time.Now <= attackTm) return;
        curRSpeed = managerData.rSpeedMax;
        moveToAttackTm = managerData.formationMoveTm;
        SetEnemyMove(true, managerData.formationMoveSpeed);
        SetStateType(StateType.MoveToCenter);
    }

    private void AttackHero()
    {
        if (!isAttackOnce)
        {
            isAttackOnce = true;
            if (Hero == null)
            {
                SetStateType(StateType.MoveUp);
                return;
            }
            foreach (var member in flyEnemys)
            {
                if (member.IsCanAttack) member.FormationAttack();
            }
        }
        // If nobody attacks any more, the ring moves on, or it would stand still forever.
        if (!flyEnemys.Exists(static member => member.curStateType == Enemy.StateType.Skill)) SetMoveAway();
    }

    private void StopMembers()
    {
        SetEnemyMove(false, 0);
        foreach (var member in flyEnemys) member.SetAttackPre(false);
    }

    private void RotateRing() => rotateTF.Rotate(new Vector3(0, curRSpeed * Time.Step, 0));

    private bool MoveToTargetHeight()
    {
        var position = Transform.Position;
        position.Y = float.Lerp(position.Y, targetY, Math.Min(managerData.moveSpeed * Time.Step, 1));
        var hasArrived = MathF.Abs(position.Y - targetY) <= ArrivalDistance;
        if (hasArrived) position.Y = targetY;
        Transform.Position = position;
        return hasArrived;
    }
}
