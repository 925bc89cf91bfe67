namespace Game.Battle;

public sealed class CameraConfigData : IDataSerializable
{
    public TransformData? selfData;
    public bool forMain;
    public int flags;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData);
        data.Serialize("forMain", ref forMain);
        data.Serialize("flags", ref flags);
    }
}

/// <summary>Places a camera of the battle for this level.</summary>
public sealed class CameraConfig : Component, IStorage<CameraConfigData>
{
    /// <summary>Applies to the main camera if set, else to the one that draws the sky.</summary>
    public bool forMain;
    /// <summary>A <see cref="CameraClear"/>.</summary>
    public int flags = (int)CameraClear.Sky;

    public void Deserialize(CameraConfigData data)
    {
        TransformTransition.TransformData2Info(Transform, data.selfData);
        forMain = data.forMain;
        flags = data.flags;
    }

    public CameraConfigData Serialize() => new() { selfData = TransformTransition.ToData(Transform), forMain = forMain, flags = flags };

    /// <summary>Authoring: takes over the settings of the camera in the scene.</summary>
    public void GetData()
    {
        if (World.Find(forMain ? "Main Camera" : "SkyBoxCamera")?.Get<Camera>() is not { } camera) return;
        flags = (int)camera.clear;
        Transform.LocalPosition = camera.Transform.LocalPosition;
        Transform.LocalAngles = camera.Transform.LocalAngles;
    }

    protected override void OnStarted()
    {
        var targetCamera = forMain ? CameraManager.Instance?.mainCamera : CameraManager.Instance?.skyBoxCamera;
        if (targetCamera == null) return;
        if (Enum.IsDefined((CameraClear)flags)) targetCamera.clear = (CameraClear)flags;
        targetCamera.Transform.LocalPosition = Transform.LocalPosition;
        targetCamera.Transform.LocalAngles = Transform.LocalAngles;
    }
}
