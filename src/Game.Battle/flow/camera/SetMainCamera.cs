namespace Game.Battle;

/// <summary>A cut-in: the battle's own camera rests as long as it is shown.</summary>
public sealed class SetMainCamera : Component
{
    protected override void OnEnabled() => CameraManager.Instance?.SetCameraShow(false);
    protected override void OnDisabled() => CameraManager.Instance?.SetCameraShow(true);
}
