namespace Game;

/// <summary>The camera waits, then follows at another pace for a second.</summary>
public sealed class SetCameraOffset : Component
{
    private const float Second = 1;

    public float speed;
    public float delay;

    protected override void OnEnabled()
    {
        if (CameraManager.Instance is not { } camera) return;
        var oriSpeed = camera.tempSpeed;
        camera.StopFollow = true;
        Tool.RunDelayed(CoroutineController.Instance, () =>
        {
            camera.StopFollow = false;
            camera.SetSpeed(speed);
        }, delay, false);
        Tool.RunDelayed(CoroutineController.Instance, () => camera.SetSpeed(oriSpeed), delay + Second, false);
    }
}
