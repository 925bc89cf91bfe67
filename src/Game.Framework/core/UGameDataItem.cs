namespace Game.Framework;

/// <summary>One watched value, which holds an integer, a float and a text. The numbers are never stored in memory in plain form.</summary>
public sealed class UGameDataItem
{
    private const int MinFlag = 100;
    private const int MaxFlag = 500;

    private readonly int FLAG = Dice.Int(MinFlag, MaxFlag);
    private int iVal;
    private float fVal;
    private string sVal = "";

    /// <summary>The indexed values below this one.</summary>
    public readonly List<UGameDataItem> list = [];

    public UGameDataItem() => Reset();

    public int Ival { get => iVal - FLAG; set => iVal = value + FLAG; }
    public float Fval { get => fVal - FLAG; set => fVal = value + FLAG; }

    public void setVal(int val) => Ival = val;
    public void setVal(float val) => Fval = val;
    public void setVal(string val) => sVal = val;
    public void addVal(int val) => Ival += val;
    public void addVal(float val) => Fval += val;
    public int getVali() => Ival;
    public float getValf() => Fval;
    public string getValstr() => sVal;

    public void Reset()
    {
        Ival = 0;
        Fval = 0;
        sVal = "";
        foreach (var item in list) item.Reset();
    }
}
