namespace Game;

/// <summary>Lets the player steer in the middle of a skill.</summary>
public sealed class SkillChangeRotate : Component
{
    protected override void OnEnabled()
    {
        if (GameControl.Instance?.curPlayer is { isSkillEnter: true, BeChangeAttackDir: true } hero) hero.ChangeRotation(hero.ChangeAttackRight);
    }

    protected override void OnDisabled()
    {
        if (GameControl.Instance?.curPlayer is { } hero) (hero.isSkillEnter, hero.BeChangeAttackDir) = (false, false);
    }
}
