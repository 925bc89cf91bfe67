namespace Game.Framework;

/// <summary>The products of an app store with the same prices in all countries.</summary>
public abstract class QN_ChargeConfigBase : Component
{
    public QNChargeConfigGroup mGoup = new();

    public QN_ChargeItem? findByChargeIndex(int index) => mGoup.findByChargeIndex(index);
    public List<string> getAllNormalCharges() => mGoup.GetNames(isMonth: false);
    public List<string> getAllMonthCharges() => mGoup.GetNames(isMonth: true);
    public List<int> getAllChargeIds() => mGoup.getAllChargeIds();
}
