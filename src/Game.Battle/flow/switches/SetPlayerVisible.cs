namespace Game.Battle;

/// <summary>Shows or hides the hero whose skill it is, or else the user's.</summary>
public sealed class SetPlayerVisible : Component
{
    public bool isShow;
    /// <summary>Seconds until then; at once without.</summary>
    public float delay = -1;

    protected override void OnEnabled()
    {
        if (SkillHero.Of(this) is not { } hero) return;
        if (delay <= 0) hero.SetBody(isShow);
        else Tool.RunDelayed(hero, () => hero.SetBody(isShow), delay, false);
    }
}
