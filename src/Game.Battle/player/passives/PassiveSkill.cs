namespace Game.Battle;

/// <summary>A passive that a card can have.</summary>
public sealed class PassiveSkill
{
    private const int FirstHeroId = 500;

    /// <summary>Chance in percent that a new card gets it.</summary>
    public int Rate;
    /// <summary>One bit for each hero who can use it.</summary>
    public int Owner = -1;
    /// <summary>One bit for each attack that triggers it: the combo, then the skills.</summary>
    public int SkillIndex;
    public string skillName = "";
    public string skillDsc = "";
    public AtomicSkill[] atomicSkills = [];

    public bool CheckOwner(RolesId hero)
    {
        var heroBit = ((int)hero - FirstHeroId) & 31;
        return (Owner & (1 << heroBit)) != 0;
    }

    public bool CheckIndex(int skillIndex) => (SkillIndex & (1 << skillIndex)) != 0;

    /// <summary>Whether the hero has an attack that triggers the passive. True for one that needs none.</summary>
    public bool CanTrigger(Player hero)
        => SkillIndex == 0 || CheckIndex(0) || Array.Exists(hero.ChosenSkills, skill => skill >= 0 && CheckIndex(skill + 1));

    /// <summary>Whether the passive has no effect on monsters.</summary>
    public bool CheckEnemySkill() => !Array.Exists(atomicSkills, static part => part.SkillEnum == AtomicSkillEnum.怪物属性降低8);

    public void SetCore(bool isCore) => Array.ForEach(atomicSkills, part => part.isCore = isCore);

    /// <summary>Applies the passive to a hero when he enters, or to a monster when it appears.</summary>
    public void Execute(Player? player, Enemy? enemy)
    {
        foreach (var part in atomicSkills) part.Execute(player, enemy, this);
    }
}
