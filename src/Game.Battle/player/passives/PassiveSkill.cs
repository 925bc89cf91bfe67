namespace Game.Battle;

/// <summary>One thing that a card may do.</summary>
public sealed class PassiveSkill
{
    private const int FirstHero = 500;

    /// <summary>How likely a new card gets it, in percent.</summary>
    public int Rate;
    /// <summary>A bit for each hero who can use it.</summary>
    public int Owner = -1;
    /// <summary>A bit for each attack that it goes with: the combo, then the skills.</summary>
    public int SkillIndex;
    public string skillName = "";
    public string skillDsc = "";
    public AtomicSkill[] atomicSkills = [];

    public bool CheckOwner(RolesId hero) => (Owner & 1 << ((int)hero - FirstHero & 31)) != 0;
    public bool CheckIndex(int skillIndex) => (SkillIndex & 1 << skillIndex) != 0;

    /// <summary>Whether it does nothing to monsters.</summary>
    public bool CheckEnemySkill() => !Array.Exists(atomicSkills, static part => part.SkillEnum == AtomicSkillEnum.怪物属性降低8);

    public void SetCore(bool isCore) => Array.ForEach(atomicSkills, part => part.isCore = isCore);

    /// <summary>On a hero when he enters, or on a monster when it comes.</summary>
    public void Execute(Player? player, Enemy? enemy)
    {
        foreach (var part in atomicSkills) part.Execute(player, enemy, this);
    }
}
