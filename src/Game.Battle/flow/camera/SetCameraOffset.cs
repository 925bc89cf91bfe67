namespace Game.Battle;

/// <summary>Stops the camera, then lets it follow at another speed for a second.</summary>
public sealed class SetCameraOffset : Component
{
    public float speed;
    public float delay;

    protected override void OnEnabled() => CameraManager.Instance?.Pause(delay, speed);
}
