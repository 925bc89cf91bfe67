namespace Game.Framework;

/// <summary>All prices of an item, as records separated by "|".</summary>
public sealed class UPayConfigItem
{
    private List<UPayItem>? parsedPrices;

    public int itemId;
    public string content = "";

    /// <summary>Sorted by kind and count. Parsed on first use, as most items are never bought in a run.</summary>
    public List<UPayItem> datas
    {
        get
        {
            if (parsedPrices == null) Init();
            return parsedPrices!;
        }
    }

    public void Init() => parsedPrices = content.Split('|').Select(ParsePrice).Order().ToList();

    private UPayItem ParsePrice(string record)
    {
        var price = UPayItem.Parse(record);
        if (!price.IsValid) DravoLog.Error($"UDatapayConfig: a price of item {itemId} can't be read: {record}");
        return price;
    }
}
