namespace Game.Framework;

/// <summary>Marks a setting that applies only while another one has a certain value. For tools; the game doesn't read it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UToggleField : Attribute
{
    public readonly string flagofShow;
    public readonly string name = "";
    public readonly bool isTrue;
    public readonly string[] names = [];
    public readonly bool[] isTrues = [];
    public readonly string ename = "";
    public readonly int evalue;
    public readonly string newename = "";
    public readonly int[] evalues = [];

    public UToggleField(string name, bool isTrue)
    {
        flagofShow = "bool";
        this.name = name;
        this.isTrue = isTrue;
    }

    public UToggleField(string names, bool[] isTrues)
    {
        flagofShow = "bools";
        this.names = names.Split(',');
        this.isTrues = isTrues;
    }

    public UToggleField(string ename, int evalue, bool CheckIs)
    {
        flagofShow = CheckIs ? "enum_True" : "enum_False";
        this.ename = ename;
        this.evalue = evalue;
    }

    public UToggleField(string newename, int[] evalues, bool CheckIs)
    {
        flagofShow = CheckIs ? "enums_True" : "enums_False";
        this.newename = newename;
        this.evalues = evalues;
    }
}
