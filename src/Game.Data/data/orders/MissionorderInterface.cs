using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>
/// Delivers what was paid for. The payment layer passes the open orders as text, and the main screen triggers their delivery.
/// </summary>
public sealed partial class MissionorderInterface : USingletonMono<MissionorderInterface>
{
    private const string OpenOrdersKey = "uiMissionOrders";

    /// <summary>Orders for tests.</summary>
    public string missOrder = "";

    /// <summary>What the last pack held.</summary>
    private List<RewardAttr> rewardAttrs = [];

    /// <summary>The player has logged in to the shop's own account.</summary>
    public static bool s_isLogin { get => Saved.Flag("HasLogin"); set => Saved.SetFlag("HasLogin", value); }

    protected override void OnCreated() => Object.SurviveSceneLoads();

    protected override void OnStarted() => s_isLogin = false;

    public void LoginQHSuccess()
    {
        s_isLogin = true;
        ChannelButton.RefreshButton();
    }

    /// <summary>Saves all open orders, as pay ids and counts: {"18":"2","1":"1"}.</summary>
    public void MissionOrders(string data) => UPlayerUtils.Save(OpenOrdersKey, data);

    public void TestMissionOrder() => MissionOrders(missOrder);

    public void DelyDealMission()
    {
        var text = UPlayerUtils.GetString(OpenOrdersKey, "");
        if (text.Length == 0) return;
        // Clear the open orders first, so that none is ever delivered twice.
        UPlayerUtils.Save(OpenOrdersKey, "");
        rewardAttrs.Clear();
        if (Json.Read(text) is not JsonObject orders) return;
        foreach (var (id, count) in orders)
        {
            if (int.TryParse(id, out var payId) && int.TryParse(count.Text(), out var number)) Deliver(payId, number);
        }
        DataManager.Instance.GetMissionGift = 0;
        DataManager.Instance.SaveMissionOrder();
    }

    public void AddDiamond(int id, int num)
    {
        UDataSupport.Instance.AddDiamond(num);
        Record(id, (int)ItemIdEnum.钻石, num);
    }

    /// <summary>Adds the contents of the last pack to the rewards that the player is shown.</summary>
    public void AddReward(int index)
    {
        foreach (var reward in rewardAttrs) Record(index, reward.itemId, reward.num);
    }

    private static void Record(int payId, int itemId, int num)
    {
        var gifts = DataManager.Instance.gift;
        gifts.TryAdd(payId, []);
        gifts[payId].Add(new RewardAttr(itemId, num));
    }
}
