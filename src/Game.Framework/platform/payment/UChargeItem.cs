namespace Game.Framework;

/// <summary>An item that is sold for real money.</summary>
public sealed class UChargeItem
{
    public int cId { get; set; }
    /// <summary>In yuan.</summary>
    public float money { get; set; }
    public string desc { get; set; } = "";
    public bool isGift { get; set; }
}
