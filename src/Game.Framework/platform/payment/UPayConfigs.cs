namespace Game.Framework;

/// <summary>The parsed price table.</summary>
public sealed class UPayConfigs
{
    public readonly List<UPayConfigItem> items = [];
    public readonly List<UChargeItem> charges = [];
}
