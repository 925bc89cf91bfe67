namespace Game.Battle;

/// <summary>A boss without manners of his own. In his second phase he knows more skills and wears a shield.</summary>
public class CommonBoss : ShieldedBoss
{
    protected override int Untouchable => 4;

    public override void ChoseNextSkill()
    {
        if (valueIndex == 0) ChooseSkill(0, 1);
        else ChooseSkill(0, 1, 2, 3);
    }

    /// <summary>From now on he keeps no distance.</summary>
    public override void HpChange()
    {
        base.HpChange();
        curMutexDistance = 0;
    }
}
