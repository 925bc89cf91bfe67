namespace Game.Screens;

/// <summary>Keeps the part that a bar has just lost visible for a moment, so that a hit is noticed.</summary>
public sealed class DamageTrail : Component
{
    private const float WaitSeconds = 0.35f;
    private const float FullBarSeconds = 1.2f;

    public Image fill;
    public Image lost;

    private float lastFill;
    private float remainingWait;

    protected override void OnEnabled() => lost.fillAmount = fill.fillAmount;

    protected override void Update()
    {
        var currentFill = fill.fillAmount;
        if (currentFill < lastFill) remainingWait = WaitSeconds;
        lastFill = currentFill;
        if (lost.fillAmount <= currentFill)
        {
            lost.fillAmount = currentFill;
            return;
        }
        remainingWait -= Time.Step;
        if (remainingWait <= 0) lost.fillAmount = MathF.Max(currentFill, lost.fillAmount - Time.Step / FullBarSeconds);
    }
}
