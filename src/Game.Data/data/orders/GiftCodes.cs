using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>What follows when a gift code has brought its items: packs are opened, and cards begin.</summary>
public static class GiftCodes
{
    private const int HeroPieces = 20;
    /// <summary>More of them wait in the bag.</summary>
    private const int PacksAtOnce = 100;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>
    /// Takes the answer of the service, {"data":["kind_item_count"]}, and tells what the player has got: of the heroes whom he had when he
    /// asked, pieces.
    /// </summary>
    public static List<RewardAttr> Complete(string reply, IEnumerable<int> heroes)
    {
        const int items = 1;
        var (shown, had) = (new List<RewardAttr>(), heroes.ToHashSet());
        if (Json.Read(reply).At("data") is not JsonArray entries) return shown;
        foreach (var reward in entries.SelectMany(static entry => SaveText.List(entry.Text(), 3, static numbers => numbers)))
        {
            if (reward is not [items, var item, > 0 and var count] || !UDataSupportImpl.IsKnown(item)) continue;
            if (item != MonthCards.OfPieces && UDataManager.GetValueById<UDataItem>(item) is { canBeUsed: true }) shown.AddRange(Open(item, count));
            else
            {
                Begin(item);
                shown.Add(had.Add(item) ? new RewardAttr(item, count) : SummonPots.Arriving(item, count));
            }
            Claims.Tell(ProductType.兑换码产出, item, count);
        }
        return shown;
    }

    /// <summary>What a card brings on its first day; nothing for any other item.</summary>
    public static void Begin(int item)
    {
        if (item == MonthCards.OfDiamonds)
        {
            MonthCards.BeginDiamonds();
            Profile.MissionOrderYue = 1;
        }
        if (item != MonthCards.OfPieces) return;
        if (Profile.isFirstBuyRolePiece) Store.AddItemCount((int)ItemIdEnum.斐恩伊卡, 1);
        else Store.AddItemCount((int)ItemIdEnum.斐恩琉瑟碎片, HeroPieces);
        MonthCards.BeginPieces();
    }

    /// <summary>The packs lie in the bag already, and leave it for what they hold.</summary>
    private static List<RewardAttr> Open(int pack, int count)
    {
        var rewards = new List<RewardAttr>();
        for (count = Math.Min(count, PacksAtOnce); count > 0 && Store.UseItemCount(pack, 1); count--) rewards.AddRange(Profile.GetGiftReward(pack));
        return rewards;
    }
}
