namespace Game.Battle;

/// <summary>The type of an entry in a level file. The numbers are part of the file format.</summary>
public enum DataType
{
    Int = 0, Float = 1, String = 2, Object = 3, IntArray = 4, FloatArray = 5, StringArray = 6, ObjectArray = 7,
    // Short forms of the most common numbers, and the end of an object.
    Int_Zero = 100, Int_One = 101, Int_MinusOne = 102, Null = 998, EndOfObject = 999,
}

/// <summary>One entry: a name and one value.</summary>
public struct DataValue
{
    public string? key;
    public DataType type;
    public float fValue;
    public int iValue;
    /// <summary>Strings, objects and arrays.</summary>
    public object? oValue;
}
