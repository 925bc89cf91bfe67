namespace Game.Tests;

public sealed class PayTableTests
{
    private const string Table = """
        {
          "charges": [{"cId":"7","money":6,"desc":"a pack","isGift":2}, 3, {"cId":8,"money":"free?"}],
          "items": [
            {"itemId":5,"content":"1_10_0_90__0_0_0_1$5$10$$|1_1_0_10__0_0_0_1$5$1$$|1_5_0_0__0_0_7_1$5$5$$*3$0$0$best$yes_44|0_2_100_0_11*3#12*4_0_0_0_"},
            {"itemId":6,"content":"1_1_0_0__0_0_9_1$6$1$$|1_2_0_0__0_0_8_1$6$2$$|1_3_50_0__0_0_9_1$6$3$$|1_4_x_0__0_0_0_1$6$4$$|1_5_60_0__0_0_0_1$6$5$$_"},
            {"itemId":2,"content":"1_1000_0_0__0_0_7_"}
          ]
        }
        """;

    [Fact]
    public void An_upgrade_uses_its_own_price_or_that_of_the_next_higher_step()
    {
        using var folder = new ContentFolder(("CFG/UDatapayConfig.json", Table));
        using var world = new TestWorld(folder.Path);
        UPaymentConfigManager.Initialize();

        Assert.Equal(10, FindPrice(5, 7)!.count);
        Assert.Null(FindPrice(5, 7, exact: true));
        Assert.Null(FindPrice(5, 11));
        Assert.Equal(1000, FindPrice(2, 5000)!.count);
        Assert.Null(UPaymentConfigManager.GetPayConfigItem(2, 1, UDealPayReason.升级, false));

        var pack = FindPrice(5, 5)!;
        Assert.Equal((44, 7, 6f), (pack.id, pack.chargeId, pack.priceInRMB));
        Assert.Equal((-2, -1f), (FindPrice(5, 1)!.id, FindPrice(5, 1)!.priceInRMB));
        var upgrade = UPaymentConfigManager.GetPayConfigItem(5, 1, UDealPayReason.升级, false)!;
        Assert.Equal([(11, 3), (12, 4)], upgrade.priceInFragments!.Select(material => (material.itemId, material.Count)));
        Assert.True(UPaymentConfigManager.GetCharge(7)!.isGift);
    }

    [Fact]
    public void An_item_with_an_unreadable_price_is_not_free()
    {
        using var folder = new ContentFolder(("CFG/UDatapayConfig.json", Table));
        using var world = new TestWorld(folder.Path);
        UPaymentConfigManager.Initialize();

        Assert.Null(FindPrice(6, 1));
        Assert.Null(FindPrice(6, 2));
        Assert.Equal(50, FindPrice(6, 3)!.priceInCoin);
        Assert.Null(FindPrice(6, 4));
        Assert.Equal(60, FindPrice(6, 5)!.priceInCoin);
        Assert.Equal(3, world.Errors.Count(error => error.Contains("item 6")));
        world.Errors.Clear();
    }

    [Fact]
    public void Without_a_table_nothing_is_sold()
    {
        using var folder = new ContentFolder(("CFG/UDatapayConfig.json", "[]"));
        using var world = new TestWorld(folder.Path);
        UPaymentConfigManager.Initialize();

        Assert.Contains("计费表加载失败", world.TakeError());
        Assert.Null(FindPrice(5, 1));
    }

    private static UPayItem? FindPrice(int itemId, int count, bool exact = false)
        => UPaymentConfigManager.GetPayConfigItem(itemId, count, UDealPayReason.购买, exact);
}
