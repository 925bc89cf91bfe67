using System.Numerics;

namespace Game.Battle;

/// <summary>Moves the fighter while this part is shown.</summary>
public sealed class SkillMove : Component
{
    public sealed class MovePoint
    {
        public bool isConstSpeed;
        /// <summary>z is the direction in which the fighter looks, y is up.</summary>
        public Vector3 force;
    }

    public MovePoint movePoint = new();
    /// <summary>Whether this is the step of a combo attack, which never leads over an edge or past an enemy.</summary>
    public bool isStep;

    private RoleBase? roleSelf;

    /// <summary>Whether a hit has thrown the monster out of this move.</summary>
    private bool IsThrownOff => roleSelf is Enemy enemy && enemy.carryingPart != this;

    protected override void OnCreated() => roleSelf = GetInParents<RoleBase>(true);

    protected override void OnEnabled()
    {
        if (roleSelf != null) ApplyForce(roleSelf.Transform.Forward * movePoint.force.Z + Vector3.UnitY * movePoint.force.Y);
        if (roleSelf is Enemy enemy) enemy.carryingPart = this;
    }

    protected override void OnDisabled()
    {
        if (!IsThrownOff) ApplyForce(Vector3.Zero);
    }

    protected override void Update()
    {
        if (IsThrownOff) return;
        if (isStep && roleSelf is Player hero && !CanStep(hero)) return;
        if (movePoint.isConstSpeed) roleSelf?.ConstSpeedMove();
        else roleSelf?.DoForceMove();
    }

    private bool CanStep(Player hero)
    {
        if (!hero.HasGroundAhead(movePoint.force.Z * Time.Step)) return false;
        return hero.StateType != PlayerStateType.Attack || !AimAssist.HasEnemyInFront(hero);
    }

    private void ApplyForce(Vector3 force)
    {
        var isMainHero = roleSelf?.roleBaseType is RoleBaseType.Player or RoleBaseType.PVPPlayer or RoleBaseType.AidPlayer;
        if (isMainHero && roleSelf is Player hero) hero.SkillAddForce(force);
        else roleSelf?.AddForce(force);
    }
}
