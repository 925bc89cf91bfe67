using System.Numerics;

namespace Game.Framework;

/// <summary>Moves at a constant speed.</summary>
public sealed class DravoMonoMove : Component
{
    [DravoInspectorLabel("参考坐标系")] public MoveSpace moveSpace;
    /// <summary>Units per second.</summary>
    [DravoInspectorLabel("移动速度")] public Vector3 moveSpeed;

    protected override void Update() => Transform.Translate(moveSpeed * Time.Step, moveSpace == MoveSpace.Own);
}
