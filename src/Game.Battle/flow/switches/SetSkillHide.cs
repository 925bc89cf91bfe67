namespace Game.Battle;

/// <summary>Hides itself after a while.</summary>
public sealed class SetSkillHide : Component
{
    public float FireTime;
    public bool isHideWithTime;

    private float remainingSeconds;

    protected override void OnEnabled() => remainingSeconds = FireTime;

    protected override void Update()
    {
        if (!isHideWithTime) return;
        remainingSeconds -= Time.Step;
        if (remainingSeconds <= 0) Object.Hide();
    }
}
