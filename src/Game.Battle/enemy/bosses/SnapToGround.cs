namespace Game.Battle;

/// <summary>Stays at the height of the fighter's shadow: below a flying fighter it shows where he will land.</summary>
public sealed class SnapToGround : Component
{
    protected override void Update()
    {
        if (GetInParents<RoleBase>(true)?.shadowTf is { } shadow) Tool.SetPositionY(Transform, shadow.Position.Y);
    }
}
