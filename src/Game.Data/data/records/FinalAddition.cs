namespace Game.Data;

/// <summary>What a stage of the final challenge adds to its rivals.</summary>
public sealed class FinalAddition
{
    public List<AdditionInfo> additinInfo = [];
}

public sealed class AdditionInfo
{
    public AttrAddition attrAddition;
    public float addiPercent;
}
