using System.Numerics;

namespace Game.Battle;

/// <summary>Tilts a monster's shot towards its target, within limits.</summary>
public sealed class RangeRotate : Component
{
    public float upAngle;
    public float downAngle;
    /// <summary>Used when the target is outside the limits.</summary>
    public float defaultAngle;

    public void Init(RoleBase roleSelf, RoleBase? roleTarget)
    {
        if (roleSelf is not Enemy monster || roleTarget == null) return;
        var offset = monster.attackPoint + roleTarget.characterControllerCenter - Transform.Position;
        if (offset == Vector3.Zero) return;
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(offset), monster.Transform.Forward), -1, 1)) / EulerAngles.DegToRad;
        var direction = monster.IsLookRight ? 1 : -1;
        var isAbove = offset.Y > 0;
        var maxAngle = isAbove ? upAngle : downAngle;
        var pitch = defaultAngle;
        if (angle < maxAngle) pitch = isAbove ? -angle : angle;
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, direction * pitch * EulerAngles.DegToRad) * monster.Transform.Rotation;
    }
}
