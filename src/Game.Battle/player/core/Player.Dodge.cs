using System.Numerics;

namespace Game.Battle;

/// <summary>The attacks that a hero can dodge, and the hit pause of his own attacks.</summary>
public sealed partial class Player
{
    /// <summary>Attacks that can be dodged at the moment, by attacker.</summary>
    public readonly Dictionary<RoleBase, DodgeEnemyInfo> CurDodgeEnemyInfos = [];

    public float InterruptTime { get; private set; }
    private float curInterruptTm;

    /// <summary>Opens or closes the time window in which an attack can be dodged.</summary>
    public void SetDodge(bool isStart, RoleBase role, float dodgeRadius)
    {
        if (!CurDodgeEnemyInfos.TryGetValue(role, out var dodgeWindow))
        {
            if (!isStart) return;
            CurDodgeEnemyInfos[role] = new DodgeEnemyInfo
            {
                beDodgeActionStart = true,
                beStartDodgeTime = true,
                dodgeTarget = role,
                needDodgeR = dodgeRadius,
            };
        }
        else if (!isStart)
        {
            dodgeWindow.beStartDodgeTime = false;
        }
    }

    /// <summary>Marks the attacks that the hero escapes if he now leaves their reach.</summary>
    public void SetDodgeAction(bool isStart)
    {
        foreach (var (role, dodgeWindow) in CurDodgeEnemyInfos)
        {
            if (!dodgeWindow.beStartDodgeTime) continue;
            var offset = Transform.Position.Z - role.Transform.Position.Z;
            dodgeWindow.beDodgeActionStart = DistanceTo(role) <= dodgeWindow.needDodgeR && (role.IsLookRight ? offset >= 0 : offset <= 0);
        }
    }

    public void SetDodgeActionEnd()
    {
        foreach (var (role, dodgeWindow) in CurDodgeEnemyInfos)
        {
            if (!dodgeWindow.beStartDodgeTime || !dodgeWindow.beDodgeActionStart) continue;
            if (DistanceTo(role) <= dodgeWindow.needDodgeR) continue;
            dodgeWindow.beDodgeActionSuccess = true;
            dodgeWindow.beDodgeActionStart = false;
        }
    }

    private float DistanceTo(RoleBase role) => Vector3.Distance(role.Transform.Position, Transform.Position);

    /// <summary>Forgets an attack that is over, whether it has hit or not.</summary>
    public void SetDodgeSuccess(bool success, RoleBase role) => CurDodgeEnemyInfos.Remove(role);

    public override void SetInterrupt(float seconds, bool isStart)
    {
        if (isStart)
        {
            curInterruptTm = Time.Now;
            InterruptTime = seconds;
        }
        animator.Enabled = !isStart;
    }

    public void UpdateInterruptTM()
    {
        if (!animator.Enabled && Time.Now > curInterruptTm + InterruptTime) SetInterrupt(0, isStart: false);
    }

    /// <summary>Whether the hero can be grabbed.</summary>
    public bool GetCanBeInterrupt()
        => stateType is not (PlayerStateType.Laser or PlayerStateType.ChangePlayer or PlayerStateType.Skill or PlayerStateType.BackJump
            or PlayerStateType.RushAttack or PlayerStateType.JumpAttack or PlayerStateType.QTE or PlayerStateType.Adsorption
            or PlayerStateType.JumpUp or PlayerStateType.JumpFly or PlayerStateType.SkillForKO or PlayerStateType.Boxing);
}

/// <summary>An attack that can be dodged, until it ends.</summary>
public sealed class DodgeEnemyInfo
{
    public bool beDodgeActionStart;
    public bool beDodgeActionSuccess;
    public bool beStartDodgeTime;
    public RoleBase dodgeTarget;
    public float needDodgeR;
}
