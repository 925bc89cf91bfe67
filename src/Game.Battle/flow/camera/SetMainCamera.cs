namespace Game.Battle;

/// <summary>Switches the battle's camera off while a cut-in is shown.</summary>
public sealed class SetMainCamera : Component
{
    protected override void OnEnabled() => CameraManager.Instance?.SetCameraShow(false);
    protected override void OnDisabled() => CameraManager.Instance?.SetCameraShow(true);
}
