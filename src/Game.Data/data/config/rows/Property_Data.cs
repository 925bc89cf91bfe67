namespace Game.Data;

/// <summary>A rune's attribute at one level: its values, its description and its combat power.</summary>
public sealed class Property_Data
{
    public int id;
    public string name = "";
    public int level;
    public int attrvalue;
    public float attrvalues;
    public int attrType;
    public float trrigerRate;
    public float duration;
    public float interval;
    public float perTimeCoefficient;
    public float perTimeBase;
    public float slowDownPercent;
    public float physicsAddition;
    public float elementAddition;
    public float blastCoefficient;
    public float blastBase;
    public string describe = "";
    public int kindType;
    public int runePowerConst;
}
