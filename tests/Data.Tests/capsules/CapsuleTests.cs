namespace Game.Tests;

public sealed class CapsuleTests
{
    private const int HeroId = 501;

    [Fact]
    public void Capsules_can_be_equipped_unequipped_and_sold()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        world.Store.AddItemCount(1501, 3);
        Assert.Equal("1501:0,1,2,;", UPlayerUtils.GetString("CapsuleIndexDic", ""));

        profile.SetCapsuleEquiped(HeroId, 1501, 1, 0);
        profile.SetCapsuleEquiped(HeroId, 1501, 2, 3);
        Assert.Equal("501:1501_1_0,1501_2_3,;", UPlayerUtils.GetString("equipedCapsule", ""));
        Assert.Equal([1, 2, 4, 5], profile.GetEmptyCapsuleSlotIndex(HeroId, 6));

        profile.SetCapsuleUnEquiped(HeroId, 1501, 1);
        profile.SetCapsuleUnEquiped(HeroId, 1501, 2);
        Assert.Equal("501:;", UPlayerUtils.GetString("equipedCapsule", ""));
        Assert.True(world.Store.UseCapsule(1501, 0));
        Assert.Equal("1501_1_-1,1501_2_-1,", UPlayerUtils.GetString("unusedCapsule", ""));
    }

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(2, 1, 2)]
    [InlineData(5, 4, 4)]
    public void The_level_of_a_link_follows_its_two_capsules(int levelA, int levelB, int expected)
    {
        using var world = new PlayerWorld();
        CompleteLink(world, 1, levelA, levelB);

        Assert.Equal([(1, expected)], LinkSkills(world, 1));
    }

    [Fact]
    public void A_link_uses_the_better_of_two_equal_capsules()
    {
        using var world = new PlayerWorld();
        CompleteLink(world, 1, 1, 2);
        var sharedCapsule = new CapsuleLinkSkill(1, 1).linkId[0];
        world.Store.AddItemCount(sharedCapsule, 1);
        world.Store.UpgradeCapsuleLv(sharedCapsule, 1, 6);
        world.Profile.SetCapsuleEquiped(HeroId, sharedCapsule, 1, 5);

        Assert.Equal([(1, 3)], LinkSkills(world, 1));
        Assert.Equal([1, 0], world.Profile.GetAllUsedCapsule().Where(capsule => capsule.id == sharedCapsule).Select(capsule => capsule.index));
    }

    [Fact]
    public void Link_skills_keep_the_players_order_while_all_links_are_active()
    {
        using var world = new PlayerWorld();
        // Links without common capsules can be active together.
        var links = ConfigData.Instance.capsuleLinkSkillConfigData.Keys.Where(id => id == 1 || !ShareCapsules(id, 1)).Take(3).ToArray();
        foreach (var link in links) CompleteLink(world, link, 1, 1);
        Assert.Equal(links, LinkSkills(world, links).Select(skill => skill.Id));

        world.Profile.SaveCapsuleLinkSkill(HeroId, [links[2], links[0]]);
        Assert.Equal([links[2], links[0], links[1]], LinkSkills(world, links).Select(skill => skill.Id));
        Assert.Equal([links[0], links[1]], LinkSkills(world, links[0], links[1]).Select(skill => skill.Id));
    }

    private static bool ShareCapsules(int a, int b) => new CapsuleLinkSkill(a, 1).linkId.Intersect(new CapsuleLinkSkill(b, 1).linkId).Any();

    private static (int Id, int Level)[] LinkSkills(PlayerWorld world, params int[] links)
        => world.Profile.GetCapsuleLinkSkill(HeroId, [.. links]).Select(skill => (skill.id, skill.level)).ToArray();

    private static void CompleteLink(PlayerWorld world, int link, params int[] levels)
    {
        foreach (var (capsule, level) in new CapsuleLinkSkill(link, 1).linkId.Zip(levels))
        {
            if (world.Profile.GetEquipedCapsuleById(HeroId, capsule, 0) != null) continue;
            world.Store.AddItemCount(capsule, 1);
            world.Store.UpgradeCapsuleLv(capsule, 0, level);
            world.Profile.SetCapsuleEquiped(HeroId, capsule, 0, world.Profile.GetEmptyCapsuleSlotIndex(HeroId, 6)[0]);
        }
    }
}
