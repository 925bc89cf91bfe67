namespace Game.Tests;

/// <summary>The weekly sign-in rewards.</summary>
public sealed class SignInTests
{
    [Fact]
    public void The_seven_day_sign_in_continues_with_the_next_claim_and_repeats()
    {
        using var world = new PlayerWorld().Started();
        var profile = world.Profile;
        for (var claim = 0; claim < 9; claim++)
        {
            Assert.Equal((claim % 7, claim / 7), (profile.curSevenDayIndex, profile.curSevenDayRoundTimes));
            profile.isGetTodaySevenDayReward = true;
            profile.getSevenDayRewardTotalTimes++;
            // A claimed reward stays visible until the next day on which the game is played.
            Assert.Equal((claim % 7, claim / 7), (profile.curSevenDayIndex, profile.curSevenDayRoundTimes));
            world.World.Clock.Advance((claim % 3 + 1) * 24 * 3600);
        }
        Assert.Equal((0, 0), (profile.OppoCurSevendayIndex, profile.OppoCurSevenRound));
    }

    [Fact]
    public void Without_saved_claims_the_sign_in_starts_on_the_first_day()
    {
        using var world = new PlayerWorld().Started();
        var profile = world.Profile;
        profile.TakeSevenDay();
        profile.getSevenDayRewardTotalTimes = 0;
        Assert.Equal((0, 0), (profile.curSevenDayIndex, profile.curSevenDayRoundTimes));
    }

    [Fact]
    public void Each_anniversary_day_unlocks_after_the_previous_one_was_claimed()
    {
        using var world = new PlayerWorld().Started();
        var profile = world.Profile;
        world.World.Clock.Now = new DateTime(2026, 12, 30, 22, 0, 0);
        Assert.Equal((1, 1), (profile.curAnniverSevenDayIndex, profile.curAnniverSevenDayIndex));
        PassDay();
        Assert.Equal(1, profile.curAnniverSevenDayIndex);
        profile.getAnniverSevenDayTotalTime++;
        Assert.Equal(1, profile.curAnniverSevenDayIndex);
        // Across the end of the year.
        PassDay();
        Assert.Equal(2, profile.curAnniverSevenDayIndex);

        void PassDay() => world.World.Clock.Advance(24 * 3600);
    }
}
