using System.Numerics;

namespace Game.Battle;

/// <summary>What the ring does in each of its states.</summary>
public sealed partial class FlyEnemyManager
{
    private void WaitBorn()
    {
        if (flyEnemys.Count < Members)
        {
            if (Time.Now > waitUntil) CancelFormation();
            return;
        }
        checkInPlaceCD = Time.Now + 0.5f;
        waitUntil = Time.Now + FormationTimeout;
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
            if (Time.Now > waitUntil) CancelFormation();
            return;
        }
        foreach (var member in flyEnemys) (member.isToFormation, member.isFormation) = (false, true);
        SetStateType(StateType.AroundRotate);
    }

    private void Around()
    {
        if (isChangeFormation)
        {
            BeginChange();
            return;
        }
        Turn();
        if (Hero is not { } hero) return;
        var away = hero.Transform.Position.Z - Transform.Position.Z;
        if (MathF.Abs(away) >= 0.3f) Transform.Position += new Vector3(0, 0, MathF.Sign(away) * managerData.moveSpeed * Time.Step);
        if (away > managerData.attackDis || Time.Now <= attackTm) return;
        curRSpeed = managerData.rSpeedMax;
        moveToAttackTm = managerData.formationMoveTm;
        SetEnemyMove(true, managerData.formationMoveSpeed);
        SetStateType(StateType.MoveToCenter);
    }

    private void Strike()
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

    private void Turn() => rotateTF.Rotate(new Vector3(0, curRSpeed * Time.Step, 0));

    private bool Ease()
    {
        var place = Transform.Position;
        place.Y = float.Lerp(place.Y, targetY, Math.Min(managerData.moveSpeed * Time.Step, 1));
        var isThere = MathF.Abs(place.Y - targetY) <= Arrived;
        if (isThere) place.Y = targetY;
        Transform.Position = place;
        return isThere;
    }
}
