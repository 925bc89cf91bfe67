namespace Game.Battle;

/// <summary>The boxer: it may leap right into the fight, and from then on it charges.</summary>
public sealed class Brakmor : Enemy
{
    private const int Charge = 1;

    public override void ChoseNextSkill()
    {
        if (skills.Length > Charge) TakeSkill(Charge);
    }

    public override void SetComeAnimation()
    {
        if (enemyComeAnimation == EnemyComeAnimation.ComeAnimation) LeapIn();
        else base.SetComeAnimation();
    }
}
