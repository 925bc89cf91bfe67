using System.Numerics;

namespace Game.Battle;

/// <summary>Pulls all targets within a fighter's reach to him, including those behind him.</summary>
public class SwallowTarget : Component
{
    public float disWithPlayer;
    public float attractRadius;

    private readonly List<RoleBase> attractRoleBases = [];
    private RoleBase? target;

    protected virtual bool IsOnlyAhead => false;

    protected override void OnCreated() => target = GetInParents<RoleBase>(true);

    protected override void OnEnabled()
    {
        if (target == null) return;
        GetRoleBasesInRadius();
        foreach (var role in attractRoleBases)
        {
            if (role.GetIsCanBeAdsorption()) role.SetAdsorption(isStart: true, GetAdsorptionPoint(role), isShowEffect: true);
        }
    }

    public void GetRoleBasesInRadius() => SkillTargets.Collect(target!, attractRadius, IsOnlyAhead, attractRoleBases);

    public Vector3 GetAdsorptionPoint(RoleBase role) => SkillTargets.PositionBeside(target!, role, disWithPlayer);
}
