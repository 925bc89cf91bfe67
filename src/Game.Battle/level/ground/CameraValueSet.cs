using System.Numerics;

namespace Game;

public sealed class CameraValueSetData : IDataSerializable
{
    public TransformData? selfData;
    public float cameraWidth;
    public float cameraHeigh;
    public float cameraDistance;
    public Vector3 cameraRotation;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData);
        data.Serialize("cameraWidth", ref cameraWidth);
        data.Serialize("cameraHeigh", ref cameraHeigh);
        data.Serialize("cameraDistance", ref cameraDistance);
        data.Serialize("cameraRotation", ref cameraRotation);
    }
}

/// <summary>From here on the camera stands elsewhere, until the zone is taken away.</summary>
public sealed class CameraValueSet : HeroZone
{
    private CameraValueSetData data = new();
    private (float Width, float Height, float Distance, Vector3 Turn) before;

    public void Deserialize(CameraValueSetData data)
    {
        this.data = data;
        Place(data.selfData);
    }

    public void SetCameraDepth()
    {
        if (CameraManager.Instance is not { mainCamera: { } lens } camera) return;
        before = (camera.tempWidth, camera.tempHeigh, camera.tempDistance, lens.Transform.LocalAngles);
        camera.SetCameraDepth(data.cameraWidth, data.cameraHeigh, data.cameraDistance, data.cameraRotation);
    }

    protected override void Entered(Player hero) => SetCameraDepth();

    protected override void OnDisabled()
    {
        if (IsUsed) CameraManager.Instance?.SetCameraDepth(before.Width, before.Height, before.Distance, before.Turn);
    }
}
