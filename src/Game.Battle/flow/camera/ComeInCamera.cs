namespace Game.Battle;

/// <summary>The camera shot of a boss's entrance. It ends when the hero falls, because then the picture belongs to him.</summary>
public sealed class ComeInCamera : Component
{
    public Animator cameraAni;
    public int aniCount = 1;

    private static bool HasHeroFallen => GameControl.Instance?.curPlayer is { curHp: <= 0 };

    protected override void OnEnabled()
    {
        if (HasHeroFallen)
        {
            Object.Hide();
            return;
        }
        CameraManager.Instance?.SetCameraShow(false);
        cameraAni.Play(NumberedNames.Get("ComeInAni", Dice.Int(0, Math.Max(aniCount, 1))));
    }

    protected override void Update()
    {
        if (HasHeroFallen) Object.Hide();
    }

    protected override void OnDisabled() => CameraManager.Instance?.SetCameraShow(true);
}
