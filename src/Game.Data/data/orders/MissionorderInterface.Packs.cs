namespace Game;

/// <summary>What lies in the packs.</summary>
public sealed partial class MissionorderInterface
{
    private const int PiecesOfAForm = 60;

    /// <summary>The best device of each slot.</summary>
    private static readonly int[] BestDevices = [729, 779, 829, 879, 929, 979];

    /// <summary>Opens a pack. Some hold something drawn besides their list; it is drawn once for the whole count.</summary>
    public void CheckGift(int itemId, int count)
    {
        rewardAttrs.Clear();
        if (!ConfigData.Instance.giftConfigData.TryGetValue(itemId, out var pack))
        {
            DravoLog.Error($"there is no pack {itemId}");
            return;
        }
        var contents = RewardTables.Read(pack.awards).ConvertAll(reward => (Item: reward.itemId, Num: reward.num));
        if (DrawnFor(itemId) is { } drawn) contents.Add(drawn);
        foreach (var (item, num) in contents) Give(item, num * count);
    }

    /// <summary>Pieces of the hero's form that the player has chosen.</summary>
    public void CheckYuansu(int count)
    {
        const int first = (int)ItemIdEnum.斐恩琉瑟碎片;
        rewardAttrs.Clear();
        var pieces = PiecesOfAForm * count;
        if (DataManager.Instance.YuansuLibao is >= first and <= first + 2 and var chosen) Give(chosen, pieces);
        else UDataSupport.Instance.AddItemCount(first, pieces);
    }

    private void Give(int itemId, int num)
    {
        UDataSupport.Instance.AddItemCount(itemId, num);
        rewardAttrs.Add(new RewardAttr(itemId, num));
    }

    private static (int Item, int Num)? DrawnFor(int pack)
    {
        switch (pack)
        {
            case (int)ItemIdEnum.橙装大礼包: return (NewDevice(), 1);
            case (int)ItemIdEnum.神秘卡牌礼包: return (Dice.Int(162, 172), 1);
            case (int)ItemIdEnum.斐恩新春礼包: return (Dice.Int(143, 162), 1);
            case 280:
                var drawn = new DropLibraryItem(ConfigData.Instance.dropLibraryData[92]).GetRandomItem();
                return drawn == null ? null : (drawn.itemId, drawn.count);
            default: return null;
        }
    }

    /// <summary>One that the player doesn't own yet, as long as there is any.</summary>
    private static int NewDevice()
    {
        var profile = DataManager.Instance;
        var hero = (int)profile.CurPlayerId;
        var owned = profile.GetDevices(hero).Values.OfType<Device>().Concat(profile.GetUnusedDevices(hero))
            .Select(device => device.deviceId).ToHashSet();
        var left = Array.FindAll(BestDevices, id => !owned.Contains(id));
        if (left.Length == 0) left = BestDevices;
        return left[Dice.Int(0, left.Length)];
    }
}
