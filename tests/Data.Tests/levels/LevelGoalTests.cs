using Foe = Game.Data.LevelGoalManager.EnemyGoal;
using Goal = Game.Data.LevelGoalManager.LevelGoal;
using Infor = Game.Data.LevelGoalManager.LevelInfor;

namespace Game.Tests;

public sealed class LevelGoalTests
{
    private static readonly Foe[] EnemyGoals =
        [new() { enmeyType = EnemyType.Drevon, enemyMount = 1 }, new() { enmeyType = EnemyType.VULM, enemyMount = 3 }];

    public static TheoryData<Goal, string, string> Goals => new()
    {
        { new Goal { chapterGoalType = ChapterGoalType.TimeLimit, limitTm = 45.5f }, "45.5秒内通关", "45.5秒内通关" },
        { new Goal { chapterGoalType = ChapterGoalType.EnemyMutiple, enemyGoal = EnemyGoals }, "击杀1只德瑞冯3只乌姆", "击杀怪物德瑞冯 乌姆3只 " },
        { new Goal { chapterGoalType = ChapterGoalType.BossMutiple, enemyGoal = EnemyGoals }, "击败德瑞冯乌姆", "击杀领主德瑞冯 乌姆3只 " },
        { new Goal { chapterGoalType = ChapterGoalType.HpHave, hpSurplus = 0.5f }, "通关血量不低于50%", "通关血量不低于50%" },
        { new Goal { chapterGoalType = ChapterGoalType.Rechive }, "抵达终点", "抵达终点" },
    };

    [Theory, MemberData(nameof(Goals))]
    public void Level_goals_are_described_in_words(Goal goal, string goalText, string starText)
    {
        using var world = new PlayerWorld();
        ULanguageManager.SetLanguage("zh_Hans");
        var levels = world.Add<LevelGoalManager>();
        Assert.Equal(goalText, levels.GetLevelGoal(goal, true));
        Assert.Equal(starText, levels.GetLevelGoal(goal, false));
    }

    [Fact]
    public void English_players_get_a_list_with_commas()
    {
        using var world = new PlayerWorld();
        ULanguageManager.SetLanguage("en");
        var goal = new Goal { chapterGoalType = ChapterGoalType.EnemyMutiple, enemyGoal = EnemyGoals };
        Assert.Equal("Defeat 1 Drevon, 3 Vulm", world.Add<LevelGoalManager>().GetLevelGoal(goal, true));
    }

    [Fact]
    public void Level_goals_are_checked_against_the_battles_record()
    {
        using var world = new PlayerWorld();
        var levels = world.Add<LevelGoalManager>();
        var battle = levels.gameResultData;
        Assert.False(IsMet(new Goal { chapterGoalType = ChapterGoalType.EnemyMutiple, enemyGoal = [new Foe { enmeyType = EnemyType.VULM }] }));

        battle.AddEnemyCount(EnemyType.VULM, 2);
        battle.AddEnemyCount(EnemyType.CryStal, 5);
        battle.gameUsedTime = 60;
        battle.hpHave = 0.5f;

        var twoMonsters = new Foe { enmeyType = EnemyType.VULM, enemyMount = 2 };
        Assert.True(IsMet(new Goal { chapterGoalType = ChapterGoalType.EnemyMutiple, enemyGoal = [twoMonsters] }));
        // Objects dropped by monsters are in the record too, but don't count as defeated.
        Assert.True(IsMet(new Goal { chapterGoalType = ChapterGoalType.EnemyKillCnt, enemyKillCnt = 2 }));
        Assert.False(IsMet(new Goal { chapterGoalType = ChapterGoalType.EnemyKillCnt, enemyKillCnt = 3 }));
        Assert.True(IsMet(new Goal { chapterGoalType = ChapterGoalType.TimeLimit, limitTm = 60 }));
        Assert.True(IsMet(new Goal { chapterGoalType = ChapterGoalType.HpHave, hpSurplus = 0.5f }));
        Assert.False(IsMet(new Goal { chapterGoalType = ChapterGoalType.Rechive }));
        Assert.True(levels.IsFinishedTarget([]));

        bool IsMet(Goal goal) => levels.IsFinishedTarget([goal]);
    }

    [Fact]
    public void Each_mode_has_its_own_goals()
    {
        using var world = new PlayerWorld();
        var levels = world.Add<LevelGoalManager>();
        levels.levelInfors = [new Infor { RecommendPower = 1 }, new Infor { RecommendPower = 2 }];
        levels.levelHardInforsLuoke = [new Infor { RecommendPower = 30 }];
        levels.levelInforsBoss = [new Infor(), new Infor(), new Infor { RecommendPower = 70 }];
        var profile = world.Profile;

        Assert.Equal(1, levels.CurLevelInfor.RecommendPower);
        profile.gameMode = GameMode.剧情;
        profile.selectChapterI = 1;
        Assert.Equal(2, levels.CurLevelInfor.RecommendPower);
        profile.chapterType = ChapterLevelType.罗克篇;
        profile.selectLKChapterI = 0;
        profile.gameDiffculty = GameDiffculty.hard;
        Assert.Equal(30, levels.CurLevelInfor.RecommendPower);
        profile.gameMode = GameMode.BOSS;
        profile.curBossChallengeType = ChallengeType.困难;
        Assert.Equal(70, levels.CurLevelInfor.RecommendPower);
        profile.gameMode = GameMode.远征;
        profile.ExpeditionLevelType = ExpeditionLevelType.PVP;
        Assert.Equal(ChapterGoalType.KillPlayer, levels.CurLevelInfor.levelGoals[0].chapterGoalType);
    }

    [Fact]
    public void Elite_tasks_count_only_levels_of_the_second_story()
    {
        using var world = new PlayerWorld();
        var levels = world.Add<LevelGoalManager>();
        var profile = world.Profile;
        var passTask = new EliteTaskInfo { index = 1, goalType = EliteTaskGoalType.PassChapter, passChapter = 5 };
        var bossTask = new EliteTaskInfo { index = 2, goalType = EliteTaskGoalType.BossMultiple, enemyType = EnemyType.Tavelos, killCount = 2 };
        profile.eliteTask = [new EliteTask { eliteTaskInfo = passTask }, new EliteTask { eliteTaskInfo = bossTask }];
        levels.gameResultData.AddEnemyCount(EnemyType.Tavelos, 1);
        profile.gameMode = GameMode.剧情;
        profile.selectLKChapterI = 2;

        levels.CheckEliteTask();
        Assert.Equal(0, bossTask.actualCount);

        profile.chapterType = ChapterLevelType.罗克篇;
        levels.CheckEliteTask();
        profile.selectLKChapterI = 0;
        levels.CheckEliteTask();
        Assert.Equal(3, passTask.actualCount);
        Assert.True(bossTask.isCompelet);
    }
}
