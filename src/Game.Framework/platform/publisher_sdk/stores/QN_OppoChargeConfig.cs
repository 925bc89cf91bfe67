using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The products of an app store with different prices in each country.</summary>
public sealed class QN_OppoChargeConfig : Component
{
    private const string FileName = "oppo_charge.json";

    private static readonly string[] CountryNames = ["印度", "印度尼西亚", "台湾", "越南", "泰国", "菲律宾", "马来西亚"];
    private static QN_OppoChargeConfig? _instance;

    public QNChargeConfigGroup mGoupIN = new(CountryNames[0], "IN");
    public QNChargeConfigGroup mGoupID = new(CountryNames[1], "ID");
    public QNChargeConfigGroup mGoupTW = new(CountryNames[2], "TW");
    public QNChargeConfigGroup mGoupVN = new(CountryNames[3], "VN");
    public QNChargeConfigGroup mGoupTH = new(CountryNames[4], "TH");
    public QNChargeConfigGroup mGoupPH = new(CountryNames[5], "PH");
    public QNChargeConfigGroup mGoupMY = new(CountryNames[6], "MY");

    public static QN_OppoChargeConfig? Instance
    {
        get
        {
            if (!_instance.Exists()) _instance = World.First<QN_OppoChargeConfig>();
            return _instance;
        }
    }

    private QNChargeConfigGroup[] Groups => [mGoupIN, mGoupID, mGoupTW, mGoupVN, mGoupTH, mGoupPH, mGoupMY];

    /// <summary>Countries without their own table use Taiwan's.</summary>
    public static QN_ChargeItem? findByChargeIndex(string code, int index)
        => Instance is { } config ? (config.Find(code) ?? config.mGoupTW).findByChargeIndex(index) : null;

    public bool isValidCountry(string code) => Find(code.ToUpperInvariant()) != null;

    /// <summary>Logs errors in the tables and differences between them.</summary>
    public void validCharges()
    {
        List<int>? previousIds = null;
        foreach (var group in Groups) previousIds = group.checkChargeIndex(previousIds);
    }

    /// <summary>Logs differences from the general product list.</summary>
    public void validToQN()
    {
        if (OlxPayConfig.getInstance() is not { } config)
        {
            Log.Error("请保持和OlxPayConfig在同一个场景中");
            return;
        }
        if (config.QNPayItems.Count == 0)
        {
            Log.Error("OlxPayConfig上没有检测到计费配置");
            return;
        }
        foreach (var group in Groups) group.checkChargeIndex(config.__getAllChargeIds(), "缺少计费点ID： {0}");
    }

    public void resetNames()
    {
        foreach (var (group, name) in Groups.Zip(CountryNames)) group.desc = name;
    }

    /// <summary>Writes all tables to a file in the data folder.</summary>
    public void saveToLocal()
    {
        var tables = Groups.Select(group => (JsonNode)new JsonObject
        {
            ["desc"] = group.desc,
            ["items"] = new JsonArray([.. group.items.Select(item => (JsonNode)new JsonObject
            {
                ["chargeIndex"] = item.chargeIndex,
                ["chargeAmount"] = item.chargeAmount,
                ["chargeName"] = item.chargeName,
                ["chargeDesc"] = item.chargeDesc,
            })]),
        });
        File.WriteAllText(Path.Combine(UPathConfig.PATH_DIR_EXTERN, FileName), Json.Write(new JsonArray([.. tables])));
    }

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        _instance = this;
        if (Platform.Current.IsEditor) validCharges();
    }

    private QNChargeConfigGroup? Find(string code) => Array.Find(Groups, group => group.code == code);
}
