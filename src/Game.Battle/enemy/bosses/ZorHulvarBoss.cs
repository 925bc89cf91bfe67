namespace Game.Battle;

/// <summary>The boss form of Zor Hulvar. While its shield holds, it can't be pulled.</summary>
public sealed class ZorHulvarBoss : ShieldedBoss
{
    public override bool GetIsCanBeAdsorption() => shieldHP <= 0 && base.GetIsCanBeAdsorption();

    public override void ChoseNextSkill()
    {
        if (skills.Length > valueIndex) ChooseSkill(valueIndex);
    }
}
