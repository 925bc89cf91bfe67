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
        var way = monster.attackPoint + roleTarget.characterControllerCenter - Transform.Position;
        if (way == Vector3.Zero) return;
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(way), monster.Transform.Forward), -1, 1)) / EulerAngles.DegToRad;
        var side = monster.IsLookRight ? 1 : -1;
        var isAbove = way.Y > 0;
        var pitch = angle < (isAbove ? upAngle : downAngle) ? side * (isAbove ? -angle : angle) : side * defaultAngle;
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, pitch * EulerAngles.DegToRad) * monster.Transform.Rotation;
    }
}
