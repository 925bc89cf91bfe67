namespace Game.Screens;

/// <summary>Shows once what paid orders have brought. It gives nothing to the player: that happened when the orders were delivered.</summary>
public sealed class MissionOrderPanel : UPanelBase<MissionOrderPanel>
{
    public MissionOrderItem orderItem;
    public Transform orderItemPar;
    /// <summary>The names of orders that aren't in the price table.</summary>
    public List<GiftName> giftname = [];

    private readonly List<MissionOrderItem> rows = [];

    private static DataManager Profile => DataManager.Instance;

    public static void Show()
    {
        DravoLog.Log("MissionOrderPanel  show");
        Open().Init();
    }

    public void Init()
    {
        Profile.GetMissionGift = 1;
        rows.Fill(orderItem, orderItemPar, Profile.gift, static (row, order) => row.Init(order.Value, order.Key));
    }

    public override void OnClose()
    {
        HidePanelSelf(destroyOnHide: true);
        Profile.GetMissionGift = 1;
        Profile.gift.Clear();
        Profile.missionGift = "";
        Profile.SaveMissionOrder();
    }
}

/// <summary>The name of an order, by its number.</summary>
public sealed class GiftName
{
    public int index;
    public string name = "";
}
