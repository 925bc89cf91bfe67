namespace Game.Screens;

/// <summary>
/// A ring that shows how long a prompt still waits. It runs in real time and stops during a pause. Prompts without a time limit don't show
/// it.
/// </summary>
public sealed class PromptTimer : Component
{
    public Image ring;

    private float totalSeconds;
    private float remainingSeconds;

    public static void Run(SceneObject prompt, float totalSeconds)
    {
        if (prompt.GetInChildren<PromptTimer>() is not { } timer) return;
        timer.totalSeconds = timer.remainingSeconds = totalSeconds;
        timer.ring.Object.Show();
    }

    protected override void Update()
    {
        if (!UPanelManager.Instance!.IsOpen(nameof(StopPanel))) remainingSeconds -= Time.UnscaledStep;
        ring.fillAmount = MathF.Max(0, remainingSeconds / totalSeconds);
    }

    protected override void OnDisabled() => ring.Object.Hide();
}
