namespace Game.Battle;

/// <summary>The boxer. It may enter by leaping right into the fight, and charges from then on.</summary>
public sealed class Brakmor : Enemy
{
    private const int ChargeSkill = 1;

    public override void ChoseNextSkill()
    {
        if (skills.Length > ChargeSkill) SelectSkill(ChargeSkill);
    }

    public override void SetComeAnimation()
    {
        if (enemyComeAnimation == EnemyComeAnimation.ComeAnimation) EnterWithFirstSkill();
        else base.SetComeAnimation();
    }
}
