namespace Game.Tests;

/// <summary>The publisher's other library: its messages, gifts, shops and score boards.</summary>
public sealed class PublisherLibraryTests
{
    [Theory]
    [InlineData("""{"status":1,"data":["1_5_10","3_-1_0","3_7_1","9_1_1","x_5_10"]}""", "添加物品 开启全关卡 添加物品 类型未知 类型未知")]
    [InlineData("""{"status":0,"data":["1_5_10"]}""", null)]
    [InlineData("""{"status":1,"data":["1_5_10","1_5"]}""", null)]
    [InlineData("""{"data":["1_5_10"]}""", null)]
    public void Items_of_a_message_are_reported_only_if_all_are_valid(string message, string? kinds)
    {
        using var world = new TestWorld();
        var listener = new Listener();
        new SceneObject("library").Add<SDKCallbackInf>().callback = listener;
        new SceneObject("any").Add<SDKLinkUI>()._inf = World.First<SDKCallbackInf>();
        World.Find("SDKLinkUI")!.Send("AddItem", message);
        Assert.Equal(kinds, listener.Items == null ? null : string.Join(' ', listener.Items.Select(item => item.type)));
    }

    [Fact]
    public void Orders_wait_for_a_listener()
    {
        using var world = new TestWorld();
        var library = new SceneObject("library").Add<SDKLinkUI>();
        var listener = new Listener();
        KVTSDK.mInf = listener;
        foreach (var order in (string[])["a", "", "b"]) library.KVTMissionOrders(order);
        Assert.Equal(["a", "b"], KVTSDK.missOrdersBeforeEventReg);
        library.Object.Add<SDKCallbackInf>().onGotCDKey("""{"status":"0"}""");
        Assert.Equal("Invalid Code", listener.Tip);
    }

    [Fact]
    public void A_gift_is_offered_as_often_as_the_server_says()
    {
        using var world = new PublisherWorld();
        var offeredGifts = new List<int>();
        Assert.Equal(-1, USDKUtils.UCommon.HasGiftToShow(3));
        UTervolk.Instance!.onGotPackageListData("""{"status":1,"param":{"ShowGiftsbox":"5_3,5_3_100_2,6_3_100_9,7_4_0_9"}}""");
        Assert.Equal(5, USDKUtils.UCommon.HasGiftToShow(3));
        foreach (var page in (int[])[3, 3, 3, 4, 8]) USDKUtils.UCommon.TryShowPushGift(page, offeredGifts.Add);
        Assert.Equal([5, 5, -1], offeredGifts);
        Assert.Equal(-1, USDKUtils.UCommon.HasGiftToShow(3));
    }

    [Fact]
    public void The_price_tables_of_a_store_are_validated_by_country()
    {
        using var world = new TestWorld();
        var shop = new SceneObject("shop").Add<QN_OppoChargeConfig>();
        var tables = new[] { shop.mGoupIN, shop.mGoupID, shop.mGoupTW, shop.mGoupVN, shop.mGoupTH, shop.mGoupPH, shop.mGoupMY };
        foreach (var table in tables) table.items = [NewCharge(2), NewCharge(3), NewCharge(4)];
        shop.mGoupIN.items = [NewCharge(1), NewCharge(2), NewCharge(3, 650)];
        shop.validCharges();
        Assert.Equal(
            ["印度 第 3 个计费配置的计费价格不正确, 必须是100的正数倍", "印度尼西亚 缺少计费点ID> 1 的配置", "印度尼西亚 多出计费点ID> 4 的配置"],
            world.Errors);
        world.Errors.Clear();

        shop.mGoupTW.items[0].chargeName = "here";
        new SceneObject("config").Add<OlxPayConfig>().mChargeType = EnumChargeType.OPPO;
        Assert.Equal(("here", EnumChargeType.OPPO),
            OlxPayConfig.GetPayItem(2) is { } chargeItem ? (chargeItem.chargeName, chargeItem.mType) : default);
        Assert.True(shop.isValidCountry("th"));

        static QN_ChargeItem NewCharge(int id, float price = 600)
            => new() { chargeIndex = id, chargeAmount = price, chargeName = "a", chargeDesc = "b" };
    }

    [Fact]
    public void A_score_board_holds_the_players_best()
    {
        using var world = new PublisherWorld();
        var results = new List<string>();
        CommonRankData? board = null;
        USDKUtils.UCommonRankManager.SetRanks("speed", 120.5f, "", (score, ext, _) => results.Add($"{score} {ext}"));
        world.World.Run();
        USDKUtils.UCommonRankManager.SetRanks("speed", 90, 3, "", (score, ext, _) => results.Add($"{score} {ext}"));
        USDKUtils.UCommonRankManager.GetRanks("speed", 10, "", data => board = data);
        world.World.Run();
        Assert.Equal(["120.5 -1", "120.5 -1"], results);
        Assert.Equal((1, 120.5f, 1), (board!.myRank!.rankNum, board.myRank.score, board.ranks.Count));

        board = UCommonRank.ParseCommonRankData("""{"myRank":{"uid":7,"rank":"x","score":88},"data":[{"uid":"8"},5]}""");
        Assert.Equal(("7", 0, 88f, -1f), (board.myRank!.uid, board.myRank.rankNum, board.myRank.score, board.myRank.scoreExt));
        Assert.Equal(-1, Assert.Single(board.ranks).rankNum);
    }

    private sealed class Listener : SDKCallback
    {
        public List<GRewardItem>? Items { get; private set; }
        public string Tip { get; private set; } = "";

        public void OnMailCountChanged(int count) { }
        public void UseUIMode(int modeId) { }
        public void OnGotServerData(string data, List<GRewardItem> items) => Items = items;
        public void JumpPage(string data) { }
        public void ShowTips(string tip) => Tip = tip;
    }
}
