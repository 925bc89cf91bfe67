namespace Game.Battle;

/// <summary>The boss form of the boxer, which grabs the hero and punches him.</summary>
public sealed class BrakmorBoss : Boss, IBoxing
{
    /// <summary>The punch that hits the hero.</summary>
    public NormalSkill? boxingSkill;

    public bool IsCrash { get; set; }
    public bool IsBreakAway { get; set; }
    public bool GuideOnce { get; set; }
    public Enemy GetEnemy => this;
    public NormalSkill? GetSkill => boxingSkill;

    public override void _OnEnable()
    {
        this.InitBoxing();
        base._OnEnable();
    }

    public override void _Update()
    {
        this.UpdateHold();
        base._Update();
    }

    public override void SkillReduction()
    {
        base.SkillReduction();
        CancelAttack(boxingSkill);
    }

    public override void ChoseNextSkill()
    {
        if (valueIndex == 0) ChooseSkill(0, Boxing.ChargeSkill, 2);
        else ChooseSkill(Boxing.ChargeSkill, 3);
    }

    /// <summary>The boss can be hit even while it changes its phase, but not while it holds the hero, nor in a scripted scene.</summary>
    public override bool GetIsCanReceive(AttackParam attackParam)
        => !this.IsHolding() && !isInvincibleInQTE && !IsJuggledOut && CanBeHit();
}
