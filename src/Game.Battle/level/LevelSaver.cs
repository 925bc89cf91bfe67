using System.Collections;

namespace Game.Battle;

/// <summary>Chooses the level of a battle by mode and chapter, and builds it from its file.</summary>
public sealed class LevelSaver : Component
{
    public sealed class LevelConfig
    {
        /// <summary>Name of the level's file in "Segments".</summary>
        public string levelName = "";
        /// <summary>Baked light, for a level that brings some.</summary>
        public string lightMapName = "";
        /// <summary>For every monster without a level of its own.</summary>
        public int enemyLevel = 1;
        public int enemyLevelHard = 1;
        /// <summary>1 to 5.</summary>
        public int enemyBuffLevel = 1;
    }

    /// <summary>Levels from which an expedition draws one.</summary>
    public sealed class ExpeditionLevelConfig
    {
        public int[] levelIndexs = [];
        public LevelConfig[] levelConfigs = [];
    }

    public LevelConfig[] levelConfigs = [];
    public LevelConfig[] levelConfigsForPVP = [];
    public LevelConfig[] levelConfigsForBoss = [];
    public LevelConfig[] levelConfigsForExperience = [];
    public LevelConfig[] levelConfigsForGold = [];
    public LevelConfig[] levelConfigsForCrystal = [];
    public LevelConfig[] levelConfigsForEquip = [];
    public LevelConfig[] levelConfigForEndless = [];
    public ExpeditionLevelConfig[] expeditionLevelConfigs = [];
    public LevelConfig[] levelConfigForElement = [];
    public LevelConfig[] levelConfigForLuoke = [];
    public LevelConfig[] levelConfigForActivity = [];
    public LevelConfig[] levelConfigForFinalChallenge = [];

    private LevelConfig? levelConfig;

    public static LevelSaver? Instance => instance.OrNull();
    private static LevelSaver? instance;

    /// <summary>True until the level is built.</summary>
    public bool IsLoading { get; private set; } = true;

    /// <summary>Chosen when the level is loaded, or earlier on first access.</summary>
    public LevelConfig? CurLevelConfig
    {
        get
        {
            if (levelConfig == null) Init();
            return levelConfig;
        }
    }

    protected override void OnCreated() => instance = this;

    public void Init()
    {
        var profile = DataManager.Instance;
        if (profile.gameMode == GameMode.终极试炼) DravoLog.Log($"DataManager.Instance.selectChapterI:{profile.selectChapterI}");
        levelConfig = profile.gameMode switch
        {
            GameMode.剧情 => GetStoryLevel(profile),
            GameMode.BOSS => GetLevel(levelConfigsForBoss, (int)profile.curBossChallengeType),
            GameMode.PVP or GameMode.角斗场 => GetRandomLevel(levelConfigsForPVP),
            GameMode.经验 => GetRandomLevel(levelConfigsForExperience),
            GameMode.金币 => GetRandomLevel(levelConfigsForGold),
            GameMode.水晶 => GetRandomLevel(levelConfigsForCrystal),
            GameMode.远征 => GetExpeditionLevel(profile.selectChapterI),
            GameMode.组队 => GetLevel(levelConfigsForEquip, profile.selectChapterI),
            GameMode.无尽 => GetTowerLevel(profile),
            GameMode.元素试炼 => GetLevel(levelConfigForElement, profile.selectChapterI),
            GameMode.终极试炼 => GetLevel(levelConfigForFinalChallenge, profile.selectChapterI),
            _ => null,
        };
        var givesResources = profile.gameMode is GameMode.经验 or GameMode.金币 or GameMode.水晶;
        if (givesResources && levelConfig != null) levelConfig.enemyLevel = InitResEmeyLevel();
        if (profile.gameMode == GameMode.经验) ReportExperience();
    }

    /// <summary>Level of the monsters in the runs for experience, gold and crystals.</summary>
    public static int InitResEmeyLevel()
    {
        var level = PlayerExperience.Level;
        return level switch
        {
            < 10 or > 60 => 1,
            < 20 => 5,
            < 30 => 15,
            < 40 => 25,
            < 50 => 35,
            _ => 45,
        };
    }

    public void LoadLevel() => StartRoutine(LoadConfig());

    public IEnumerator LoadConfig()
    {
        if (levelConfig == null) Init();
        var name = levelConfig?.levelName ?? "";
        var isHard = DataManager.Instance.gameDiffculty == GameDiffculty.hard;
        if (isHard && Content.Has($"Segments/{name}{LevelShortcuts.HardSuffix}")) name += LevelShortcuts.HardSuffix;
        if (GetRoadSystemObj(name) == null)
        {
            Log.Error($"{name} 不存在！");
            UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.LevelMissing));
        }
        IsLoading = false;
        yield return null;
    }

    /// <summary>Builds a level below an object of its name; null when its file is missing or damaged.</summary>
    public static SceneObject? GetRoadSystemObj(string segmentName)
    {
        if (LoadRoadSystemSegment(segmentName) is not { } segment) return null;
        var root = new SceneObject(segmentName);
        RoadModelConfig.CreateSegment(segment, root.Transform);
        return root;
    }

    public static Segment? LoadRoadSystemSegment(string segmentName)
    {
        var path = "Segments/" + segmentName;
        if (segmentName == "" || !Content.Has(path) || Content.Bytes(path) is not { } bytes) return null;
        try
        {
            return DataSerializer.Deserialize<Segment>(bytes);
        }
        catch (InvalidDataException)
        {
            // A damaged file counts as missing. The caller logs the name of the level.
            return null;
        }
    }

    private LevelConfig? GetStoryLevel(DataManager profile) => profile.chapterType switch
    {
        ChapterLevelType.斐恩篇 => GetLevel(levelConfigs, profile.selectChapterI),
        ChapterLevelType.罗克篇 => GetLevel(levelConfigForLuoke, profile.selectLKChapterI),
        ChapterLevelType.活动篇 => GetLevel(levelConfigForActivity, profile.selectAcChapterI),
        _ => null,
    };

    /// <summary>Returns the level of the selected floor. Above the last floor, it selects that one again.</summary>
    private LevelConfig? GetTowerLevel(DataManager profile)
    {
        profile.selectChapterI = Math.Min(profile.selectChapterI, Tower.FloorCount - 1);
        return GetLevel(levelConfigForEndless, profile.selectChapterI);
    }

    private LevelConfig? GetExpeditionLevel(int chapter)
    {
        var levels = Array.Find(expeditionLevelConfigs, group => group.levelIndexs.Contains(chapter))?.levelConfigs;
        return levels is { Length: > 0 } ? levels[Dice.Int(0, levels.Length)] : null;
    }

    private static LevelConfig? GetLevel(LevelConfig[] levels, int index) => levels.ElementAtOrDefault(index);

    /// <summary>Draws a level, and also selects its index as the chapter.</summary>
    private static LevelConfig? GetRandomLevel(LevelConfig[] levels)
    {
        if (levels.Length == 0) return null;
        var index = Dice.Int(0, levels.Length);
        DataManager.Instance.selectChapterI = index;
        return levels[index];
    }

    private void ReportExperience()
    {
        if (InstanceZoneManager.Instance is { } zoneManager && zoneManager.GetExperienceConfig() is { } row)
        {
            UGameEventDispatcher.dispatcherEvent(this, new ExperienceInstanceZoneEvent(zoneManager.experienceTime, row.reward));
        }
        else
        {
            Log.Error("屌丝，找程序！");
        }
    }
}
