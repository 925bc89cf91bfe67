namespace Game.Battle;

/// <summary>Lets the player steer in the middle of a skill.</summary>
public sealed class SkillChangeRotate : Component
{
    protected override void OnEnabled()
    {
        if (SkillHero.Of(this) is { isSkillEnter: true, BeChangeAttackDir: true } hero) hero.ChangeRotation(hero.ChangeAttackRight);
    }

    protected override void OnDisabled()
    {
        if (SkillHero.Of(this) is not { } hero) return;
        hero.isSkillEnter = false;
        hero.BeChangeAttackDir = false;
    }
}
