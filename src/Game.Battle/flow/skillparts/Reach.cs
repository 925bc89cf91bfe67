using System.Numerics;

namespace Game.Battle;

/// <summary>Whom a skill that takes hold of others can reach.</summary>
internal static class Reach
{
    /// <summary>In duels, the hero of the other side.</summary>
    public static Player? Rival(RoleBase fighter)
        => fighter.Master.roleBaseType is RoleBaseType.PVPPlayer or RoleBaseType.PVPPet ? GameControl.Instance?.curPlayer : GameControl.Instance?.curPVPPlayer;

    /// <summary>All within reach; the walk ends at the first one that the owner would have to turn round for.</summary>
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

    /// <summary>Where somebody ends who is drawn in: beside the owner, on the side that he came from.</summary>
    public static Vector3 Beside(RoleBase owner, RoleBase role, float distance)
    {
        var place = owner.Transform.Position;
        return place with { Z = place.Z + (place.Z > role.Transform.Position.Z ? -distance : distance) };
    }
}
