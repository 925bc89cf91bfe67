namespace Game.Framework;

/// <summary>The price table as it was read.</summary>
public sealed class UPayConfigs
{
    public readonly List<UPayConfigItem> items = [];
    public readonly List<UChargeItem> charges = [];
}
