namespace Game.Screens;

/// <summary>Lists once what paid orders have brought. It grants nothing: that was done when the orders were delivered.</summary>
public sealed class MissionOrderPanel : UPanelBase<MissionOrderPanel>
{
    public MissionOrderItem orderItem;
    public Transform orderItemPar;
    /// <summary>Orders that are no charge of the price table.</summary>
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
        HidePanelSelf(true);
        Profile.GetMissionGift = 1;
        Profile.gift.Clear();
        Profile.missionGift = "";
        Profile.SaveMissionOrder();
    }
}

/// <summary>What an order is called, by its number.</summary>
public sealed class GiftName
{
    public int index;
    public string name = "";
}
