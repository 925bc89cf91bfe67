namespace Game.Battle;

/// <summary>The furnace behind two doors. Shut, they keep off every blow, and nothing pulls it away.</summary>
public sealed class ZorHulvarBoss : ShieldedBoss
{
    public override bool GetIsCanBeAdsorption() => shieldHP <= 0 && base.GetIsCanBeAdsorption();

    public override void ChoseNextSkill()
    {
        if (skills.Length > valueIndex) ChooseSkill(valueIndex);
    }
}
