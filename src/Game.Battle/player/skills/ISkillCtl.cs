namespace Game.Battle;

/// <summary>A part of an attack that must be told when the attack is broken off.</summary>
public interface ISkillCtl
{
    /// <summary>Ties the part to the attack that has shown or hidden it.</summary>
    void Init(NormalSkill? skill, bool open);
    void Interrupt();
}

/// <summary>A part of an attack that takes its numbers from the skill table and its debuff from the attack.</summary>
public interface IInitConfig
{
    void InitConfig(int skillId, int skillLevel);
    void InitBuff(AttackBuff buff, int buffLevel, float rate);
}
