namespace Game.Tests;

/// <summary>A season ends only once, and its mail rewards the division that the player had reached.</summary>
public sealed class SeasonTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("player").FullName;

    [Fact]
    public void A_season_ends_exactly_once_even_if_the_clock_changes()
    {
        PlayDay("2026-11-20 12:00", profile => profile.pvpHelper.CurDivision = Division.黄金, Division.黄金, 0);
        // The clock is wrong for a while, then corrected.
        PlayDay("2026-10-05 12:00", null, Division.黄金, 0);
        PlayDay("2026-11-21 12:00", null, Division.黄金, 0);
        // Several days without a start, then the next month.
        PlayDay("2026-12-24 12:00", null, Division.白银, 1);
        PlayDay("2026-12-25 12:00", null, Division.白银, 1);
        // The clock runs ahead into the next year and is corrected; later that year really begins.
        PlayDay("2027-01-10 12:00", null, Division.青铜, 2);
        PlayDay("2026-12-26 12:00", null, Division.青铜, 2);
        PlayDay("2027-01-02 12:00", null, Division.青铜, 2);
        PlayDay("2027-02-01 00:30", null, Division.新手, 3);
    }

    [Fact]
    public void The_mail_pays_for_the_division_in_which_the_season_ended()
    {
        PlayDay("2026-11-20 12:00", profile => profile.pvpHelper.CurDivision = Division.黄金, Division.黄金, 0);
        PlayDay("2026-12-24 12:00", profile => profile.pvpHelper.CurDivision = Division.王者, Division.王者, 1);
        PlayDay("2026-12-25 12:00", profile =>
        {
            var mail = Mails(profile).Single();
            Assert.Equal([(1, 200), (3, 400)], mail.listReward.Select(reward => (reward.itemId, reward.num)));
            var medals = UDataSupport.Instance.GetItemCount(3);
            profile.TakeMail(mail);
            profile.TakeMail(mail);
            Assert.Equal(medals + 400, UDataSupport.Instance.GetItemCount(3));
            profile.DeleteMail(mail);
        }, Division.王者, 0);
        PlayDay("2026-12-26 12:00", null, Division.王者, 0);
    }

    [Fact]
    public void Later_battles_do_not_change_the_reward_of_a_season()
    {
        PlayDay("2026-11-30 23:50", profile =>
        {
            profile.pvpHelper.CurDivision = Division.黄金;
            Assert.True(profile.HasNewSeason(new DateTime(2026, 12, 1)));
            profile.ClearPvpScore();
            profile.isPVPResultClear = true;
            profile.pvpHelper.CurDivision = Division.青铜;
        }, Division.青铜, 0);
        PlayDay("2026-12-01 12:00", profile =>
        {
            var reward = Mails(profile).Single().listReward[^1];
            Assert.Equal((3, 400), (reward.itemId, reward.num));
        }, Division.青铜, 1);
        PlayDay("2026-12-02 12:00", null, Division.青铜, 1);
    }

    public void Dispose() => Directory.Delete(folder, true);

    private static IEnumerable<EmailInfo> Mails(DataManager profile)
        => profile.listInfo.Where(mail => mail is { type: EmailRewardType.PVP段位奖励, isHave: 1, isDelect: 0 });

    private void PlayDay(string time, Action<DataManager>? action, Division expectedDivision, int mailCount)
    {
        using var world = new PlayerWorld(folder);
        world.World.Clock.Now = DateTime.Parse(time);
        world.Add<USDKLinker>();
        // The inbox is filled one second after the start.
        world.Started().World.Run(40);
        action?.Invoke(world.Profile);
        Assert.Equal((time, expectedDivision, mailCount), (time, world.Profile.pvpHelper.CurDivision, Mails(world.Profile).Count()));
    }
}
