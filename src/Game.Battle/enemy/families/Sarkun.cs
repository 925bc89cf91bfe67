namespace Game.Battle;

/// <summary>At half of its life this monster attacks faster and uses other skills.</summary>
public sealed class Sarkun : Enemy
{
    public float hpDiffPercent = 0.5f;

    public int valueIndex { get; private set; }

    public override void _OnEnable() => valueIndex = 0;

    public override void _Update()
    {
        if (valueIndex != 0 || curHp <= 0 || curHp > HP * hpDiffPercent) return;
        if (curStateType is StateType.Attack or StateType.Skill) return;
        valueIndex = 1;
        ChoseNextSkill();
    }

    public override void ChoseNextSkill()
    {
        if (skills.Length > 2) SelectSkill(valueIndex == 0 ? 0 : GetSkillI([1, 2]));
    }
}
