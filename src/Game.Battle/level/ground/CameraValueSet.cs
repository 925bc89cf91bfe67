using System.Numerics;

namespace Game.Battle;

public sealed class CameraValueSetData : HeroZoneData
{
    public float cameraWidth;
    public float cameraHeigh;
    public float cameraDistance;
    public Vector3 cameraRotation;

    public override void Serialize(DataSerializer data)
    {
        base.Serialize(data);
        data.Serialize("cameraWidth", ref cameraWidth);
        data.Serialize("cameraHeigh", ref cameraHeigh);
        data.Serialize("cameraDistance", ref cameraDistance);
        data.Serialize("cameraRotation", ref cameraRotation);
    }
}

/// <summary>Moves the camera when a hero enters, until the zone is removed.</summary>
public sealed class CameraValueSet : HeroZone, IStorage<CameraValueSetData>
{
    public float cameraWidth;
    public float cameraHeigh;
    public float cameraDistance;
    public Vector3 cameraRotation;

    private float oriWidth;
    private float oriHeigh;
    private float oriDistance;
    private Vector3 oriRotation;

    public void Deserialize(CameraValueSetData data)
    {
        PlaceZone(data.selfData);
        cameraWidth = data.cameraWidth;
        cameraHeigh = data.cameraHeigh;
        cameraDistance = data.cameraDistance;
        cameraRotation = data.cameraRotation;
    }

    public CameraValueSetData Serialize() => new()
    {
        selfData = TransformTransition.ToData(Transform),
        cameraWidth = cameraWidth, cameraHeigh = cameraHeigh, cameraDistance = cameraDistance, cameraRotation = cameraRotation,
    };

    public void SetCameraDepth()
    {
        if (CameraManager.Instance is not { mainCamera: { } mainCamera } camera) return;
        oriWidth = camera.tempWidth;
        oriHeigh = camera.tempHeigh;
        oriDistance = camera.tempDistance;
        oriRotation = mainCamera.Transform.LocalAngles;
        camera.SetCameraDepth(cameraWidth, cameraHeigh, cameraDistance, cameraRotation);
    }

    protected override void OnHeroEntered(Player hero) => SetCameraDepth();

    protected override void OnDisabled()
    {
        if (isTrigger) CameraManager.Instance?.SetCameraDepth(oriWidth, oriHeigh, oriDistance, oriRotation);
    }
}
