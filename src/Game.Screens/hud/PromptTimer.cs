namespace Game.Screens;

/// <summary>
/// A ring that shows how long a prompt still waits. It runs in real time and stops during a pause. Prompts without a time limit don't show
/// it.
/// </summary>
public sealed class PromptTimer : Component
{
    public Image ring;

    private float seconds;
    private float left;

    public static void Run(SceneObject prompt, float seconds)
    {
        if (prompt.GetInChildren<PromptTimer>() is not { } clock) return;
        clock.seconds = clock.left = seconds;
        clock.ring.Object.Show();
    }

    protected override void Update()
    {
        if (!UPanelManager.Instance!.IsOpen(nameof(StopPanel))) left -= Time.UnscaledStep;
        ring.fillAmount = MathF.Max(0, left / seconds);
    }

    protected override void OnDisabled() => ring.Object.Hide();
}
