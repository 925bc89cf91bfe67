using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>Completes a redeemed gift code: opens the packs that it brought, and starts its month cards.</summary>
public static class GiftCodes
{
    private const int HeroPieces = 20;
    /// <summary>The highest number of packs to open at once. Further ones stay in the bag.</summary>
    private const int PacksAtOnce = 100;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>
    /// Reads the answer of the service, {"data":["kind_item_count"]}, and returns what the player got. <paramref name="previousHeroes"/>
    /// are those that were owned before the request: pieces replace them.
    /// </summary>
    public static List<RewardAttr> Complete(string reply, IEnumerable<int> previousHeroes)
    {
        const int itemKind = 1;
        var rewards = new List<RewardAttr>();
        var ownedHeroes = previousHeroes.ToHashSet();
        if (Json.Read(reply).Property("data") is not JsonArray entries) return rewards;
        foreach (var reward in entries.SelectMany(static entry => SaveText.ParseList(entry.Text(), 3, static numbers => numbers)))
        {
            if (reward is not [itemKind, var item, var count] || count <= 0) continue;
            if (!UDataSupportImpl.IsKnown(item)) continue;
            if (item != MonthCards.PieceCard && UDataManager.GetValueById<UDataItem>(item) is { canBeUsed: true })
            {
                rewards.AddRange(Open(item, count));
            }
            else
            {
                Begin(item);
                rewards.Add(ownedHeroes.Add(item) ? new RewardAttr(item, count) : SummonPools.ConvertIfOwned(item, count));
            }
            Claims.Report(ProductType.兑换码产出, item, count);
        }
        return rewards;
    }

    /// <summary>Starts a month card and pays its first day. Does nothing for any other item.</summary>
    public static void Begin(int item)
    {
        if (item == MonthCards.DiamondCard)
        {
            MonthCards.StartDiamondCard();
            Profile.MissionOrderYue = 1;
        }
        if (item != MonthCards.PieceCard) return;
        if (Profile.isFirstBuyRolePiece) Store.AddItemCount((int)ItemIdEnum.斐恩伊卡, 1);
        else Store.AddItemCount((int)ItemIdEnum.斐恩琉瑟碎片, HeroPieces);
        MonthCards.StartPieceCard();
    }

    /// <summary>Opens packs that are already in the bag.</summary>
    private static List<RewardAttr> Open(int pack, int count)
    {
        var rewards = new List<RewardAttr>();
        for (var i = 0; i < Math.Min(count, PacksAtOnce); i++)
        {
            if (!Store.UseItemCount(pack, 1)) break;
            rewards.AddRange(Profile.GetGiftReward(pack));
        }
        return rewards;
    }
}
