using System.Numerics;

namespace Game.Battle;

/// <summary>Finds the targets of skills that grab or pull.</summary>
internal static class SkillTargets
{
    /// <summary>In duels, the hero of the other side.</summary>
    public static Player? RivalOf(RoleBase fighter)
    {
        var isOnRivalSide = fighter.Master.roleBaseType is RoleBaseType.PVPPlayer or RoleBaseType.PVPPet;
        return isOnRivalSide ? GameControl.Instance?.curPlayer : GameControl.Instance?.curPVPPlayer;
    }

    /// <summary>Collects all targets within reach. With forward set, the search ends at the first one behind the owner.</summary>
    public static void Collect(RoleBase owner, float radius, bool forward, List<RoleBase> targets)
    {
        targets.Clear();
        if (GameControl.Instance is not { } battle) return;
        if (DataManager.Instance.GetIsPVP)
        {
            if (RivalOf(owner) is not { } rival || !owner.CheckAttackTarget(rival, radius, isAttackRound: true)) return;
            if (!forward || owner.FaceTarget(rival)) targets.Add(rival);
            return;
        }
        if (owner.roleBaseType == RoleBaseType.Enemy)
        {
            if (battle.curPlayer is { } hero && owner.CheckAttackTarget(hero, radius, isAttackRound: true)) targets.Add(hero);
            return;
        }
        foreach (var enemy in battle.LevelEnemys)
        {
            if (!owner.CheckAttackTarget(enemy, radius, isAttackRound: true)) continue;
            if (forward && !owner.FaceTarget(enemy)) return;
            if (targets.Contains(enemy)) return;
            targets.Add(enemy);
        }
    }

    /// <summary>The position to which a target is pulled: beside the owner, on the side that the target comes from.</summary>
    public static Vector3 PositionBeside(RoleBase owner, RoleBase role, float distance)
    {
        var position = owner.Transform.Position;
        return position with { Z = position.Z + (position.Z > role.Transform.Position.Z ? -distance : distance) };
    }
}
