namespace Game.Tests;

public sealed class CodeTests
{
    /// <summary>An empty test code would match an empty input, and give players access to the commands.</summary>
    [Fact]
    public void Developer_commands_are_rejected_as_gift_codes()
    {
        using var world = new ScreensWorld();
        var gold = UDataSupport.Instance.CoinCount;
        foreach (var text in (string[])["", "2_5000_9", "2_5000_9"])
        {
            ExchangePanel.Show();
            ExchangePanel.Instance!.input.Value = text;
            ExchangePanel.Instance.OnClickToConfirm();
            world.RunUntil(() => !world.IsOpen("ExchangePanel"));
        }
        Assert.Equal(gold, UDataSupport.Instance.CoinCount);
        Assert.False(UIHelp.Instance!.IsCode);
        Assert.Contains("兑换码无效", world.Tips);
    }

    [Fact]
    public void Each_invited_friend_is_rewarded_once()
    {
        using var world = new ScreensWorld();
        InvationPanel.Show();
        var screen = InvationPanel.Instance!;
        foreach (var (inviteCount, friends) in ((string, int)[])[("2147483647", int.MaxValue - 1), ("-5", 0), ("x", 0), ("3", 3)])
        {
            screen.RefreshInvateInfo($$$"""{"data":{"invite_code":"AB12","invite_num":"{{{inviteCount}}}"}}""");
            Assert.Equal(friends, MethodExtension.Decode(screen.invateCount));
        }
        Assert.Equal("AB12", screen.InvateCodeText.text);
        for (var i = 0; i < 2; i++) screen.invationList.ForEach(row => row.OnClickGet());
        Assert.Equal(15, UDataSupport.Instance.GetItemCount(554));

        var diamonds = UDataSupport.Instance.DiamondCount;
        foreach (var answer in (string[])["", "{}", """{"status":6002}""", """{"status":"1"}"""]) InvationPanel.InvateResult(answer);
        Assert.Equal(diamonds + 20, UDataSupport.Instance.DiamondCount);
        world.Errors.Clear();
    }

    /// <summary>The service may need a minute to answer, when the player is already elsewhere.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_late_reward_does_not_open_during_a_battle(bool isFighting)
    {
        using var world = new ScreensWorld();
        var diamonds = UDataSupport.Instance.DiamondCount;
        world.Profile.isGaming = isFighting;

        InvationPanel.InvateResult("""{"status":1}""");

        Assert.Equal(diamonds + 20, UDataSupport.Instance.DiamondCount);
        Assert.Equal(!isFighting, world.IsOpen("GetNewPanel"));
    }
}
