namespace Game.Battle;

/// <summary>The boxer with a mountain on its shoulders.</summary>
public sealed class BrakmorBoss : Boss, IBoxing
{
    private const int Hug = 1;

    /// <summary>The punch that lands.</summary>
    public NormalSkill? boxingSkill;

    public bool IsCrash { get; set; }
    public bool IsBreakAway { get; set; }
    public bool GuideOnce { get; set; }
    public Enemy GetEnemy => this;
    public NormalSkill? GetSkill => boxingSkill;

    public override void _OnEnable()
    {
        this.BeginLife();
        base._OnEnable();
    }

    public override void _Update()
    {
        this.CheckHold();
        base._Update();
    }

    public override void SkillReduction()
    {
        base.SkillReduction();
        CutShort(boxingSkill);
    }

    public override void ChoseNextSkill()
    {
        if (valueIndex == 0) ChooseSkill(0, Hug, 2);
        else ChooseSkill(Hug, 3);
    }

    /// <summary>It takes blows even while it changes, but none while it holds him, nor in the shows that it shares with him.</summary>
    public override bool GetIsCanReceive(AttackParam attackParam)
        => !this.IsHolding() && !isInvincibleInQTE && curFloatingValue < maxFloatingValue && CanBeHit();
}
