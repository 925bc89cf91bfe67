using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The prices of all items, from the table for the build's channel.</summary>
public static class UPaymentConfigManager
{
    private const string CFG_NAME = "UDatapayConfig";

    private static readonly Dictionary<int, UPayConfigItem> configs = [];
    private static readonly Dictionary<int, UChargeItem> charges = [];

    static UPaymentConfigManager() => World.AfterReset += () =>
    {
        configs.Clear();
        charges.Clear();
    };

    public static void Initialize()
    {
        Log.Info("Initialize");
        if (Parse(ReadTableText() ?? "") is not { } payConfigs)
        {
            DravoLog.Error("计费表加载失败，请检查配置文件(CFG/UDatapayConfig)是否存在或者是否有效");
            return;
        }
        foreach (var charge in payConfigs.charges) charges[charge.cId] = charge;
        foreach (var item in payConfigs.items) configs[item.itemId] = item;
    }

    /// <summary>Returns null if the text isn't a JSON object.</summary>
    public static UPayConfigs? Parse(string content)
    {
        if (Json.Read(content) is not JsonObject table) return null;
        var payConfigs = new UPayConfigs();
        payConfigs.items.AddRange(table.Property("items").Items().OfType<JsonObject>().Select(item => new UPayConfigItem
        {
            itemId = item.Int("itemId"),
            content = item.Text("content"),
        }));
        payConfigs.charges.AddRange(table.Property("charges").Items().OfType<JsonObject>().Select(charge => new UChargeItem
        {
            cId = charge.Int("cId"),
            money = charge.Float("money"),
            desc = charge.Text("desc"),
            isGift = charge.Int("isGift") > 0,
        }));
        return payConfigs;
    }

    public static UPayConfigItem? GetPayConfig(int itemId) => configs.GetValueOrDefault(itemId);

    public static UChargeItem? GetCharge(int chargeId) => charges.GetValueOrDefault(chargeId);

    /// <summary>
    /// The price of an item: the smallest pack that contains at least <paramref name="count"/>, or the next level with a price; with
    /// <paramref name="forceMath"/> only an exact match. For gold and diamonds, the largest pack is also used for larger amounts.
    /// </summary>
    public static UPayItem? GetPayConfigItem(int itemId, int count, UDealPayReason reason, bool forceMath)
    {
        if (GetPayConfig(itemId) is not { } config) return null;
        UPayItem? largestItem = null;
        foreach (var item in config.datas)
        {
            if (item.isBuy != (int)reason) continue;
            largestItem = item;
            if (item.count == count || (item.count > count && !forceMath)) return NullIfInvalid(item);
        }
        var usesLargestItem = UConstants.IsCurrency(itemId) && !forceMath;
        return usesLargestItem ? NullIfInvalid(largestItem) : null;
    }

    private static UPayItem? NullIfInvalid(UPayItem? item) => item is { IsValid: true } ? item : null;

    private static string? ReadTableText()
    {
        string[] paths =
        [
            $"CFG/{CFG_NAME}-v{USDKUtils.UChannelID.Current.ToLowerInvariant()}",
            $"CFG/{CFG_NAME}-v{USDKManager.Instance.scriptDefineSymbol}",
            $"CFG/{CFG_NAME}",
        ];
        return paths.Where(Content.Has).Select(Content.Text).FirstOrDefault(text => !string.IsNullOrEmpty(text));
    }
}
