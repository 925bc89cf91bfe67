namespace Game.Battle;

/// <summary>Lies where the fighter's shadow lies: under one who flies it shows where he will come down.</summary>
public sealed class StaysOnGround : Component
{
    protected override void Update()
    {
        if (GetInParents<RoleBase>(true)?.shadowTf is { } shadow) Tool.SetPositionY(Transform, shadow.Position.Y);
    }
}
