namespace Game;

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
public sealed class CameraConfig : Component
{
    private CameraConfigData data = new();

    public void Deserialize(CameraConfigData data)
    {
        this.data = data;
        data.selfData?.Place(Transform);
    }

    protected override void OnStarted()
    {
        if ((data.forMain ? CameraManager.Instance?.mainCamera : CameraManager.Instance?.skyBoxCamera) is not { } camera) return;
        if (Enum.IsDefined((CameraClear)data.flags)) camera.clear = (CameraClear)data.flags;
        (camera.Transform.LocalPosition, camera.Transform.LocalAngles) = (Transform.LocalPosition, Transform.LocalAngles);
    }
}
