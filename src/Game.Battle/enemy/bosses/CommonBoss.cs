namespace Game.Battle;

/// <summary>A boss without special behaviour. In the second phase it has more skills and a shield.</summary>
public class CommonBoss : ShieldedBoss
{
    protected override int InvulnerableSkill => 4;

    public override void ChoseNextSkill()
    {
        if (valueIndex == 0) ChooseSkill(0, 1);
        else ChooseSkill(0, 1, 2, 3);
    }

    /// <summary>In the second phase the boss keeps no distance.</summary>
    public override void HpChange()
    {
        base.HpChange();
        curMutexDistance = 0;
    }
}
