namespace Game.Battle;

/// <summary>A skill whose button was let go too early goes straight to its finish.</summary>
public sealed class CheckChargeSkip : Component
{
    protected override void OnEnabled()
    {
        if (GetInParents<Player>(true) is { isCharge: false } && GetInParents<NormalSkill>(true) is { } skill) skill.isSkipNextSkill = true;
    }
}
