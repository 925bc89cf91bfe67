namespace Game.Tests;

public sealed class PvpRecordTests
{
    [Fact]
    public void The_PvP_mode_determines_the_heroes_and_their_power()
    {
        using var world = new PlayerWorld();
        List<RoleInfo> ranked = [new()], arena = [new()];
        var rivalInfo = new InfoOfUser { powerLeitai = 70, roleInfoPaiwei = ranked, roleInfoLeitai = arena };
        Assert.Equal((70, ranked), (rivalInfo.power, rivalInfo.roleInfo));
        rivalInfo.powerPaiwei = 50;
        Assert.Equal(50, rivalInfo.power);
        world.Profile.pvpType = PVPType.擂台赛;
        Assert.Equal((70, arena), (rivalInfo.power, rivalInfo.roleInfo));
        world.Profile.pvpType = PVPType.角斗场;
        Assert.Equal((70, ranked), (rivalInfo.power, rivalInfo.roleInfo));

        // A rival generated on the device stores the heroes where the arena expects them.
        var generatedRival = new InfoOfUser { roleInfo = arena };
        Assert.Equal((arena, null), (generatedRival.roleInfo, generatedRival.roleInfoPaiwei));
    }

    [Fact]
    public void The_trial_heroes_change_with_each_run()
    {
        using var world = new PlayerWorld(0.99f, 0).Started();
        var pvp = world.Profile.pvpHelper;
        Assert.Equal([RolesId.瓦伦, RolesId.罗克], pvp.DailyTestRole);
        UPlayerUtils.DeleteKey("PvPDailyTestRole");
        pvp.RefreshDailyTestRole();
        Assert.StartsWith("500,", UPlayerUtils.GetString("PvPDailyTestRole", ""));
        for (var i = 0; i < 5; i++) pvp.RefreshDailyTestRole();
        Assert.Equal([RolesId.瓦伦, RolesId.罗克], pvp.DailyTestRole);
        pvp.ConvertStringToRole();
        Assert.Equal(2, pvp.DailyTestRole.Distinct().Count());
    }
}
