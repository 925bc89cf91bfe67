using System.Numerics;

namespace Game.Framework;

/// <summary>Rotates at a constant speed: around an axis, or by three angles.</summary>
public sealed class DravoMonoRotation : Component
{
    [DravoInspectorLabel("参考坐标系")] public MoveSpace rotSpace;
    [DravoInspectorLabel("轴旋转", keySet = "angle,True;rot,False")] public bool isAngle;
    /// <summary>Degrees per second.</summary>
    [DravoInspectorLabel("旋转速度", keyGet = "rot")] public Vector3 rotSpeed;
    [DravoInspectorLabel("旋转轴", keyGet = "angle")] public Vector3 rotAxis;
    /// <summary>Degrees per second.</summary>
    [DravoInspectorLabel("旋转速度", keyGet = "angle")] public float rotAngle;

    protected override void Update()
    {
        var isLocal = rotSpace == MoveSpace.Own;
        if (!isAngle)
        {
            Transform.Rotate(rotSpeed * Time.Step, isLocal);
        }
        else if (rotAxis != Vector3.Zero)
        {
            var rotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(rotAxis), rotAngle * Time.Step * EulerAngles.DegToRad);
            Transform.Rotation = Quaternion.Normalize(isLocal ? Transform.Rotation * rotation : rotation * Transform.Rotation);
        }
    }
}
