namespace Game.Tests;

public sealed class PriceTests
{
    public static TheoryData<string, UPayItem?, bool, bool> Prices => new()
    {
        { "no price", null, false, false },
        { "free", new UPayItem { priceInRMB = -1 }, false, true },
        { "money", new UPayItem { priceInRMB = 6 }, false, false },
        { "gold", new UPayItem { priceInCoin = 100, priceInDiamond = 9999 }, false, true },
        { "too much gold", new UPayItem { priceInCoin = 101 }, false, false },
        { "diamonds", new UPayItem { priceInDiamond = 50 }, false, true },
        { "a hero for diamonds", new UPayItem { priceInDiamond = 50 }, true, false },
        { "all of several materials", Materials((223, 3), (200, 5)), false, true },
        { "one material short", Materials((223, 3), (200, 6)), false, false },
    };

    [Theory, MemberData(nameof(Prices))]
    public void A_red_point_marks_affordable_upgrades(string description, UPayItem? price, bool isHero, bool canPay)
    {
        using var world = new PlayerWorld();
        world.Store.AddCoin(100 - world.Store.CoinCount);
        world.Store.AddDiamond(50 - world.Store.DiamondCount);
        world.Store.AddItemCount(223, 3);
        world.Store.AddItemCount(200, 5);
        Assert.True(canPay == world.Store.IsCanUp(price, isHero), description);
    }

    [Fact]
    public void Essence_replaces_missing_skill_points()
    {
        using var world = new PlayerWorld();
        var price = Materials(((int)ItemIdEnum.技能点, 5), ((int)ItemIdEnum.角色等级, 12));
        world.Store.AddItemCount((int)ItemIdEnum.等离子精魄, 3);
        world.Profile.SaveSkillPoint(505, 2);
        Assert.False(world.Store.IsSkillPointCanUp(price, 505));

        world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 12);

        Assert.True(world.Store.IsSkillPointCanUp(price, 505));
        Assert.False(world.Store.IsSkillPointCanUp(price, 501));
    }

    [Fact]
    public void Ranks_are_paid_with_the_heros_own_pieces()
    {
        using var world = new PlayerWorld();
        var price = Materials((1, 30));
        world.Store.AddItemCount((int)ItemIdEnum.斐恩芮珂碎片, 30);
        Assert.True(world.Profile.IsCanUp(price, 505));
        Assert.False(world.Profile.IsCanUp(price, 501));

        // The player pays only 0.6 of the listed price in diamonds.
        price.priceInDiamond = 10;
        world.Store.AddDiamond(5 - world.Store.DiamondCount);
        Assert.False(world.Profile.IsCanUp(price, 505));
        world.Store.AddDiamond(1);
        Assert.True(world.Profile.IsCanUp(price, 505));
    }

    private static UPayItem Materials(params (int Item, int Count)[] materials)
        => new() { priceInRMB = -1, priceInFragments = materials.Select(material => new UInternalItem(material.Item, material.Count)).ToList() };
}
