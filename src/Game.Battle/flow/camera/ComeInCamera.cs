namespace Game.Battle;

/// <summary>The camera shot of a hero's entrance.</summary>
public sealed class ComeInCamera : Component
{
    public Animator cameraAni;
    public int aniCount = 1;

    protected override void OnEnabled()
    {
        CameraManager.Instance?.SetCameraShow(false);
        cameraAni.Play(NumberedNames.Get("ComeInAni", Dice.Int(0, Math.Max(aniCount, 1))));
    }

    protected override void OnDisabled() => CameraManager.Instance?.SetCameraShow(true);
}
