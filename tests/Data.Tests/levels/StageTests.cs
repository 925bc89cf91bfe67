namespace Game.Tests;

public sealed class StageTests
{
    [Theory]
    [InlineData(4, 0, false)]
    [InlineData(7, 0, true)]
    [InlineData(7, 1, false)]
    [InlineData(10, 1, true)]
    [InlineData(15, 3, false)]
    public void The_star_boxes_of_a_planet_open_once(int stars, int claimedBoxes, bool canOpen)
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.selectPlanetI = 1;
        // The neighbouring pages have all their stars.
        Array.Fill(profile.chapterStars, 3);
        for (var i = 0; i < 5; i++) profile.chapterStars[5 + i] = Math.Clamp(stars - 3 * i, 0, 3);
        for (var box = 0; box < claimedBoxes; box++) profile.SetLevelBoxGet(box);

        Assert.Equal(canOpen, profile.CheckCanGetBox(1));
        profile.gameDiffculty = GameDiffculty.hard;
        Assert.False(profile.CheckCanGetBox(1));
        Assert.False(profile.IsLevelBoxGet(0));
    }

    [Fact]
    public void Remote_parameters_can_raise_the_level_of_single_stages()
    {
        using var world = new PlayerWorld();
        USDKUtils.UServerData.serverDynamicData["LevelOfEasy"] = "0_3_2,0_x_9,0_5_4,0_5_6";
        Assert.Equal([(3, 2), (5, 6)], world.Profile.LevelOfEasy.Select(level => (level.Key, level.Value)));
        Assert.Contains("LevelOfEasy", world.World.TakeError());
        Assert.Empty(world.Profile.LevelOfHard);
    }
}
