namespace Game;

/// <summary>What paid orders have brought and the player has yet to see: "17:260_1,1_120,;7:1_50,;".</summary>
public sealed partial class DataManager
{
    private const string OrdersKey = "missionOrder";

    /// <summary>By pay id.</summary>
    public OrderedDictionary<int, List<RewardAttr>> gift = [];

    public string missionGift { get => UPlayerUtils.GetString("missionGift", ""); set => UPlayerUtils.Save("missionGift", value); }

    /// <summary>0 while something waits to be shown.</summary>
    public int GetMissionGift
    {
        get
        {
            var text = UPlayerUtils.GetString("getmissiongift", "0");
            DravoLog.Log("GetMissionGift " + text);
            return Texts.ToInt(text);
        }
        set
        {
            DravoLog.Log("SetMissionGift " + Texts.Of(value));
            Keep(value, "getmissiongift");
        }
    }

    public void LoadMissionOrder()
    {
        gift.Clear();
        var text = UPlayerUtils.GetString(OrdersKey, "");
        if (text.Length == 0) return;
        foreach (var order in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = order.Split(':');
            var rewards = parts[1].Split(',', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split('_'));
            gift[Texts.ToInt(parts[0])] = rewards.Select(reward => new RewardAttr(Texts.ToInt(reward[0]), Texts.ToInt(reward[1]))).ToList();
        }
        DravoLog.Log("LoadMissionOrder " + gift.Count);
    }

    public void SaveMissionOrder()
    {
        var text = string.Concat(gift.Select(order => $"{order.Key}:{string.Concat(order.Value.Select(reward => $"{reward.itemId}_{reward.num},"))};"));
        DravoLog.Log("SaveMissionOrder " + text);
        UPlayerUtils.Save(OrdersKey, text);
    }
}
