namespace Game;

/// <summary>The boxer in lava: its charge ends in a hug, and the hug in a punch, unless one gets away.</summary>
public sealed class BrakmorEX : Enemy, IBoxing
{
    /// <summary>The punch that lands.</summary>
    public NormalSkill? boxingSkill;

    public bool IsCrash { get; set; }
    public bool IsBreakAway { get; set; }
    public bool GuideOnce { get; set; }
    public Enemy GetEnemy => this;
    public NormalSkill? GetSkill => boxingSkill;

    private bool IsHolding => IsCrash && !IsBreakAway;

    public override void _OnEnable()
    {
        (GuideOnce, IsCrash, IsBreakAway) = (false, false, false);
        this.Listen(EventTags.ClickToEscapeStampede, () => IsBreakAway = true);
    }

    public override void _Update() => IsCrash &= MayHoldHero;

    public override void SkillReduction()
    {
        base.SkillReduction();
        CutShort(boxingSkill);
    }

    public override void ChoseNextSkill()
    {
        if (skills.Length > 2) TakeSkill(GetSkillI([1, 2]));
    }

    public override void SetComeAnimation()
    {
        if (enemyComeAnimation == EnemyComeAnimation.ComeAnimation) LeapIn();
        else base.SetComeAnimation();
    }

    public override bool GetIsCanBeAdsorption() => !IsHolding && base.GetIsCanBeAdsorption();
    public override bool GetIsCanReceive(AttackParam attackParam) => !IsHolding && curFloatingValue < maxFloatingValue && base.GetIsCanReceive(attackParam);
}
