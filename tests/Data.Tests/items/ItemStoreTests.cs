namespace Game.Tests;

public sealed class ItemStoreTests
{
    [Fact]
    public void A_second_copy_of_a_hero_becomes_his_pieces()
    {
        using var world = new PlayerWorld();
        const int heroId = (int)ItemIdEnum.斐恩塞尔;
        world.Store.AddItemCount(heroId, 1);
        Assert.Equal(1, world.Store.GetItemCount(heroId));
        var pieces = world.Store.GetItemCount((int)ItemIdEnum.斐恩塞尔碎片);

        world.Store.AddItemCount(heroId, 1);

        Assert.Equal(1, world.Store.GetItemCount(heroId));
        Assert.Contains(world.Store.GetItemCount((int)ItemIdEnum.斐恩塞尔碎片) - pieces, new[] { 20, 60, 140, 260 });
    }

    [Fact]
    public void A_new_card_is_marked_for_the_deck()
    {
        using var world = new PlayerWorld();
        world.Store.AddItemCount(551, 1);
        Assert.False(world.Profile.isGetNewCard);
        world.Store.AddItemCount(102, 1);
        Assert.True(world.Profile.isGetNewCard);
    }

    [Fact]
    public void A_player_cannot_spend_more_than_he_owns()
    {
        using var world = new PlayerWorld();
        var gold = world.Store.CoinCount;
        world.Store.AddCoin(100);

        Assert.False(world.Store.UseCoin(gold + 101));
        Assert.False(world.Store.UseCoin(0));
        Assert.False(world.Store.UseCoin(-5));
        Assert.True(world.Store.UseCoin(gold + 100));
        Assert.Equal(0, world.Store.CoinCount);
    }

    /// <summary>Services, mails and saves may contain any value.</summary>
    [Fact]
    public void Item_counts_and_levels_stay_within_their_limits()
    {
        using var world = new PlayerWorld();
        const int gold = 2, card = 102, playerLevel = 515, unknown = 999_999;
        foreach (var count in (int[])[2_147_483_000, 2_147_483_000, -5, int.MinValue]) world.Store.AddItemCount(gold, count);
        Assert.Equal(999_999_999, world.Store.CoinCount);
        world.Store.AddItemCount(card, 1_000_000);
        Assert.Equal(world.Store.GetItemCount(card), world.Profile.GetCardIndexDic(true)[card].Count);

        var maxLevel = UDataManager.GetValueById<UDataItem>(playerLevel)!.levelLimit;
        world.Store.UpgradeItemLevel(playerLevel, unknown);
        Assert.Equal(maxLevel, world.Store.GetItemLevel(playerLevel));
        foreach (var (savedLevel, expectedLevel) in ((int, int)[])[(unknown, maxLevel), (-5, 1)])
        {
            UPlayerUtils.Save($"itemLv_{playerLevel}", savedLevel);
            Assert.Equal(expectedLevel, world.Store.GetItemLevel(playerLevel));
            Assert.True(world.Profile.GetPower(501) > 0);
        }
        world.Store.OpenLevel(int.MaxValue);
        Assert.Equal(world.Profile.ChapterMaxNum - 1, world.Profile.savePassChapterI);

        world.Store.AddItemCount(unknown, 1);
        world.Store.UpgradeItemLevel(unknown, 2);
        Assert.Equal((0, 1, 2), (world.Store.GetItemCount(unknown), world.Store.GetItemLevel(unknown), world.World.Errors.Count));
        world.World.Errors.Clear();
    }

    [Fact]
    public void A_failing_event_handler_does_not_interrupt_a_purchase_or_level_up()
    {
        using var world = new PlayerWorld();
        UPaymentConfigManager.Initialize();
        string[] eventTags = [ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RoleUpLvEvent.ROLE_UPLV_EVENT];
        foreach (var tag in eventTags) UGameEventDispatcher.addListener(tag, (_, _) => throw new InvalidOperationException());
        world.Store.AddCoin(5000);
        var tickets = world.Store.GetItemCount((int)ItemIdEnum.普通抽卡券);
        UPayResult? result = null;

        PayHelper.BuyNew(null, (int)ItemIdEnum.普通抽卡券, 1, 5, false, (payResult, _, _) => result = payResult, false);
        world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 2);

        Assert.Equal(UPayResultCode.计费成功, result?.code);
        Assert.Equal(tickets + 1, world.Store.GetItemCount((int)ItemIdEnum.普通抽卡券));
        Assert.Equal(2, world.Store.GetItemLevel((int)ItemIdEnum.角色等级));
        Assert.NotEmpty(world.World.Errors);
        world.World.Errors.Clear();
    }

    [Fact]
    public void A_player_level_brings_stamina_and_never_decreases()
    {
        using var world = new PlayerWorld();
        var stamina = world.Store.GetItemCount((int)ItemIdEnum.能量);

        foreach (var level in (int[])[3, 4, 2]) world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, level);

        Assert.Equal(4, world.Store.GetItemLevel((int)ItemIdEnum.角色等级));
        Assert.Equal(stamina + 3 * 20, world.Store.GetItemCount((int)ItemIdEnum.能量));
    }
}
