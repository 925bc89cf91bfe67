namespace Game.Framework;

public sealed class QN_MIChargeConfig : QN_ChargeConfigBase
{
    private static QN_MIChargeConfig? _instance;

    public static QN_MIChargeConfig? Instance => _instance.OrNull();

    protected override void OnCreated()
    {
        _instance = this;
        mGoup.desc = "小米";
    }
}
