namespace Game.Data;

/// <summary>
/// The goals of all levels in all modes, and the statistics of the current battle. It exists for the whole run of the game, so that the result
/// screens can still read the statistics.
/// </summary>
public sealed partial class LevelGoalManager : USingletonMono<LevelGoalManager>
{
    /// <summary>The number of story levels on one map page, a planet with its own boxes.</summary>
    public const int LevelsPerPage = 5;

    /// <summary>Stamina that a level costs.</summary>
    public int normalUseTiLi = 5;
    public int bossUseTiLi = 10;

    // The first story line.
    public LevelItemInfor[] levelItemInfor = [];
    public LevelInfor[] levelInfors = [];
    public LevelInfor[] levelStarsInfors = [];
    public LevelInfor[] levelInforsHard = [];
    public LevelInfor[] levelStarsInforsHard = [];

    // The second story line.
    public LevelItemInfor[] levelItemInforLuoke = [];
    public LevelInfor[] levelInforsLuoke = [];
    public LevelInfor[] levelStarsInforsLuoke = [];
    public LevelInfor[] levelHardInforsLuoke = [];
    public LevelInfor[] levelHardStarsInforsLuoke = [];

    /// <summary>The boss challenge, by difficulty.</summary>
    public LevelInfor[] levelInforsBoss = [];
    /// <summary>Experience, gold and crystal runs.</summary>
    public LevelInfor[] levelInforsGather = [];
    public LevelInfor[] levelStarsInforsBoss = [];

    // The other modes.
    public LevelInfor[] levelInfosAider = [];
    public LevelInfor[] levelInforsPVP = [];
    public LevelInfor[] levelEndless = [];
    public LevelInfor[] levelElement = [];
    public LevelInfor[] levelInfosFinal = [];
    public LevelInfor[] levelStarsInfosFinal = [];

    public SoundClip? duel_bgfight;

    private LevelInfor curLevelInfor = new();
    private LevelInfor curLevelStarsInfors = new();

    /// <summary>The battle in progress, or the last one.</summary>
    public GameResultData gameResultData { get; set; } = new();

    /// <summary>The goals of the selected level. A level of the event line has none here: it returns the goals that were read last.</summary>
    public LevelInfor CurLevelInfor
    {
        get
        {
            var profile = DataManager.Instance;
            var isEasy = profile.gameDiffculty == GameDiffculty.easy;
            curLevelInfor = (profile.gameMode, profile.chapterType) switch
            {
                (GameMode.剧情, ChapterLevelType.斐恩篇) => GetLevel(isEasy ? levelInfors : levelInforsHard, profile.selectChapterI),
                (GameMode.剧情, ChapterLevelType.罗克篇) => GetLevel(isEasy ? levelInforsLuoke : levelHardInforsLuoke, profile.selectLKChapterI),
                (GameMode.剧情, _) => curLevelInfor,
                (GameMode.BOSS, _) => GetLevel(levelInforsBoss, (int)profile.curBossChallengeType),
                (GameMode.远征, _) => ExpeditionGoal(profile.ExpeditionLevelType),
                (GameMode.组队, _) => GetLevel(levelInfosAider, profile.selectChapterI),
                (GameMode.无尽, _) => GetLevel(levelEndless, profile.selectChapterI),
                (GameMode.元素试炼, _) => GetLevel(levelElement, profile.selectChapterI),
                (GameMode.终极试炼, _) => GetLevel(levelInfosFinal, profile.selectChapterI),
                (GameMode.经验 or GameMode.金币 or GameMode.水晶, _) => GetLevel(levelInforsGather, 0),
                _ => GetLevel(levelInfors, profile.selectChapterI),
            };
            return curLevelInfor;
        }
    }

    /// <summary>The stamina that the selected level costs.</summary>
    public int CurStamina => CurLevelInfor.chapterType == ChapterType.BossChapter ? bossUseTiLi : normalUseTiLi;

    /// <summary>The music of the selected battle.</summary>
    public SoundClip? FightMusic => DataManager.Instance.gameMode == GameMode.PVP ? duel_bgfight : CurLevelInfor.level_bgfight;

    /// <summary>The conditions for the stars of the selected level. Modes without stars return the conditions that were read last.</summary>
    public LevelInfor CurLevelStarsInfors
    {
        get
        {
            var profile = DataManager.Instance;
            var isEasy = profile.gameDiffculty == GameDiffculty.easy;
            curLevelStarsInfors = (profile.gameMode, profile.chapterType) switch
            {
                (GameMode.剧情, ChapterLevelType.斐恩篇) => GetLevel(isEasy ? levelStarsInfors : levelStarsInforsHard, profile.selectChapterI),
                (GameMode.剧情, ChapterLevelType.罗克篇)
                    => GetLevel(isEasy ? levelStarsInforsLuoke : levelHardStarsInforsLuoke, profile.selectLKChapterI),
                (GameMode.BOSS, _) => GetLevel(levelStarsInforsBoss, (int)profile.curBossChallengeType),
                _ => curLevelStarsInfors,
            };
            return curLevelStarsInfors;
        }
    }

    public bool IsFinishedTarget(LevelGoal[] levelGoals) => Array.TrueForAll(levelGoals, IsFinishedLevelGoal);

    public bool IsFinishedLevelGoal(LevelGoal levelGoal)
    {
        var battle = gameResultData;
        switch (levelGoal.chapterGoalType)
        {
            case ChapterGoalType.TimeLimit: return battle.gameUsedTime <= levelGoal.limitTm;
            case ChapterGoalType.EnemyMutiple or ChapterGoalType.BossMutiple:
                return Array.TrueForAll(levelGoal.enemyGoal,
                    goal => battle.dir_enemyType_killCount.TryGetValue(goal.enmeyType, out var killed) && killed >= goal.enemyMount);
            case ChapterGoalType.Revive: return battle.reviveCnt <= levelGoal.reviveCount;
            case ChapterGoalType.HpHave: return battle.hpHave >= levelGoal.hpSurplus;
            case ChapterGoalType.EnemyWaveMutiple: return battle.enemyWaveCnt >= levelGoal.waveMutiple;
            case ChapterGoalType.Combo: return battle.maxCombo >= levelGoal.comboCount;
            case ChapterGoalType.NoDead: return battle.noDead;
            case ChapterGoalType.Rechive: return battle.reachToEnd;
            case ChapterGoalType.EnemyKillCnt: return battle.MonstersKilled >= levelGoal.enemyKillCnt;
            case ChapterGoalType.KillPlayer: return battle.killPlayerCnt >= levelGoal.playerKillCnt;
            default:
                DravoLog.Error("有未添加的目标类型！！！");
                return false;
        }
    }

    /// <summary>Updates the elite tasks after a won battle of the second story line.</summary>
    public void CheckEliteTask()
    {
        var profile = DataManager.Instance;
        if (profile.gameMode != GameMode.剧情 || profile.chapterType != ChapterLevelType.罗克篇) return;
        foreach (var task in profile.eliteTask.Select(task => task.eliteTaskInfo))
        {
            if (task.isCompelet || task.isDifficult != (profile.gameDiffculty == GameDiffculty.hard)) continue;
            switch (task.goalType)
            {
                case EliteTaskGoalType.PassChapter:
                    task.actualCount = Math.Max(task.actualCount, profile.selectLKChapterI + 1);
                    break;
                case EliteTaskGoalType.BossMultiple:
                    if (gameResultData.dir_enemyType_killCount.TryGetValue(task.enemyType, out var killed)) task.actualCount += killed;
                    break;
                default:
                    DravoLog.Error("关卡目标类型有错");
                    break;
            }
        }
    }

    /// <summary>For authoring: gives the hard levels the same goals as the normal ones.</summary>
    public void CopyData()
    {
        levelInforsHard = levelInfors;
        levelStarsInforsHard = levelStarsInfors;
    }

    /// <summary>Returns a level. The index is limited to the list, as it is below 0 in modes without a choice of levels.</summary>
    private static LevelInfor GetLevel(LevelInfor[] levels, int index)
        => levels.Length == 0 ? new LevelInfor() : levels[Math.Clamp(index, 0, levels.Length - 1)];

    private static LevelInfor ExpeditionGoal(ExpeditionLevelType type)
    {
        var goal = type switch
        {
            ExpeditionLevelType.Normal => new LevelGoal { chapterGoalType = ChapterGoalType.EnemyKillCnt, enemyKillCnt = 100 },
            ExpeditionLevelType.BOSS => new LevelGoal
            {
                chapterGoalType = ChapterGoalType.BossMutiple,
                enemyGoal = [new EnemyGoal { enmeyType = EnemyType.Sorvida, enemyMount = 1 }],
            },
            _ => new LevelGoal { chapterGoalType = ChapterGoalType.KillPlayer, playerKillCnt = 1 },
        };
        return new LevelInfor { levelGoals = [goal] };
    }
}
