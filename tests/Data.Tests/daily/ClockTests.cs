namespace Game.Tests;

public sealed class ClockTests
{
    [Theory]
    [InlineData("2021-12-31", "2022-01-01", true)]
    [InlineData("2021-03-10", "2021-03-10", false)]
    [InlineData("2021-03-10", "2021-03-09", false)]
    // Even a clock that was set back by a year starts new days.
    [InlineData("2022-02-01", "2021-03-05", true)]
    public void A_new_day_begins_at_a_later_date_or_when_the_clock_was_set_far_back(string last, string now, bool isLater)
        => Assert.Equal(isLater, Saved.IsLaterDay(DateTime.Parse(now), DateTime.Parse(last)));

    [Fact]
    public void Daily_values_are_reset_on_a_new_day()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.CheckTime();
        profile.todayTiLiBuyTimes = 3;
        profile.todayFreeBossTimes = 0;
        profile.SecondPvpIndex = 1;
        profile.ResChallengeTimes = [1, 0, 2];
        profile.saveFinalChallengeI = 7;
        profile.FinalPlayerHpDic[501] = 0.25f;
        profile.MedalCount = 0;
        profile.StoreCount = 0;
        profile.FreeNomallNum = 0;
        profile.zhekouSpeciualNum = 0;
        profile.diamondSpeciualNum = 7;
        Assert.Equal([1, 0, 2], profile.ResChallengeTimes);

        world.World.Clock.Advance(24 * 3600);

        Assert.Equal((5, 1, 5, 1, 0),
            (profile.MedalCount, profile.StoreCount, profile.FreeNomallNum, profile.zhekouSpeciualNum, profile.diamondSpeciualNum));
        Assert.Equal(0, profile.todayTiLiBuyTimes);
        Assert.Equal(3, profile.todayFreeBossTimes);
        Assert.Equal(2, profile.SecondPvpIndex);
        Assert.Equal([0, 0, 0], profile.ResChallengeTimes);
        Assert.Equal(-1, profile.saveFinalChallengeI);
        Assert.Equal(0, profile.FinalPlayerHpDic.Count);
    }

    /// <summary>The player used the game while the clock was a year ahead.</summary>
    [Theory]
    [InlineData("2026-03-14 12:00")]
    [InlineData("2026-12-30 12:00")]
    public void A_corrected_clock_does_not_block_daily_resets_or_regeneration(string now)
    {
        using var world = new PlayerWorld();
        var (profile, clock) = (world.Profile, world.World.Clock);
        var today = clock.Now = DateTime.Parse(now);
        var levels = world.Add<LevelGoalManager>();
        clock.Now = today.AddYears(1).AddDays(3);
        profile.todayTiLiBuyTimes = profile.todayTiLiBuyTimes + 3;
        profile.ResetMissionData();
        profile.CountMission(MissionEveryDay.关卡挑战, 2);
        profile.lastClearTime = levels.lastRecoverTime = levels.lastRecorveEnergyTime = clock.Now;
        world.Store.UseItemCount((int)ItemIdEnum.试炼精力, 10);

        clock.Now = today;
        world.World.Run(60);
        Assert.Equal(3, profile.todayTiLiBuyTimes);
        profile.ResetMissionData();
        Assert.Equal(2, profile.GetCurMissionProcess(0));
        Assert.Equal(today.AddYears(1).AddDays(3), profile.lastClearTime);

        clock.Now = today.AddDays(1);
        world.World.Run(60);
        Assert.Equal(0, profile.todayTiLiBuyTimes);
        profile.ResetMissionData();
        Assert.Equal(0, profile.GetCurMissionProcess(0));
        Assert.Equal(100, world.Store.GetItemCount((int)ItemIdEnum.试炼精力));
    }

    /// <summary>A clock with an empty battery, and a trip to another time zone and back.</summary>
    [Theory]
    [InlineData("2000-01-01 00:00")]
    [InlineData("2026-03-15 02:00")]
    public void A_temporarily_wrong_clock_resets_no_daily_values(string wrongTime)
    {
        using var world = new PlayerWorld();
        var (profile, clock) = (world.Profile, world.World.Clock);
        var today = clock.Now;
        profile.lastBuyRolePieceTime = today;
        profile.CheckTime();
        clock.Now = DateTime.Parse(wrongTime);
        profile.todayTiLiBuyTimes = profile.todayTiLiBuyTimes + 3;
        foreach (var now in (DateTime[])[today, DateTime.Parse(wrongTime), today])
        {
            clock.Now = now;
            Assert.Equal(3, profile.todayTiLiBuyTimes);
            Assert.InRange(profile.lastBuyRolePieceTime, DateTime.MinValue, now);
        }
        Assert.Equal(today, profile.lastBuyRolePieceTime);
    }

    /// <summary>The player returns after three hours, during which daylight saving changed, or in another time zone.</summary>
    [Theory]
    [InlineData("2026-10-25T00:30Z", "Europe/Berlin")]
    [InlineData("2026-03-28T23:30Z", "Europe/Berlin")]
    [InlineData("2026-06-01T10:00Z", "Asia/Tokyo")]
    [InlineData("2026-06-01T10:00Z", "America/Los_Angeles")]
    public void Waiting_times_ignore_daylight_saving_and_time_zone_changes(string start, string timeZone)
    {
        using var world = new PlayerWorld();
        var (profile, clock, store) = (world.Profile, world.World.Clock, world.Store);
        profile.expeditionArea[0].expeditionAttrs[0].expeditionTime = 4;
        var levels = world.Add<LevelGoalManager>();
        var originalTimeZone = Environment.GetEnvironmentVariable("TZ");
        try
        {
            SetLocalTime(start, "Europe/Berlin");
            profile.expeditionData = [new(0, true, clock.Now, -1), null, null];
            profile.lastFreeNormalTime = profile.lastGetBoxTime = levels.lastRecorveEnergyTime = clock.Now;
            profile.todayTiLiBuyTimes++;
            store.UseItemCount((int)ItemIdEnum.试炼精力, 50);

            SetLocalTime(start, timeZone, hours: 3);
            world.World.Run(60);
            Assert.Equal(3600, profile.ExpeditionRemainingSeconds(0), 5.0);
            Assert.Equal(profile.freeNormalCD - 3, profile.TimeUntilFreeNormal.TotalHours, 0.01);
            Assert.Equal(3, clock.Now.Since(profile.lastGetBoxTime).TotalHours, 0.01);
            Assert.Equal(50 + 3 * 60 / 5, store.GetItemCount((int)ItemIdEnum.试炼精力));
            Assert.Equal(1, profile.todayTiLiBuyTimes);
        }
        finally
        {
            SetTimeZone(originalTimeZone);
        }

        void SetLocalTime(string time, string timeZone, int hours = 0)
        {
            SetTimeZone(timeZone);
            clock.Now = DateTime.Parse(time).ToUniversalTime().AddHours(hours).ToLocalTime();
        }

        static void SetTimeZone(string? timeZone)
        {
            Environment.SetEnvironmentVariable("TZ", timeZone);
            TimeZoneInfo.ClearCachedData();
        }
    }

    [Fact]
    public void The_towers_box_is_reset_once_a_day()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        Assert.Equal((false, true), (profile.GetRewardBoxTime(), profile.GetBoxTime()));
        profile.lastBoxTime = world.World.Clock.Now;
        Assert.Equal((true, true), (profile.GetRewardBoxTime(), profile.GetBoxTimeCompose()));
        profile.lastGetBoxTime = world.World.Clock.Now;
        Assert.Equal((false, false), (profile.GetBoxTime(), profile.GetBoxTimeCompose()));

        world.World.Clock.Advance(24 * 3600);
        Assert.Equal((false, true), (profile.GetRewardBoxTime(), profile.GetBoxTime()));
    }

    [Fact]
    public void A_phone_uses_the_servers_time_once_it_is_enabled()
    {
        using var world = new PlayerWorld();
        Platform.Current = new Platform { Kind = PlatformKind.Android };
        Assert.Equal(world.World.Clock.Now, world.Profile.GetCurSeverTime());

        world.Profile.SetBoolSeverTime(1);
        var start = world.Profile.GetCurSeverTime();
        Assert.Equal(USDKUtils.UCommon.StartTime, start);
        world.World.Clock.Advance(90);
        _ = Time.RealNow;

        Assert.Equal(USDKUtils.UCommon.StartTime.AddSeconds(90), world.Profile.GetCurSeverTime());
    }

    [Theory]
    [InlineData("09:59", false)]
    [InlineData("10:00", true)]
    [InlineData("13:59", true)]
    [InlineData("14:00", false)]
    [InlineData("21:59", true)]
    [InlineData("22:00", false)]
    public void The_element_trial_is_open_only_at_certain_hours(string time, bool isOpen)
    {
        using var world = new PlayerWorld();
        world.World.Clock.Now = world.World.Clock.Now.Date + TimeSpan.Parse(time);
        Assert.Equal(isOpen, world.Profile.isUnLockElement());
    }
}
