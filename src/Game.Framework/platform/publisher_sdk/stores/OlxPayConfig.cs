namespace Game.Framework;

/// <summary>The products of builds for international app stores. The game's own purchases use another table.</summary>
public sealed class OlxPayConfig : Component
{
    private static readonly Dictionary<int, PayItem> payIndexMaps = [];

    public List<PayItem> QNPayItems = [];
    public EnumChargeType mChargeType;

    static OlxPayConfig() => World.AfterReset += payIndexMaps.Clear;

    public static OlxPayConfig? Instance { get; private set; }

    public static OlxPayConfig? getInstance() => Instance.OrNull() ?? World.First<OlxPayConfig>();

    /// <summary>The product as sold in this build's app store; null if it isn't.</summary>
    public static QN_ChargeItem? GetPayItem(int chargeIndex)
    {
        var type = getInstance()?.mChargeType ?? EnumChargeType.GooglePlay;
        var storeItem = type switch
        {
            EnumChargeType.MI => QN_MIChargeConfig.Instance?.findByChargeIndex(chargeIndex),
            EnumChargeType.HUAWEI => QN_HUAWEIChargeConfig.Instance?.findByChargeIndex(chargeIndex),
            EnumChargeType.OPPO => QN_OppoChargeConfig.findByChargeIndex(KVTSDK.getCountryCode(), chargeIndex),
            _ => null,
        };
        if (storeItem != null)
        {
            storeItem.mType = type;
            return storeItem;
        }
        // These two app stores sell only the products in their own tables.
        if (type is EnumChargeType.HUAWEI or EnumChargeType.OPPO) return null;
        return payIndexMaps.GetValueOrDefault(chargeIndex)?.For(type);
    }

    public static List<int> getAllChargeIds()
    {
        var config = getInstance();
        Log.Info($"uconfig: {config}, {QN_HUAWEIChargeConfig.Instance}");
        return config?.mChargeType switch
        {
            EnumChargeType.HUAWEI => QN_HUAWEIChargeConfig.Instance?.getAllChargeIds() ?? [],
            EnumChargeType.MI when QN_MIChargeConfig.Instance is { } miConfig => miConfig.getAllChargeIds(),
            EnumChargeType.MI or EnumChargeType.GooglePlay => config.__getAllChargeIds(),
            _ => [],
        };
    }

    /// <summary>The names of all monthly subscriptions, or of all one-time products.</summary>
    public static string[] getAllCharges(bool isMonth)
    {
        var config = getInstance();
        return config?.mChargeType switch
        {
            EnumChargeType.HUAWEI => [.. QN_HUAWEIChargeConfig.Instance?.mGoup.GetNames(isMonth) ?? []],
            EnumChargeType.MI when QN_MIChargeConfig.Instance is { } miConfig => [.. miConfig.mGoup.GetNames(isMonth)],
            EnumChargeType.MI or EnumChargeType.GooglePlay => [.. config.GetNames(isMonth)],
            _ => [],
        };
    }

    public List<string> getAllNormalCharges() => GetNames(isMonth: false);
    public List<string> getAllMonthCharges() => GetNames(isMonth: true);
    public List<int> __getAllChargeIds() => [.. QNPayItems.Select(item => item.chargeId)];

    protected override void OnCreated()
    {
        Instance = this;
        Object.SurviveSceneLoads();
        if (QNPayItems.Count == 0) return;
        payIndexMaps.Clear();
        foreach (var item in QNPayItems)
        {
            if (item.qnName == "" && item.iosName == "") continue;
            payIndexMaps[item.chargeId] = item;
            Log.Info($"++{item.chargeId} , {item.qnName} , {Texts.Of(item.qnPrice)}");
        }
    }

    private List<string> GetNames(bool isMonth) => mChargeType switch
    {
        EnumChargeType.MI => [.. QNPayItems.Where(item => item.isMonthly == isMonth).Select(item => item.miName)],
        EnumChargeType.GooglePlay => [.. QNPayItems.Where(item => item.isMonthly == isMonth).Select(item => item.qnName)],
        _ => [],
    };
}
