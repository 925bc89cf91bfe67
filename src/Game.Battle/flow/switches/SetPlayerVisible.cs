namespace Game.Battle;

/// <summary>Shows or hides the hero whose skill this is, or else the player's hero.</summary>
public sealed class SetPlayerVisible : Component
{
    public bool isShow;
    /// <summary>Delay in seconds; 0 or less means at once.</summary>
    public float delay = -1;

    protected override void OnEnabled()
    {
        if (SkillHero.Of(this) is not { } hero) return;
        if (delay <= 0) hero.SetBody(isShow);
        else Tool.RunDelayed(hero, () => hero.SetBody(isShow), delay, isIgnoreTimeScale: false);
    }
}
