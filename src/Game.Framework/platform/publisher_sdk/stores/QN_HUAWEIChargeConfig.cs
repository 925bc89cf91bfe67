namespace Game.Framework;

public sealed class QN_HUAWEIChargeConfig : QN_ChargeConfigBase
{
    private static QN_HUAWEIChargeConfig? _instance;

    public static QN_HUAWEIChargeConfig? Instance => _instance.Exists() ? _instance : _instance = World.First<QN_HUAWEIChargeConfig>();

    protected override void OnCreated()
    {
        Log.Info(nameof(QN_HUAWEIChargeConfig));
        _instance = this;
        mGoup.desc = "华为";
    }
}
