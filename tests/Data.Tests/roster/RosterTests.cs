namespace Game.Tests;

public sealed class RosterTests
{
    private const int HeroId = 505;

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(29, 1, 30)]
    [InlineData(30, 2, 1)]
    public void The_genes_red_point_requires_the_materials_of_the_next_step(int level, int stage, int step)
    {
        using var world = new PlayerWorld();
        world.Store.UpgradeItemLevel(world.Profile.GetGeneIdByPlayer(HeroId), level);
        var materials = new Gene(stage, step).needLst[UDataManager.GetValueById<UDataItem>(HeroId)!.roleType];
        foreach (var material in materials) world.Store.AddItemCount(material.itemId, material.num);
        Assert.True(world.Profile.GeneRedPoint(HeroId));

        world.Store.UseItemCount(materials[0].itemId, 1);
        Assert.False(world.Profile.GeneRedPoint(HeroId));
    }

    [Fact]
    public void A_free_capsule_shows_a_red_point_only_with_an_open_slot()
    {
        using var world = new PlayerWorld();
        CommonMgr.mInstance.SetUIInterface(new FakeScreens());
        world.Store.AddItemCount(1501, 1);
        Assert.False(world.Profile.GeneRedPoint(HeroId));

        world.Store.UpgradeItemLevel(world.Profile.GetGeneIdByPlayer(HeroId), 1);
        Assert.True(world.Profile.GeneRedPoint(HeroId));
    }

    [Theory]
    [InlineData(0, 10, 6, 0, true)]
    [InlineData(0, 10, 5, 30, false)]
    [InlineData(0, 0, 0, 30, true)]
    [InlineData(0, 0, 9, 29, false)]
    [InlineData(100, 10, 9, 30, false)]
    public void The_first_price_other_than_0_decides_whether_an_upgrade_is_affordable(int gold, int diamonds, int ownDiamonds,
        int ownPieces, bool isEnough)
    {
        using var world = new PlayerWorld();
        world.Store.AddItemCount((int)ItemIdEnum.钻石, ownDiamonds);
        world.Store.AddItemCount(world.Profile.GetPlayerPieceId(HeroId), ownPieces);
        // The price list names the common piece, but the hero's own pieces are needed.
        var price = new UPayItem
        {
            priceInCoin = gold, priceInDiamond = diamonds, priceInFragments = [new UInternalItem { itemId = 550, Count = 30 }],
        };
        Assert.Equal(isEnough, world.Profile.IsCanUp(price, HeroId));
    }

    [Fact]
    public void The_lobby_shows_a_red_point_when_a_hero_can_be_unlocked_or_upgraded()
    {
        using var world = new PlayerWorld();
        UPaymentConfigManager.Initialize();
        Assert.False(world.Profile.CheckRolePoint());

        world.Store.AddItemCount(world.Profile.GetPlayerPieceId(HeroId), 3);
        Assert.True(world.Profile.CheckRolePoint());
        // At the highest rank, all points are complete.
        world.Store.UpgradeItemLevel(world.Profile.GetPlayerQualityId(HeroId), 6);
        Assert.False(world.Profile.CheckRolePoint());

        world.Store.AddItemCount((int)ItemIdEnum.钻石, 600);
        Assert.True(world.Profile.CheckRolePoint());
    }

    [Fact]
    public void Owned_heroes_are_listed_first_in_a_stable_order()
    {
        using var world = new PlayerWorld();
        foreach (var hero in new[] { 500, 501 }) world.Store.AddItemCount(hero, 1);
        world.Store.UpgradeItemLevel(world.Profile.GetPlayerQualityId(HeroId), 2);

        var roster = world.Profile.GetRoleIdSort();

        Assert.Equal([HeroId, 501, 500], roster.Take(3).Select(row => row.id));
        Assert.Equal(5, roster[3].stars);
        Assert.Equal(24, roster.Count);
    }

    [Fact]
    public void A_hero_who_is_tried_out_has_the_borrowed_rank()
    {
        using var world = new PlayerWorld();
        world.Profile.tryInfo = new TryInfo { isTry = true, tryItemId = HeroId };

        Assert.Equal((580, 1110), (world.Profile.GetPlayerQualityId(HeroId), world.Profile.GetPlayerPointId(HeroId)));
        Assert.Equal(571, world.Profile.GetPlayerQualityId(501));
        Assert.Equal((51, 70), (world.Profile.GetMinPointLevel(HeroId), world.Profile.GetMaxPointLevel(HeroId)));
    }
}
