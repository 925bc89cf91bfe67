using System.Numerics;

namespace Game.Battle;

/// <summary>A skill's own camera. It follows an animated guide, mirrored when the hero looks left.</summary>
public sealed class SkillCameraChangeRotate : Component
{
    public Camera cameraA;
    /// <summary>The animated guide that the camera copies.</summary>
    public Transform canZhao;
    public Transform? adjustTF;

    private bool isRight;
    private Vector3 oriV3;
    private Vector3 guideStart;

    protected override void OnCreated()
    {
        oriV3 = adjustTF?.LocalPosition ?? default;
        guideStart = canZhao.LocalPosition;
    }

    protected override void OnEnabled()
    {
        CameraManager.Instance?.SetCameraShow(false);
        CameraManager.Instance?.SetTempCamera(cameraA);
        UGameEventDispatcher.dispatcherEvent(this, new SkillCameraChangeEvent(start: true));
        isRight = GameControl.Instance?.curPlayer?.IsLookRight ?? true;
        Transform.LocalAngles = new Vector3(0, isRight ? 0 : 180, 0);
        if (adjustTF != null) adjustTF.LocalPosition = isRight ? oriV3 : oriV3 with { Z = -oriV3.Z };
        // The first Update comes a frame later, and until then the camera would look from the hero's feet.
        // The guide still stands where its last shot ended.
        canZhao.LocalPosition = guideStart;
        Update();
    }

    protected override void OnDisabled()
    {
        CameraManager.Instance?.SetCameraShow(true);
        UGameEventDispatcher.dispatcherEvent(this, new SkillCameraChangeEvent(start: false));
    }

    protected override void Update()
    {
        var position = canZhao.LocalPosition;
        var angles = canZhao.LocalAngles;
        cameraA.Transform.LocalPosition = isRight ? position : position with { X = -position.X };
        cameraA.Transform.LocalAngles = isRight ? angles : new Vector3(angles.X, -angles.Y, -angles.Z);
    }
}
