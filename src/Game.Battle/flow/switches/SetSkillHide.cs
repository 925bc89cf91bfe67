namespace Game.Battle;

/// <summary>Hides itself after a while.</summary>
public sealed class SetSkillHide : Component
{
    public float FireTime;
    public bool isHideWithTime;

    private float left;

    protected override void OnEnabled() => left = FireTime;

    protected override void Update()
    {
        if (isHideWithTime && (left -= Time.Step) <= 0) Object.Hide();
    }
}
