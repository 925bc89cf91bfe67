namespace Game.Framework;

/// <summary>A product with its name and price in each app store.</summary>
public sealed class PayItem
{
    public int chargeId;
    public bool isMonthly;
    public string displayName = "";
    public string qnName = "";
    public float qnPrice;
    public string miName = "";
    public float miPrice;
    public string iosName = "";
    public float iosPrice;

    /// <summary>The product as sold in the given app store.</summary>
    public QN_ChargeItem For(EnumChargeType type)
    {
        var (name, price) = type switch
        {
            EnumChargeType.MI => (miName, miPrice),
            _ when Platform.Current.IsIOS => (iosName, iosPrice),
            _ => (qnName, qnPrice),
        };
        return new QN_ChargeItem
        {
            chargeIndex = chargeId, chargeAmount = price, chargeName = name, chargeDesc = displayName, isMonth = isMonthly, mType = type,
        };
    }
}
