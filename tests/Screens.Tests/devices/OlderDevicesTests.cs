namespace Game.Tests;

public sealed class OlderDevicesTests
{
    private const int FirstSlot = 520;

    /// <summary>An upgrade costs twenty gold times its level. The highest level is 60, with a new grade every twenty levels.</summary>
    [Theory]
    [InlineData(5, 1, 100000, 5, "升级成功")]
    [InlineData(5, 5, 100000, 5, "角色等级不足")]
    [InlineData(5, 1, 10, 1, "材料或金币不足")]
    [InlineData(60, 60, 100000, 60, "全部装备已满级")]
    public void Upgrade_all_raises_all_slots_or_explains_why_not(int playerLevel, int startLevel, int gold, int endLevel, string tip)
    {
        using var world = new ScreensWorld();
        var store = UDataSupport.Instance;
        store.UpgradeItemLevel(PlayerLevel, playerLevel);
        for (var slot = FirstSlot; slot < FirstSlot + 6; slot++) store.UpgradeItemLevel(slot, startLevel);
        store.UseCoin(store.CoinCount);
        store.AddCoin(gold);
        DevicesPanel.Show(null);

        DevicesPanel.Instance!.OnClickToUpLvOneKey();

        Assert.Equal(Enumerable.Repeat(endLevel, 6), Enumerable.Range(FirstSlot, 6).Select(store.GetItemLevel));
        Assert.Equal(tip, Assert.Single(world.Tips));
        Assert.Empty(world.Errors);
    }
}
