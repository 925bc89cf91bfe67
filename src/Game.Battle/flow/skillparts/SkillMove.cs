using System.Numerics;

namespace Game.Battle;

/// <summary>Pushes the fighter along while it is shown.</summary>
public sealed class SkillMove : Component
{
    public sealed class MovePoint
    {
        public bool isConstSpeed;
        /// <summary>z along his facing, y upward.</summary>
        public Vector3 force;
    }

    public MovePoint movePoint = new();
    /// <summary>It carries no hero over an edge.</summary>
    public bool keepsFooting;

    private RoleBase? roleSelf;

    protected override void OnCreated() => roleSelf = GetInParents<RoleBase>(true);

    protected override void OnEnabled()
    {
        if (roleSelf != null) Push(roleSelf.Transform.Forward * movePoint.force.Z + Vector3.UnitY * movePoint.force.Y);
    }

    protected override void OnDisabled() => Push(Vector3.Zero);

    protected override void Update()
    {
        if (keepsFooting && roleSelf is Player hero && !hero.HasFooting(movePoint.force.Z * Time.Step)) return;
        if (movePoint.isConstSpeed) roleSelf?.ConstSpeedMove();
        else roleSelf?.DoForceMove();
    }

    private void Push(Vector3 force)
    {
        if (roleSelf is Player { roleBaseType: RoleBaseType.Player or RoleBaseType.PVPPlayer or RoleBaseType.AidPlayer } hero) hero.SkillAddForce(force);
        else roleSelf?.AddForce(force);
    }
}
