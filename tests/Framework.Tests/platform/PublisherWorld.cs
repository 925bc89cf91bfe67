namespace Game.Tests;

/// <summary>The bridge with its local services, a price table, a player's items, and the notices shown to the player.</summary>
public sealed class PublisherWorld : IDisposable
{
    private readonly ContentFolder folder = new(
        ("Language/zh_Hans.txt", "a=b"),
        ("CFG/UDatapayConfig.json", """
            {
              "charges": [{"cId":7,"money":6,"desc":"small pack"}, {"cId":8,"money":30,"desc":"hero"}],
              "items": [
                {"itemId":2,"content":"1_500_0_0__0_0_7_1$2$500$$"},
                {"itemId":30,"content":"1_1_500_50__0_0_0_1$30$1$$|1_2_500_0_11*3#12*2_0_0_0_1$30$2$$|0_3_0_0__0_0_0_2$30$3$$"},
                {"itemId":31,"content":"1_1_0_0__0_0_8_1$31$1$$*1$2$900$$|1_2_0_0_11*3_0_0_0_1$31$2$$"},
                {"itemId":32,"content":"1_1_800_0__0_0_8_1$32$1$$"}
              ]
            }
            """));

    public TestWorld World { get; }
    public TestItemStore Items { get; } = new();
    public List<string> Tips { get; } = [];
    public USDKLinker Linker { get; private set; } = null!;

    public PublisherWorld(string? data = null, BridgeKind bridge = BridgeKind.Publisher, Action<USDKLinker>? configure = null)
    {
        World = new TestWorld(folder.Path, data);
        Platform.Current = new Platform { Bridge = bridge };
        ULanguageManager.SetLanguage("zh_Hans");
        foreach (var root in (string[])["_NormalRoot", "_PopupRoot", "Canvas"]) _ = new SceneObject(root, isRect: true);
        new SceneObject("screens").Add<UPanelManager>().ShowTipEvent += Tips.Add;
        UDataSupport.Instance = Items;
        CreateLinker(configure);
    }

    /// <summary>Buys at the price in the table.</summary>
    public static void Buy(int itemId, int count, PaymentCallback? callback, int pageId = 5, bool needsConfirmation = false, bool allowsTopUp = false)
        => USDKUtils.UPay.Buy(payItem: null, itemId, count, pageId, needsConfirmation, callback, allowsTopUp);

    public void Dispose()
    {
        World.Dispose();
        folder.Dispose();
    }

    private void CreateLinker(Action<USDKLinker>? configure)
    {
        var linkObject = new SceneObject("link");
        linkObject.Hide();
        Linker = linkObject.Add<USDKLinker>();
        configure?.Invoke(Linker);
        linkObject.Show();
        World.Run(2);
    }
}
