namespace Game.Tests;

public sealed class DeliveryTests
{
    [Fact]
    public void An_order_is_delivered_once_and_shown()
    {
        using var world = new PlayerWorld();
        var orders = world.Add<MissionorderInterface>();
        var (diamonds, gold) = (world.Store.DiamondCount, world.Store.CoinCount);
        orders.MissionOrders("""{"1":"2","x":"1","14":1,"99":"1"}""");

        orders.DelyDealMission();
        orders.DelyDealMission();

        Assert.Equal(diamonds + 200, world.Store.DiamondCount);
        Assert.Equal(gold + 300000, world.Store.CoinCount);
        Assert.Equal([1, 14], world.Profile.gift.Keys.Order());
        Assert.Equal(200, Assert.Single(world.Profile.gift[1]).num);
    }

    [Fact]
    public void A_month_card_is_renewed_and_not_collected()
    {
        using var world = new PlayerWorld();
        var orders = world.Add<MissionorderInterface>();
        var diamonds = world.Store.DiamondCount;
        for (var month = 0; month < 2; month++)
        {
            orders.MissionOrders("""{"17":"3"}""");
            orders.DelyDealMission();
        }
        Assert.Equal(1, world.Store.GetItemCount((int)ItemIdEnum.月卡));
        Assert.Equal(diamonds + 240, world.Store.DiamondCount);
    }

    [Fact]
    public void Unreadable_orders_are_discarded()
    {
        using var world = new PlayerWorld();
        var orders = world.Add<MissionorderInterface>();
        orders.MissionOrders("[1,2");
        orders.DelyDealMission();
        Assert.Empty(world.Profile.gift);
        Assert.Equal("", UPlayerUtils.GetString("uiMissionOrders", "?"));
    }

    [Fact]
    public void Every_pack_that_can_be_paid_for_is_in_the_tables()
    {
        using var world = new PlayerWorld(0.5f);
        var orders = world.Add<MissionorderInterface>();
        for (var payId = 1; payId <= 47; payId++)
        {
            orders.MissionOrders($$"""{"{{payId}}":"1"}""");
            orders.DelyDealMission();
        }
        // 26 records nothing unless a form is chosen.
        int[] packsWithoutRecord = [10, 11, 12, 13, 22, 26, 39, 42, 44, 47];
        Assert.Equal(Enumerable.Range(1, 47).Except(packsWithoutRecord), world.Profile.gift.Keys.Order());
    }
}
