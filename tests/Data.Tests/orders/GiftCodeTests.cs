namespace Game.Tests;

public sealed class GiftCodeTests
{
    private const int MonthCard = 260, Gold = 2;

    /// <summary>The bridge has already added the items to the bag.</summary>
    [Fact]
    public void Packs_and_month_cards_from_a_gift_code_are_activated_at_once()
    {
        using var world = new PlayerWorld().Started();
        var store = world.Store;
        var pack = ConfigData.Instance.giftConfigData.Keys.First(id => UDataManager.GetValueById<UDataItem>(id) is { canBeUsed: true });
        foreach (var (item, count) in ((int, int)[])[(pack, 2), (MonthCard, 2), (Gold, 500)]) store.AddItemCount(item, count);
        var diamonds = store.DiamondCount;

        var rewards = GiftCodes.Complete($$"""{"status":1,"data":["1_{{pack}}_2","1_{{MonthCard}}_1","1_2_500","2_515_9"]}""", []);

        Assert.Equal((0, 1), (store.GetItemCount(pack), store.GetItemCount(MonthCard)));
        Assert.Equal([(MonthCard, 1), (Gold, 500)], rewards.TakeLast(2).Select(reward => (reward.itemId, reward.num)));
        var packRewards = rewards.SkipLast(2).ToList();
        Assert.NotEmpty(packRewards);
        Assert.Equal(diamonds + 120 + packRewards.Where(reward => reward.itemId == 1).Sum(reward => reward.num), store.DiamondCount);
        Assert.Equal(world.Profile.GetCurSeverTime().Date, world.Profile.lastBuyMonthCardTime.Date);
    }
}
