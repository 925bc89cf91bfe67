namespace Game.Tests;

public sealed class OfferTests
{
    [Fact]
    public void Delivered_orders_are_kept_until_the_player_has_seen_them()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.gift.Add(17, [new RewardAttr(260, 1), new RewardAttr(1, 120)]);
        profile.gift.Add(7, [new RewardAttr(1, 50)]);
        profile.SaveMissionOrder();
        Assert.Equal("17:260_1,1_120,;7:1_50,;", UPlayerUtils.GetString("missionOrder", ""));

        profile.gift.Clear();
        profile.LoadMissionOrder();
        Assert.Equal([17, 7], profile.gift.Keys);
        Assert.Equal((1, 120), (profile.gift[17][1].itemId, profile.gift[17][1].num));
    }

    [Fact]
    public void A_tier_of_diamonds_is_bought_for_the_first_time_once()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        Assert.True(profile.IsFirstBuy(60));
        profile.SaveFirstBuy(new FirstBuyInfo(60, 1));
        profile.SaveFirstBuy(new FirstBuyInfo(300, 1));
        profile.LoadFirstBuy();
        Assert.False(profile.IsFirstBuy(60));
        Assert.True(profile.IsFirstBuy(100));
        Assert.Equal("60_1;300_1;", UPlayerUtils.GetString("HaveBuyInfo", ""));
    }

    [Fact]
    public void Pieces_can_be_chosen_by_the_id_of_their_hero()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        Assert.Equal(561, profile.RolePieceId);
        profile.RolePieceId = 502;
        Assert.Equal(552, profile.RolePieceId);
        profile.RolePieceId = 1058;
        Assert.Equal(1058, profile.RolePieceId);
    }

    [Theory]
    [InlineData("2025-06-01 23:00", "2025-06-01 23:59", false), InlineData("2025-12-31 23:00", "2026-01-01 01:00", true)]
    public void The_spring_pack_pays_again_from_the_next_day_on(string boughtAt, string now, bool isLater)
    {
        using var world = new PlayerWorld();
        world.Profile.SpringBuyTime = DateTime.Parse(boughtAt);
        world.World.Clock.Now = DateTime.Parse(now);
        Assert.Equal(isLater, world.Profile.IsSpringSecDay());
    }

    [Fact]
    public void The_New_Year_event_counts_only_from_its_start()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        var diamonds = world.Store.DiamondCount;
        profile.SetItemHistoryCount(1, diamonds + 380);
        UPlayerUtils.Save("NewyearFirstCostDiamond", 300);
        UPlayerUtils.Save("NewyearFirstPayDiamond", 60);
        var changeCount = 0;
        UGameEventDispatcher.addListener(ActivityChangeEvent.ACTIVITY_CHANGE_TAG, (_, _) => changeCount++);
        profile.BuyDiamondCount = 100;
        Assert.Equal((80, 40, 1), (profile.NewYearCostDiamondCount, profile.NewYearBuyDiamondCount, changeCount));
    }
}
