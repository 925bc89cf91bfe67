using System.Numerics;

namespace Game.Framework;

/// <summary>Follows another object on the chosen axes; on the others it stays where it started.</summary>
public sealed class DravoFollow : Component
{
    [DravoInspectorLabel("跟随对象")]
    [DravoInspectorButton("应用", nameof(SetFollow))]
    public Transform? target;
    /// <summary>If off, both positions are local to their parents.</summary>
    [DravoInspectorLabel("全局坐标", toolTip = "全局坐标还是局部坐标")] public bool isGlobal = true;
    [DravoInspectorLabel("是否旋转")] public bool isRot = true;
    [DravoInspectorBoxStart(false)]
    [DravoInspectorLabel("跟随坐标轴X")]
    public bool isPosX = true;
    [DravoInspectorLabel("跟随坐标轴Y")] public bool isPosY = true;
    [DravoInspectorLabel("跟随坐标轴Z")]
    [DravoInspectorBoxEnd]
    public bool isPosZ = true;

    private Vector3 selfVec;

    public void SetFollow()
    {
        OnStarted();
        Update();
    }

    protected override void OnStarted()
    {
        if (!target.Exists()) Enabled = false;
        selfVec = GetPosition(Transform);
    }

    protected override void Update()
    {
        if (!target.Exists())
        {
            DravoLog.Error("跟随目标为空");
            return;
        }
        var targetPosition = GetPosition(target);
        if (isPosX) selfVec.X = targetPosition.X;
        if (isPosY) selfVec.Y = targetPosition.Y;
        if (isPosZ) selfVec.Z = targetPosition.Z;
        if (isGlobal) Transform.Position = selfVec;
        else Transform.LocalPosition = selfVec;
        if (!isRot) return;
        if (isGlobal) Transform.Rotation = target.Rotation;
        else Transform.LocalRotation = target.LocalRotation;
    }

    private Vector3 GetPosition(Transform transform) => isGlobal ? transform.Position : transform.LocalPosition;
}
