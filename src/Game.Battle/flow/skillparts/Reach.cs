using System.Numerics;

namespace Game.Battle;

/// <summary>Finds the targets of skills that grab or pull.</summary>
internal static class Reach
{
    /// <summary>In duels, the hero of the other side.</summary>
    public static Player? Rival(RoleBase fighter)
        => fighter.Master.roleBaseType is RoleBaseType.PVPPlayer or RoleBaseType.PVPPet ? GameControl.Instance?.curPlayer : GameControl.Instance?.curPVPPlayer;

    /// <summary>Collects all targets within reach. With forward set, the search ends at the first one behind the owner.</summary>
    public static void Gather(RoleBase owner, float radius, bool forward, List<RoleBase> found)
    {
        found.Clear();
        if (GameControl.Instance is not { } battle) return;
        if (DataManager.Instance.GetIsPVP)
        {
            if (Rival(owner) is { } rival && owner.CheckAttackTarget(rival, radius, true) && (!forward || owner.FaceTarget(rival))) found.Add(rival);
            return;
        }
        if (owner.roleBaseType == RoleBaseType.Enemy)
        {
            if (battle.curPlayer is { } hero && owner.CheckAttackTarget(hero, radius, true)) found.Add(hero);
            return;
        }
        foreach (var enemy in battle.LevelEnemys)
        {
            if (!owner.CheckAttackTarget(enemy, radius, true)) continue;
            if (forward && !owner.FaceTarget(enemy) || found.Contains(enemy)) return;
            found.Add(enemy);
        }
    }

    /// <summary>The place to which a target is pulled: beside the owner, on the side that the target comes from.</summary>
    public static Vector3 Beside(RoleBase owner, RoleBase role, float distance)
    {
        var place = owner.Transform.Position;
        return place with { Z = place.Z + (place.Z > role.Transform.Position.Z ? -distance : distance) };
    }
}
