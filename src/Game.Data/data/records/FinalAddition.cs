namespace Game.Data;

/// <summary>The bonuses of the rivals in a stage of the final challenge.</summary>
public sealed class FinalAddition
{
    public List<AdditionInfo> additinInfo = [];
}

public sealed class AdditionInfo
{
    public AttrAddition attrAddition;
    public float addiPercent;
}
