namespace Game.Battle;

/// <summary>Skips the main part of a skill whose button was released too early.</summary>
public sealed class CheckChargeSkip : Component
{
    protected override void OnEnabled()
    {
        if (GetInParents<Player>(true) is { isCharge: false } && GetInParents<NormalSkill>(true) is { } skill) skill.isSkipNextSkill = true;
    }
}
