using System.Numerics;

namespace Game.Battle;

/// <summary>Draws all within a hero's reach to him.</summary>
public sealed class SwallowEnemys : Component
{
    public float disWithPlayer;
    public float attractRadius;
    /// <summary>Only those he looks at.</summary>
    public bool forward;

    private readonly List<RoleBase> attractRoleBases = [];
    private Player? target;

    protected override void OnCreated() => target = GetInParents<Player>(true);

    protected override void OnEnabled()
    {
        if (target == null) return;
        GetRoleBasesInRadius();
        foreach (var role in attractRoleBases)
        {
            if (role.GetIsCanBeAdsorption()) role.SetAdsorption(true, GetAdsorptionPoint(role), true);
        }
    }

    public void GetRoleBasesInRadius() => Reach.Gather(target!, attractRadius, forward, attractRoleBases);

    public Vector3 GetAdsorptionPoint(RoleBase role) => Reach.Beside(target!, role, disWithPlayer);
}
