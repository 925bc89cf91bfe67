namespace Game.Framework;

/// <summary>The price and content of one purchase: a number of pieces, a level, or all levels at once. Prices of 0 or less don't apply.</summary>
public sealed record UPayItem : IComparable<UPayItem>
{
    /// <summary>The last field, the record's id, is optional.</summary>
    private const int MinFieldCount = 9;

    public int id = -2;
    /// <summary>A <see cref="UDealPayReason"/>.</summary>
    public int isBuy;
    /// <summary>The number of pieces sold, or the level reached.</summary>
    public int count;
    public int priceInCoin;
    public int priceInDiamond;
    public List<UInternalItem>? priceInFragments;
    public float priceInRMB;
    /// <summary>How much gold or diamonds to buy when there are too few; 0 buys exactly the missing amount.</summary>
    public int priceInLess;
    /// <summary>The id of the charge for real money; below 1 for none.</summary>
    public int chargeId;
    public string giveReward = "";

    /// <summary>Whether the record was parsed without errors. A broken price must not make an item free.</summary>
    internal bool IsValid { get; private set; } = true;

    /// <summary>
    /// Parses "kind_count_gold_diamonds_id*n#id*n__topUp_charge_rewards[_id]". After the first error, the remaining fields keep their defaults.
    /// </summary>
    internal static UPayItem Parse(string record)
    {
        var item = new UPayItem();
        item.IsValid = item.ParseFields(record.Split('_'));
        return item;
    }

    public List<UPayRewardInfo> GetRewards() => giveReward.Split('*').Select(UPayRewardInfo.Parse).OfType<UPayRewardInfo>().ToList();

    /// <summary>Grants the rewards. The player has already paid, so if one fails, the others are still granted.</summary>
    public void GiveReward()
    {
        foreach (var reward in GetRewards()) Safely.Run($"granting one of the rewards {giveReward} failed", reward.Give);
    }

    public int CompareTo(UPayItem? other)
    {
        if (other == null) return 1;
        return isBuy != other.isBuy ? isBuy - other.isBuy : count - other.count;
    }

    /// <summary>The price in words, for the log.</summary>
    public override string ToString()
    {
        var topUp = priceInLess >= 1 ? $"({priceInLess})" : "";
        var price = "";
        if (priceInCoin >= 1) price += $"{priceInCoin}金币{topUp};   ";
        if (priceInDiamond >= 1) price += $"{priceInDiamond}钻石{topUp};   ";
        foreach (var material in priceInFragments ?? []) price += $"材料：{UInnerDataManager.GetItemName(material.itemId)} * {material.Count}；";
        if (chargeId >= 1) price += $"￥{Texts.Of(priceInRMB)}(计费点{chargeId})";
        var cost = price == "" ? "免费" : "需要" + price;
        return (UDealPayReason)isBuy switch
        {
            UDealPayReason.购买 => $"购买 {count}个{cost}",
            UDealPayReason.升级 => $"升级 {count}级{cost}",
            _ => "一键满级 " + cost,
        };
    }

    private bool ParseFields(string[] fields)
    {
        if (!TryParse(0, out isBuy) || !TryParse(1, out count) || !TryParse(2, out priceInCoin) || !TryParse(3, out priceInDiamond)) return false;
        if (fields.Length < MinFieldCount) return false;
        if (fields[4] != "" && !ParseMaterials(fields[4])) return false;
        if (!TryParse(6, out priceInLess) || !TryParse(7, out chargeId)) return false;
        giveReward = fields[8];
        if (chargeId < 1)
        {
            priceInRMB = -1;
        }
        else
        {
            // A charge without a known price is an error, after which the id isn't read. But the item can still be sold at its other prices.
            var hasOtherPrice = priceInCoin > 0 || priceInDiamond > 0 || priceInFragments is { Count: > 0 };
            if (UPaymentConfigManager.GetCharge(chargeId) is not { money: > 0 } charge) return hasOtherPrice;
            priceInRMB = charge.money;
        }
        if (TryParse(9, out var recordId)) id = recordId;
        return true;

        bool TryParse(int index, out int number) => int.TryParse(fields.ElementAtOrDefault(index), out number);
    }

    private bool ParseMaterials(string text)
    {
        priceInFragments = [];
        foreach (var materialText in text.Split('#'))
        {
            if (materialText.Split('*') is not [var item, var amount, ..]) continue;
            if (!int.TryParse(item, out var itemId) || !int.TryParse(amount, out var requiredCount)) return false;
            priceInFragments.Add(new UInternalItem(itemId, requiredCount));
        }
        return true;
    }
}
