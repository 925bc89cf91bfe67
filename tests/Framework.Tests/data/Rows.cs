namespace Framework.Tests;

/// <summary>A row with a column of every type.</summary>
public sealed class TestRow : TestRowBase
{
    public int hp { get; set; }
    public int hpInc { get; set; }
    public float speed;
    public bool open { get; set; }
    public int[] Steps { get; private set; } = [];

    private string _s_steps = "";

    public override void InitValues()
    {
        Steps = ParseToIntArray(_s_steps);
        AddValue("name", name);
        AddValue("open", open ? "1" : "0");
    }
}

public abstract class TestRowBase : UDataBase;

public sealed class OtherRow : UDataBase
{
    public override void InitValues() { }
}

/// <summary>Has a table's name, but isn't a row class.</summary>
public sealed class NoRow;
