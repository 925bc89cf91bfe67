namespace Game.Screens;

/// <summary>Keeps the part that a bar has just lost visible for a moment, so that a hit is noticed.</summary>
public sealed class DamageTrail : Component
{
    private const float WaitSeconds = 0.35f;
    private const float FullBarSeconds = 1.2f;

    public Image fill;
    public Image lost;

    private float shown;
    private float waits;

    protected override void OnEnabled() => lost.fillAmount = fill.fillAmount;

    protected override void Update()
    {
        var now = fill.fillAmount;
        if (now < shown) waits = WaitSeconds;
        shown = now;
        if (lost.fillAmount <= now) lost.fillAmount = now;
        else if ((waits -= Time.Step) <= 0) lost.fillAmount = MathF.Max(now, lost.fillAmount - Time.Step / FullBarSeconds);
    }
}
