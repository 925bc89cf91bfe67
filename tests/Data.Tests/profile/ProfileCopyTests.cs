namespace Game.Tests;

public sealed class ProfileCopyTests
{
    [Fact]
    public void Masking_the_rewards_of_a_profile_does_not_change_its_template()
    {
        using var world = new PlayerWorld();
        var template = Content.Template("Objects/Profile")!.Get<DataManager>()!;
        int[] originalCounts = [.. template.ListMissionInfo[0].rewardAttrs.Select(static reward => reward.num)];

        world.Profile.EncodeMissionInfo();

        Assert.Equal(originalCounts, template.ListMissionInfo[0].rewardAttrs.Select(static reward => reward.num));
    }
}
