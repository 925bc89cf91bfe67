namespace Game.Tests;

public sealed class GiftRuleTests
{
    private static ShowGiftBox Rules => ShowGiftBox.Instance!;

    [Fact]
    public void Unreadable_gift_rules_are_ignored()
    {
        using var world = new ScreensWorld();

        Rules.GetShowGiftBoxData("2_1_100_1,,3_1,x_1_2_3,5_2_50_3,");

        Assert.Equal([[2, 1, 100, 1], [5, 2, 50, 3]], Rules.showGiftBoxData!);
        Rules.GetShowGiftBoxData("");
        Assert.False(Rules.hasShowGiftBox);
    }

    [Fact]
    public void Reward_lists_keep_their_values_without_a_remote_parameter()
    {
        using var world = new ScreensWorld();

        var rewards = Rules.GetShowRewardData("2_1_100,2_2_500,");
        Rules.GetShowRewardData("");

        Assert.Equal([(1, 100), (2, 500)], rewards[(Division)2].Select(reward => (reward.itemId, reward.num)));
        Assert.Equal([Ika, Kaivo, Reka], Rules.GetRoleGift().Select(reward => reward.itemId));
    }

    [Theory]
    [InlineData("1,0", true, false)]
    [InlineData("0,1", false, true)]
    [InlineData("1", false, false)]
    [InlineData("1,x", true, false)]
    public void One_remote_parameter_contains_two_switches(string value, bool first, bool second)
    {
        using var world = new ScreensWorld();

        Assert.Equal((first, second), (Rules.GetLoseGift(value, false), Rules.GetLoseGift(value, true)));
    }
}
