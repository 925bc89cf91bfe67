namespace Game.Data;

/// <summary>The fighting values of a hero.</summary>
public sealed class RoleProperty
{
    public float hp;
    public float attack;
    public float defense;
    public float dodgeVal;
    public float dodge;
    public float critRateVal;
    public float critRate;
    public float critDamageVal;
    public float critDamage;
    public float cdReduce;
}
