namespace Game.Framework;

/// <summary>Something for sale in one shop.</summary>
public sealed class QN_ChargeItem
{
    public int chargeIndex;
    public float chargeAmount;
    public string chargeName = "";
    public string chargeDesc = "";
    public bool isMonth;
    public EnumChargeType mType;
}
