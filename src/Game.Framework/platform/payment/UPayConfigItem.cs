namespace Game.Framework;

/// <summary>All prices of an item, as records with "|" between them.</summary>
public sealed class UPayConfigItem
{
    private List<UPayItem>? read;

    public int itemId;
    public string content = "";

    /// <summary>By kind and count. Read when somebody first asks: most items are never bought in a run.</summary>
    public List<UPayItem> datas
    {
        get
        {
            if (read == null) Init();
            return read!;
        }
    }

    public void Init() => read = content.Split('|').Select(Read).Order().ToList();

    private UPayItem Read(string record)
    {
        var price = UPayItem.Read(record);
        if (!price.IsSound) DravoLog.Error($"UDatapayConfig: item {itemId} isn't sold at a price that can't be told: {record}");
        return price;
    }
}
