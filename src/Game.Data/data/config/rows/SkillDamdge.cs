namespace Game.Data;

/// <summary>A skill at one level. "damagePointAmount" holds a part for each hit: "coefficient,share;...".</summary>
public sealed class SkillDamdge
{
    public int id;
    public string name = "";
    public int level;
    public string damagePointAmount = "";
    public int damageConstAmount;
    public float SkillCD;
    public float damageMultiple;
    public int skillPowerConst;
    public string attrAdd = "";
    public string derectAttrAdd = "";
    public float petAtkPointMultiple;
    public float petLifePointMultiple;
    public float petAtkPointAmount;
    public float petLifePointAmount;
}
