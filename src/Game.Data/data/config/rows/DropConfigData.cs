namespace Game.Data;

/// <summary>One entry of a drop plan.</summary>
public sealed class DropConfigData
{
    public DropConfigType configType;
    public int dropId;
    public int dropCount;
    public int dropProbability = 1000;
}
