namespace Game.Tests;

public sealed class TeamTests
{
    [Fact]
    public void A_saved_team_is_restored_by_position()
    {
        using var world = new PlayerWorld();
        Assert.Equal(501, Assert.Single(world.Profile.GetSelectRoleTeamIds()).roleId);
        Assert.Empty(world.Profile.GetPaiweiTeamIds());

        world.Profile.SaveSelectRoleTeamIds([new PVPRoleId(2, 506, 0), new PVPRoleId(0, 501, 0), new PVPRoleId(1, 504, 0)]);

        Assert.Equal([501, 504, 506], world.Profile.GetSelectRoleTeamIds().Select(member => member.roleId));
    }

    [Fact]
    public void The_duel_does_not_change_the_arena_team()
    {
        using var world = new PlayerWorld();
        world.Profile.pvpType = PVPType.擂台赛;
        world.Profile.SavePVPTeamIds([new PVPRoleId(0, 504, 0)]);

        world.Profile.pvpType = PVPType.角斗场;
        Assert.Equal(501, Assert.Single(world.Profile.GetPVPTeamIds()).roleId);
        world.Profile.SavePVPTeamIds([new PVPRoleId(0, 506, 0)]);

        Assert.Equal(506, Assert.Single(world.Profile.GetPVPTeamIds()).roleId);
        Assert.Equal(504, Assert.Single(world.Profile.GetLeitaiTeamIds()).roleId);
    }

    [Fact]
    public void Tutorials_use_the_first_hero_if_there_is_no_leader()
    {
        using var world = new PlayerWorld();
        world.Store.AddItemCount((int)ItemIdEnum.斐恩琉瑟, 1);
        world.Store.AddItemCount((int)ItemIdEnum.斐恩渥铎, 1);
        Assert.Equal(504, world.Profile.GetGuideEquipRoleId());

        world.Profile.SaveSelectRoleTeamIds([]);

        Assert.Equal(501, world.Profile.GetGuideEquipRoleId());
        Assert.Equal(0, world.Profile.GetTeamMaxPower());
    }

    [Fact]
    public void Only_the_adventure_team_keeps_empty_slots()
    {
        using var world = new PlayerWorld();
        UPlayerUtils.Save("PaiweiTeamIds", "0_0,1_504,");
        Assert.Equal(504, Assert.Single(world.Profile.GetPaiweiTeamIds()).roleId);
    }

    [Fact]
    public void An_empty_saved_team_is_replaced_by_the_first_hero()
    {
        using var world = new PlayerWorld();
        world.Profile.SaveSelectRoleTeamIds([]);
        world.Started();
        Assert.Equal(501, Assert.Single(world.Profile.GetSelectRoleTeamIds()).roleId);
    }
}
