namespace Game.Tests;

public sealed class SavingTests
{
    [Fact]
    public void Saved_progress_is_restored()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        var passedLevels = (6, 5, 4, 2, 31, 29, 3);
        (profile.savePassChapterI, profile.savePassDiffChapterI, profile.savePassLKChapterI, profile.savePassDiffLKChapterI,
            profile.savePassEndlessChapter, profile.saveHisPassEndless, profile.saveFinalChallengeI) = passedLevels;
        (profile.chapterStars[1], profile.chapterStarsDiff[24], profile.LKchapterStars[2], profile.LKchapterStarsDiff[3]) = (1, 3, 2, 3);
        profile.SetSaveData();
        profile.savePassChapterI = 9;

        var managerObject = new SceneObject("DataManager");
        managerObject.Add<PVPHelper>();
        var loaded = managerObject.Add<DataManager>();
        loaded.SetLoadData();

        Assert.Equal(passedLevels, (loaded.savePassChapterI, loaded.savePassDiffChapterI, loaded.savePassLKChapterI, loaded.savePassDiffLKChapterI,
            loaded.savePassEndlessChapter, loaded.saveHisPassEndless, loaded.saveFinalChallengeI));
        Assert.Equal((1, 3, 2, 3), (loaded.chapterStars[1], loaded.chapterStarsDiff[24], loaded.LKchapterStars[2], loaded.LKchapterStarsDiff[3]));
    }

    [Fact]
    public void The_first_start_saves_all_default_values()
    {
        using var world = new PlayerWorld().Started();

        Assert.True(UPlayerUtils.HasKey("Player23IsUse"));
        Assert.True(UPlayerUtils.HasKey("LKchapterDiff19Stars"));
        Assert.Equal(-1, UPlayerUtils.GetInt("savepPassDiffLKChapterI", 0));
        Assert.Equal(24, world.Profile.PlayerIds.Count);
    }

    [Theory]
    [InlineData("x")]
    [InlineData(";,:_$")]
    [InlineData("505:x_y,;9:;{")]
    public void A_damaged_save_does_not_prevent_the_start(string text)
    {
        using var world = new PlayerWorld();
        string[] keys =
        [
            "devicesLst", "DevicesIndexDic", "equipedRune", "equipedCard", "unusedCard", "CardIndexDic", "equipedCapsule", "unusedCapsule",
            "CapsuleIndexDic", "expeditionCard", "expeditionData", "UsedSkillInfo", "dir_canUpLvHolyPointId", "SelectRoleTeamIds", "Email",
            "EmailArtificial", "GetEmailReward", "missionOrder", "HaveBuyInfo", "lastTime", "lastGetMissionTime", "PvPDailyTestRole",
            "FinalPlayerHpDic", "FinalChallengeRivalPlayerList",
        ];
        foreach (var key in keys) UPlayerUtils.Save(key, text);
        world.Started().World.Run(40);

        Assert.Equal(3, world.Profile.todayEnergyTime);
        Assert.True(world.Profile.GetPower(505) > 0);
        Assert.Equal(24, world.Profile.GetPvpRoleIdSort().Count);
        Assert.NotEmpty(world.World.Errors);
        world.World.Errors.Clear();
    }

    [Fact]
    public void Unlocking_levels_is_limited_to_existing_ones()
    {
        using var world = new PlayerWorld();
        world.Store.OpenLevel(8);
        Assert.Equal(6, world.Profile.savePassDiffChapterI);
        Assert.Equal(FusionTutorial.Done, world.Profile.guideCardPoly);
        Assert.Equal(RuneTutorial.Open, world.Profile.guideRune);

        world.Store.OpenLevel(3);
        Assert.Equal(6, world.Profile.savePassChapterI);
    }
}
