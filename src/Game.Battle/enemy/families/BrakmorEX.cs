namespace Game.Battle;

/// <summary>The boxer in lava. Its charge ends in a grab, and the grab in a punch, unless the hero breaks free.</summary>
public sealed class BrakmorEX : Enemy, IBoxing
{
    /// <summary>The punch that hits the hero.</summary>
    public NormalSkill? boxingSkill;

    public bool IsCrash { get; set; }
    public bool IsBreakAway { get; set; }
    public bool GuideOnce { get; set; }
    public Enemy GetEnemy => this;
    public NormalSkill? GetSkill => boxingSkill;

    public override void _OnEnable() => this.InitBoxing();
    public override void _Update() => this.UpdateHold();

    public override void SkillReduction()
    {
        base.SkillReduction();
        CancelAttack(boxingSkill);
    }

    public override void ChoseNextSkill()
    {
        if (skills.Length > 2) SelectSkill(GetSkillI([1, 2]));
    }

    public override void SetComeAnimation()
    {
        if (enemyComeAnimation == EnemyComeAnimation.ComeAnimation) EnterWithFirstSkill();
        else base.SetComeAnimation();
    }

    public override bool GetIsCanBeAdsorption() => !this.IsHolding() && base.GetIsCanBeAdsorption();
    public override bool GetIsCanReceive(AttackParam attackParam)
        => !this.IsHolding() && !IsJuggledOut && base.GetIsCanReceive(attackParam);
}
