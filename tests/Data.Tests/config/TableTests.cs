namespace Game.Tests;

public sealed class TableTests
{
    [Fact]
    public void A_damaged_table_is_logged_and_the_others_are_loaded()
    {
        using var folder = new ContentFolder(
            ("ConfigData/Monster_Data.xml",
                "<t>\n<r id=\"3\" level=\"1\" life=\" 12 \" magicVal=\"0.5\" foo=\"x\" />\n<r id=\"3\" level=\"1\" life=\"9\" /></t>"),
            ("ConfigData/Hallow_Data.xml", "<t>\n<r id=\"20\" level=\"1.5\" /></t>"),
            ("ConfigData/Box_Data.xml", "<t><r id=\"1\" box1=\"a &amp; b\" /><r id=\"1\" /></t>"),
            ("ConfigData/Roster_Data.xml", "<t><r Quality=\"x\" /></t>"),
            ("ConfigData/Card_Data.xml", "<t><r"));
        using var world = new TestWorld(folder.Path);

        var tables = ConfigData.Instance;

        Assert.Equal((12, 0.5f), (tables.enemyConfigdata[3][1].life, tables.enemyConfigdata[3][1].magicVal));
        Assert.Empty(tables.hallowConfigData);
        Assert.Contains(world.Errors, error => error.Contains("ConfigData/Hallow_Data") && error.Contains("line 2: level"));
        Assert.Contains(world.Errors, error => error.Contains("ConfigData/Box_Data") && error.Contains("the key 1 "));
        Assert.Contains(world.Errors, error => error.Contains("ConfigData/Card_Data"));
        Assert.Empty(RosterHero.All);
        Assert.Contains(world.Errors, error => error.Contains("ConfigData/Roster_Data"));
        world.Errors.Clear();
    }

    [Fact]
    public void A_heros_upgrade_points_are_limited_by_his_rank()
    {
        using var world = new PlayerWorld();
        world.Store.UpgradeItemLevel((int)ItemIdEnum.瓦伦阶级, 2);
        Assert.Equal(11, ConfigData.Instance.GetRolePointData(500).level);
        world.Store.UpgradeItemLevel((int)ItemIdEnum.瓦伦节点, 40);
        Assert.Equal(30, ConfigData.Instance.GetRolePointData(500).level);
    }
}
