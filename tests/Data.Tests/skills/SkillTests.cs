namespace Game.Tests;

public sealed class SkillTests
{
    [Fact]
    public void An_equipped_skill_leaves_its_old_slot()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.LoadPlayerUsedSkillInfos();
        Assert.Equal(2006, profile.GetPlayerUsedSkillIdBySkillPos(500, 5));

        profile.PlayerUsedSkill(500, 303, 1);
        profile.LoadPlayerUsedSkillInfos();

        Assert.Equal([300, 303, 302, -1, 304, 2006], Enumerable.Range(0, 6).Select(pos => profile.GetPlayerUsedSkillIdBySkillPos(500, pos)));
        Assert.False(profile.IsSkillUsed(500, 301));
    }

    [Fact]
    public void Unequipping_and_equipping_a_skill_does_not_change_the_power()
    {
        using var world = new PlayerWorld().Started();
        var powerBefore = world.Profile.GetPower(500);
        world.Profile.PlayerUnUsedSkill(500, 300);
        Assert.True(world.Profile.GetPower(500) < powerBefore);
        world.Profile.PlayerUsedSkill(500, 300, 0);
        Assert.Equal(powerBefore, world.Profile.GetPower(500));
    }

    [Fact]
    public void Older_saves_get_the_skills_of_new_heroes()
    {
        using var world = new PlayerWorld();
        UPlayerUtils.Save("UsedSkillInfo", "500:300_0,;");
        world.Profile.LoadPlayerUsedSkillInfos();

        Assert.Equal(346, world.Profile.GetPlayerUsedSkillIdBySkillPos(498, 0));
        Assert.Equal(-1, world.Profile.GetPlayerUsedSkillIdBySkillPos(498, 5));
        Assert.Equal((2166, 2024), (world.Profile.GetPlayerUsedSkillIdBySkillPos(1008, 0), world.Profile.GetPlayerUsedSkillIdBySkillPos(1008, 5)));
        Assert.Equal(-1, world.Profile.GetPlayerUsedSkillIdBySkillPos(500, 1));
    }

    [Theory]
    [InlineData(1, false, 10)]
    [InlineData(3, false, 20)]
    [InlineData(3, true, 25)]
    [InlineData(6, true, 30)]
    public void A_heros_rank_limits_his_skill_levels(int rank, bool isNext, int limit)
    {
        using var world = new PlayerWorld();
        world.Store.UpgradeItemLevel((int)ItemIdEnum.瓦伦阶级, rank);
        Assert.Equal(limit, world.Profile.GetMaxSkillLevel(500, isNext));
    }

    [Fact]
    public void Skills_limited_by_the_rank_show_no_red_point()
    {
        using var world = new PlayerWorld();
        world.Add<UIHelp>();
        UPaymentConfigManager.Initialize();
        const int heroId = (int)ItemIdEnum.塔维洛斯;
        world.Store.AddItemCount(heroId, 1);
        world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 40);
        for (var i = 0; i < world.Profile.GetSkillNumPerPlayer(heroId); i++)
        {
            world.Store.UpgradeItemLevel(world.Profile.GetSkillDamageId(heroId, i), 10);
        }
        Assert.False(world.Profile.isRoleCanUpSkill(heroId));

        world.Store.UpgradeItemLevel((int)ItemIdEnum.塔维洛斯阶级, 2);
        Assert.True(world.Profile.isRoleCanUpSkill(heroId));
    }

    [Fact]
    public void Heroes_get_skill_points_when_unlocked_and_ranked_up()
    {
        using var world = new PlayerWorld();
        world.Add<UIHelp>();
        UPaymentConfigManager.Initialize();
        const int heroId = (int)ItemIdEnum.塔维洛斯;
        var profile = world.Profile;
        world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 10);

        // The hero is bought while on trial at a higher rank.
        profile.tryInfo.isTry = true;
        profile.tryInfo.tryItemId = heroId;
        world.Store.AddItemCount(heroId, 1);
        profile.tryInfo.isTry = false;
        Assert.Equal(2 * 10 - 2, profile.GetSkillPoint(heroId));
        Assert.True(profile.isRoleCanUpSkill(heroId));
        profile.SaveSkillPoint(heroId, 0);
        Assert.False(profile.isRoleCanUpSkill(heroId));
        profile.SaveSkillPoint(heroId, 18);
        world.Store.UpgradeItemLevel((int)ItemIdEnum.塔维洛斯阶级, 3);
        Assert.Equal(18 + 20, profile.GetSkillPoint(heroId));
        world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 13);
        Assert.Equal(38 + 6, profile.GetSkillPoint(heroId));
        Assert.Equal(0, profile.GetSkillPoint((int)ItemIdEnum.霍瑞));
    }
}
