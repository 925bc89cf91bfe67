namespace Game.Battle;

/// <summary>
/// Connects an effect from the battle's pool to the fight; stands before the effect in the template. When the
/// effect appears, it shakes the camera and tints and briefly stops the fighter it is attached to, as the recipe
/// asks. The effect returns to the pool once nothing of it is visible; a looping one stays until it is hidden.
/// </summary>
public sealed class PooledEffect : Component
{
    private const float FramesPerSecond = 30;
    // A quarter of a swing lasts one animation frame, and each swing is half as strong
    // as the last: a light shake ends after one swing, the strongest after four.
    private const float QuarterSwingSeconds = 1 / FramesPerSecond;
    private const float SwingAttenuation = 0.5f;
    private const float MinShake = 0.02f;

    /// <summary>Uses the color of the hero who shows the effect.</summary>
    public bool inOwnersColour;
    /// <summary>Radius of the body that the effect is made for; it grows on larger ones. 0 keeps its size.</summary>
    public float fits;

    private Effect? effect;

    protected override void OnCreated() => effect = Get<Effect>();

    /// <summary>Takes the owner's color. Call it before the effect is shown.</summary>
    public void ApplyOwnerColor(RoleBase owner)
    {
        if (inOwnersColour && Get<Effect>() is { } tintedEffect) tintedEffect.colour = owner.Get<HeroColour>()?.colour ?? "";
    }

    /// <summary>Turns the effect of a hit in the direction of the hit and gives it the attacker's color.</summary>
    public void AlignWithHit(AttackParam hit)
    {
        if (inOwnersColour && effect != null) effect.colour = hit.colour;
        if (hit.force.Z < 0) Transform.Rotation = Player.Backward;
    }

    protected override void OnEnabled()
    {
        if (effect?.Recipe is not { } recipe) return;
        var fighter = GetInParents<RoleBase>(true);
        effect.tintedFigure = fighter?.GetInChildren<Figure>();
        if (fits > 0 && effect.tintedFigure is { } body)
        {
            effect.size = Math.Max(1, body.Bounds.Radius / fits);
            effect.aroundBody = true;
        }
        if (recipe.Shake > 0)
        {
            CameraManager.Instance?.ShakeHarder(CameraShakeType.VerticalShark, recipe.Shake, SwingAttenuation, MinShake, QuarterSwingSeconds);
        }
        // Not if the fighter is already stopped: a second hit must not prolong the pause, nor cut short that of a grabbed fighter.
        if (recipe.PauseFrames > 0 && fighter is { animator.Enabled: true })
        {
            fighter.SetInterrupt(recipe.PauseFrames / FramesPerSecond, isStart: true);
        }
    }

    protected override void Update()
    {
        if (effect is { IsAlive: false }) Object.Hide();
    }
}
