namespace Game.Battle;

/// <summary>What an entry of a level file holds; the numbers stand in the files.</summary>
public enum DataType
{
    Int = 0, Float = 1, String = 2, Object = 3, IntArray = 4, FloatArray = 5, StringArray = 6, ObjectArray = 7,
    // Shorter forms of the most common numbers, and what ends an object.
    Int_Zero = 100, Int_One = 101, Int_MinusOne = 102, Null = 998, EndOfObject = 999,
}

/// <summary>One entry: a name and one value.</summary>
public struct DataValue
{
    public string? key;
    public DataType type;
    public float fValue;
    public int iValue;
    /// <summary>Texts, objects and arrays.</summary>
    public object? oValue;
}
