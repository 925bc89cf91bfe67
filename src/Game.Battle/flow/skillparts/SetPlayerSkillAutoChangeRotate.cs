namespace Game.Battle;

/// <summary>Turns the hero round in the middle of a skill, unless the player has steered.</summary>
public sealed class SetPlayerSkillAutoChangeRotate : Component
{
    protected override void OnEnabled()
    {
        if (SkillHero.Of(this) is { isSkillEnter: false } hero) hero.ChangeRotation(!hero.IsLookRight);
    }

    protected override void OnDisabled()
    {
        if (SkillHero.Of(this) is { } hero) hero.isSkillEnter = false;
    }
}
