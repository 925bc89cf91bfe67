namespace Game.Battle;

/// <summary>The camera waits, then follows at another pace for a second.</summary>
public sealed class SetCameraOffset : Component
{
    public float speed;
    public float delay;

    protected override void OnEnabled() => CameraManager.Instance?.Pause(delay, speed);
}
