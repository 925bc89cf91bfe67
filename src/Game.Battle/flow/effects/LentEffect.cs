namespace Game.Battle;

/// <summary>
/// Stands before the effect on a template that the battle's pool lends. What the recipe asks of the fight happens as it appears: the picture
/// shakes, and who wears it is coloured and stands still for a moment. It goes back when nothing of it is to be seen any more; one that
/// loops stays until somebody hides it.
/// </summary>
public sealed class LentEffect : Component
{
    private const float FramesASecond = 30;
    // A quarter of a swing lasts a step, and each swing is half the last: a light shake is over after one, the strongest after four.
    private const float Quarter = 1 / FramesASecond;
    private const float Fading = 0.5f;
    private const float Least = 0.02f;

    /// <summary>Shines in the colour of the hero who shows it.</summary>
    public bool inOwnersColour;
    /// <summary>The radius of a body that it fits; on a larger one it grows. 0 keeps its size.</summary>
    public float fits;

    private Effect? effect;

    protected override void OnCreated() => effect = Get<Effect>();

    /// <summary>Before it is shown.</summary>
    public void TakeColour(RoleBase owner)
    {
        if (inOwnersColour && Get<Effect>() is { } worn) worn.colour = owner.Get<HeroColour>()?.colour ?? "";
    }

    /// <summary>The mark of a blow flies on the way that the blow went, in the colour of the hero who struck.</summary>
    public void Follow(AttackParam blow)
    {
        if (inOwnersColour && effect != null) effect.colour = blow.colour;
        if (blow.force.Z < 0) Transform.Rotation = Player.Backward;
    }

    protected override void OnEnabled()
    {
        if (effect?.Recipe is not { } recipe) return;
        var fighter = GetInParents<RoleBase>(true);
        effect.wearer = fighter?.GetInChildren<Figure>();
        if (fits > 0 && effect.wearer is { } body) (effect.size, effect.aroundBody) = (Math.Max(1, body.Bounds.Radius / fits), true);
        if (recipe.Shake > 0) CameraManager.Instance?.ShakeHarder(CameraShakeType.VerticalShark, recipe.Shake, Fading, Least, Quarter);
        // Never longer because of a second hit, nor shorter for somebody who is held.
        if (recipe.Pause > 0 && fighter is { animator: { Enabled: true } }) fighter.SetInterrupt(recipe.Pause / FramesASecond, true);
    }

    protected override void Update()
    {
        if (effect is { IsAlive: false }) Object.Hide();
    }
}
