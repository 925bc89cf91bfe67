namespace Game.Tests;

public sealed class ProfileCopyTests
{
    [Fact]
    public void What_a_profile_masks_stays_plain_in_its_template()
    {
        using var world = new PlayerWorld();
        var template = Content.Template("Objects/Profile")!.Get<DataManager>()!;
        int[] plain = [.. template.ListMissionInfo[0].rewardAttrs.Select(static reward => reward.num)];

        world.Profile.EncodeMissionInfo();

        Assert.Equal(plain, template.ListMissionInfo[0].rewardAttrs.Select(static reward => reward.num));
    }
}
