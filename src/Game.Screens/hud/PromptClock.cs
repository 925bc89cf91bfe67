namespace Game;

/// <summary>How long a prompt still waits: a ring that closes in real time. Without a limit there is none.</summary>
public sealed class PromptClock : Component
{
    public Image ring;

    private float seconds;
    private float end;

    public static void Run(SceneObject prompt, float seconds)
    {
        if (prompt.GetInChildren<PromptClock>() is not { } clock) return;
        (clock.seconds, clock.end) = (seconds, Time.UnscaledNow + seconds);
        clock.ring.Object.Show();
    }

    protected override void Update() => ring.fillAmount = MathF.Max(0, (end - Time.UnscaledNow) / seconds);

    protected override void OnDisabled() => ring.Object.Hide();
}
