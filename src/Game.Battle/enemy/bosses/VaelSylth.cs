namespace Game.Battle;

/// <summary>A boss whose behaviour changes completely in the second phase.</summary>
public sealed class VaelSylth : Boss
{
    /// <summary>State machine of each phase.</summary>
    public Machine? rac1;
    public Machine? rac2;

    protected override int InvulnerableSkill => 4;

    public override void _OnEnable()
    {
        animator.machine = rac1 ?? animator.machine;
        base._OnEnable();
    }

    public override void ChoseNextAttack() => ChooseAttack(0);

    public override void ChoseNextSkill()
    {
        if (valueIndex == 0) ChooseSkill(0, 1);
        else ChooseSkill(1, 2, 3);
    }

    public override void HpChange()
    {
        if (rac2 != null) animator.ChangeTo(rac2);
        base.HpChange();
    }
}
