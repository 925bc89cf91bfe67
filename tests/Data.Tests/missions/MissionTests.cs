namespace Game.Tests;

/// <summary>Daily missions, and the steps of the payment events.</summary>
public sealed class MissionTests
{
    private const MissionEveryDay LevelMission = MissionEveryDay.关卡挑战;

    [Theory]
    [InlineData("2025-01-02 10:00", "2025-01-02 23:00", false)]
    [InlineData("2025-01-02 10:00", "2025-01-03 00:00", true)]
    [InlineData("2025-12-31 23:59", "2026-01-01 00:01", true)]
    // The clock was set back, even across New Year: nothing can be done twice.
    [InlineData("2025-01-02 10:00", "2024-12-31 10:00", false)]
    [InlineData("2025-03-05 10:00", "2025-03-01 10:00", false)]
    public void A_day_starts_with_the_first_launch_of_the_game(string firstStart, string secondStart, bool isNewDay)
    {
        var folder = Directory.CreateTempSubdirectory("player").FullName;
        using (var world = StartGame(folder, firstStart))
        {
            var profile = world.Profile;
            profile.CountMission(LevelMission, 3);
            profile.CountMission(LevelMission, 30);
            Assert.Equal(5, profile.GetCurMissionProcess((int)LevelMission));
            Assert.Equal([LevelMission], profile.GetListMissionByCompeletHave(0, true).Select(mission => mission.Id));
            profile.SetCurMissionRewardIsHave((int)LevelMission, 1);
            profile.ActiveBoxReward[0].SetIsGot(1);
            UPlayerUtils.Save("TodayPay", 1);
        }
        using (var world = StartGame(folder, secondStart))
        {
            var profile = world.Profile;
            Assert.Equal(isNewDay ? [] : [LevelMission], profile.GetListMissionByCompeletHave(1, true).Select(mission => mission.Id));
            Assert.Equal(isNewDay ? 0 : 5, profile.GetCurMissionProcess((int)LevelMission));
            Assert.Equal(isNewDay ? 0 : 1, profile.ActiveBoxReward[0].GetIsGot());
            Assert.Equal(isNewDay ? 0 : 1, UPlayerUtils.GetInt("TodayPay", -1));
        }
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Every_kind_of_mission_unlocks_during_the_story()
    {
        using var world = new PlayerWorld().Started();
        var (profile, store) = (world.Profile, world.Store);
        Assert.Equal([LevelMission], profile.GetListMissionByCompeletHave(0, false).Select(mission => mission.Id));
        profile.savePassChapterI = 24;
        store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 30);
        Assert.Equal(Enum.GetValues<MissionEveryDay>(), profile.GetListMissionByCompeletHave(0, false).Select(mission => mission.Id));
        Assert.Equal(profile.ActiveGoal.Count, profile.ActiveBoxReward.Count);
        Assert.Equal(2000, MethodExtension.Decode(profile.GetCurMission(LevelMission)!.rewardAttrs[1].num));
        Assert.Equal(10, MethodExtension.Decode(profile.ActiveBoxReward[0].listReward[0].num));
    }

    [Fact]
    public void Only_money_spent_since_the_first_launch_counts_for_the_event()
    {
        var folder = Directory.CreateTempSubdirectory("player").FullName;
        using (var world = new PlayerWorld(folder))
        {
            UPlayerUtils.Save("L_Pay_TotalPay", 30f);
            world.Started();
            Assert.Equal(0, world.Profile.GetBoLanZhuoData(0).isHave);
            UPlayerUtils.Save("L_Pay_TotalPay", 36f);
            var eventReward = world.Profile.GetBoLanZhuoData(0);
            Assert.Equal((1, 0), (eventReward.isHave, eventReward.isGet));
            Assert.Equal(0, world.Profile.GetBoLanZhuoData(1).isHave);
            eventReward.isGet = 1;
            world.Profile.SetBoLanZhuoGiftData(eventReward);
            var anniversaryReward = world.Profile.listAnnivers[0];
            anniversaryReward.isGet = 1;
            world.Profile.SetAnniverData(anniversaryReward);
            world.World.Run();
        }
        using (var world = new PlayerWorld(folder).Started())
        {
            Assert.Equal((1, 1), (world.Profile.listBoLanZhuo[0].isHave, world.Profile.listBoLanZhuo[0].isGet));
            Assert.Equal(1, world.Profile.listAnnivers[0].isGet);
            Assert.Equal("1_1", UPlayerUtils.GetString("BoLanzhuoGift0", ""));
        }
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Spent_diamonds_count_for_the_anniversary()
    {
        using var world = new PlayerWorld();
        world.Store.AddDiamond(500);
        world.Store.UseDiamond(99);
        Assert.Equal(0, world.Profile.GetAnniverData(0).isHave);
        world.Store.UseDiamond(1);
        Assert.Equal((1, 0), (world.Profile.GetAnniverData(0).isHave, world.Profile.GetAnniverData(1).isHave));
    }

    private static PlayerWorld StartGame(string folder, string time)
    {
        var world = new PlayerWorld(folder);
        world.World.Clock.Now = DateTime.Parse(time);
        return world.Started();
    }
}
