namespace Game.Framework;

public sealed class QN_HUAWEIChargeConfig : QN_ChargeConfigBase
{
    private static QN_HUAWEIChargeConfig? _instance;

    public static QN_HUAWEIChargeConfig? Instance
    {
        get
        {
            if (!_instance.Exists()) _instance = World.First<QN_HUAWEIChargeConfig>();
            return _instance;
        }
    }

    protected override void OnCreated()
    {
        Log.Info(nameof(QN_HUAWEIChargeConfig));
        _instance = this;
        mGoup.desc = "华为";
    }
}
