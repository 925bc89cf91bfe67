namespace Game.Data;

/// <summary>Combines five of a metal into one of the next: iron, steel, adamant.</summary>
public static class MetalMaking
{
    public const int MetalsPerUpgrade = 5;
    public const int Iron = (int)ItemIdEnum.精铁石;
    public const int Adamant = (int)ItemIdEnum.金刚石;

    /// <summary>Returns false and spends nothing if there isn't enough of the previous metal.</summary>
    public static bool Make(int metal, int count)
    {
        if (metal is <= Iron or > Adamant || count < 1) return false;
        if (!UDataSupport.Instance.UseItemCount(metal - 1, MetalsPerUpgrade * count)) return false;
        UDataSupport.Instance.AddItemCount(metal, count);
        return true;
    }
}
