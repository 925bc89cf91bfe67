namespace Game.Tests;

public sealed class RelicTests
{
    [Theory]
    [InlineData(10, 0, 20)]
    [InlineData(12, 9, 49)]
    [InlineData(14, 9, 69)]
    [InlineData(15, 3, 20)]
    public void Nodes_are_numbered_by_relic(int relic, int node, int expected)
    {
        using var world = new PlayerWorld();
        Assert.Equal(expected, world.Profile.GetHolyItemPointId((ItemIdEnum)relic, node));
        Assert.Equal("神器罗克之爪节点9", ((ItemIdEnum)49).ToString());
    }

    [Fact]
    public void Only_owned_relic_nodes_count_but_all_are_listed()
    {
        using var world = new PlayerWorld();
        const ItemIdEnum relic = ItemIdEnum.神器斐恩圣剑;
        var attributes = world.Profile.GetHolyAttrs(relic);
        Assert.NotEmpty(attributes);
        Assert.All(attributes.Values, value => Assert.Equal(0, value));

        world.Store.AddItemCount(20, 1);
        Assert.Equal(0, world.Profile.GetHolyAttrs(relic).Values.Sum());
        world.Store.UpgradeItemLevel(20, 1);
        var nodeAttributes = world.Profile.GetHolyPointAttrs(20);
        Assert.Equal(nodeAttributes.Sum(attr => attr.value), world.Profile.GetHolyAttrs(relic).Values.Sum());
        Assert.EndsWith("+2.5", world.Profile.GetHolyPointAttrString([new HolyAttr(AttrEnum.智, 2.5f)])[0]);
    }

    [Fact]
    public void Upgradable_relic_nodes_are_saved_in_their_order()
    {
        using var world = new PlayerWorld();
        var nodes = world.Profile.dir_holyId_holyPointId_canLvUp;
        nodes[11] = [];
        nodes[10] = [21, 20];
        world.Profile.SaveCanUpLvHolyPointId();
        Assert.Equal("11:;10:21_20_;", UPlayerUtils.GetString("dir_canUpLvHolyPointId", ""));

        world.Profile.LoadCanUpLvHolyPointId();
        Assert.Equal([11, 10], world.Profile.dir_holyId_holyPointId_canLvUp.Keys);
        Assert.Equal([21, 20], world.Profile.dir_holyId_holyPointId_canLvUp[10]);
    }
}
