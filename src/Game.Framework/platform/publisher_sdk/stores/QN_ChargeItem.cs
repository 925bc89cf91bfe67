namespace Game.Framework;

/// <summary>A product in one app store.</summary>
public sealed class QN_ChargeItem
{
    public int chargeIndex;
    public float chargeAmount;
    public string chargeName = "";
    public string chargeDesc = "";
    public bool isMonth;
    public EnumChargeType mType;
}
