namespace Game.Data;

/// <summary>The rewards of paid orders that the player hasn't been shown yet: "17:260_1,1_120,;7:1_50,;".</summary>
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
            SaveNumber(value, "getmissiongift");
        }
    }

    public void LoadMissionOrder()
    {
        gift = SaveText.ParseMap(UPlayerUtils.GetString(OrdersKey, ""), 2, numbers => new RewardAttr(numbers[0], numbers[1]));
        if (gift.Count > 0) DravoLog.Log("LoadMissionOrder " + gift.Count);
    }

    public void SaveMissionOrder()
    {
        var text = SaveText.OfMap(gift, reward => $"{reward.itemId}_{reward.num}");
        DravoLog.Log("SaveMissionOrder " + text);
        UPlayerUtils.Save(OrdersKey, text);
    }
}
