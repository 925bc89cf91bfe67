namespace Game;

/// <summary>The shadow that a dead sun left behind.</summary>
public sealed class Morvane : Boss
{
    private const int Untouchable = 4;

    public override void ChoseNextSkill()
    {
        if (valueIndex == 0) ChooseSkill(0, 1);
        else ChooseSkill(0, 1, 2, 3);
    }

    public override bool GetIsCanReceive(AttackParam attackParam)
        => !(curStateType == StateType.Skill && CurSkill == Untouchable) && base.GetIsCanReceive(attackParam);

    /// <summary>From now on he keeps no distance.</summary>
    public override void HpChange()
    {
        base.HpChange();
        curMutexDistance = 0;
    }
}
