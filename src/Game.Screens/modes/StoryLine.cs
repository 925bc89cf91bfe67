namespace Game.Screens;

using static LevelGoalManager;

/// <summary>One of the two stories, in the selected difficulty: the player's progress, and its levels.</summary>
public sealed class StoryLine
{
    public static readonly StoryLine Feyn = new(ChapterLevelType.斐恩篇);
    public static readonly StoryLine Rok = new(ChapterLevelType.罗克篇);

    /// <summary>After this level, counted from 0, the second story is available; its pack makes it available at once.</summary>
    private const int SecondStoryUnlockLevel = 14;

    private readonly ChapterLevelType chapterType;

    private StoryLine(ChapterLevelType chapterType) => this.chapterType = chapterType;

    /// <summary>The story that was selected last.</summary>
    public static StoryLine Current => Profile.chapterType == ChapterLevelType.罗克篇 ? Rok : Feyn;

    public static bool IsSecondUnlocked
        => Profile.savePassChapterI >= SecondStoryUnlockLevel || UDataSupport.Instance.GetItemCount((int)ItemIdEnum.卢玛隆罗克篇礼包) > 0;

    private static DataManager Profile => DataManager.Instance;
    private static LevelGoalManager Levels => LevelGoalManager.Instance!;
    private bool IsFeyn => chapterType == ChapterLevelType.斐恩篇;
    private static bool IsEasy => Profile.gameDiffculty == GameDiffculty.easy;

    /// <summary>The highest level passed, from 0; -1 for none.</summary>
    public int PassedLevel
    {
        get => GetPassedLevel(Profile.gameDiffculty);
        set
        {
            if (IsFeyn && IsEasy) Profile.savePassChapterI = value;
            else if (IsFeyn) Profile.savePassDiffChapterI = value;
            else if (IsEasy) Profile.savePassLKChapterI = value;
            else Profile.savePassDiffLKChapterI = value;
        }
    }

    public int[] Stars => (IsFeyn, IsEasy) switch
    {
        (true, true) => Profile.chapterStars,
        (true, false) => Profile.chapterStarsDiff,
        (false, true) => Profile.LKchapterStars,
        _ => Profile.LKchapterStarsDiff,
    };

    public LevelItemInfor[] LevelItems => IsFeyn ? Levels.levelItemInfor : Levels.levelItemInforLuoke;

    public LevelInfor[] LevelInfos => GetLevels(Profile.gameDiffculty);

    public int LevelCount => IsFeyn ? Profile.ChapterMaxNum : Profile.LKChapterMaxNum;

    /// <summary>The planet that is shown.</summary>
    public int SelectedPlanet
    {
        get => IsFeyn ? Profile.selectPlanetI : Profile.selectLKPlanetI;
        set
        {
            if (IsFeyn) Profile.selectPlanetI = value;
            else Profile.selectLKPlanetI = value;
        }
    }

    /// <summary>The level that is chosen, from 0.</summary>
    public int SelectedLevel => IsFeyn ? Profile.selectChapterI : Profile.selectLKChapterI;

    /// <summary>The rewards of the selected level.</summary>
    public StageProduceItem? Drops => ConfigData.Instance.GetStageProductConfigByLevel(IsFeyn ? "普通关卡" : "罗克关卡", SelectedLevel + 1);

    public int GetPassedLevel(GameDiffculty difficulty) => (IsFeyn, difficulty == GameDiffculty.easy) switch
    {
        (true, true) => Profile.savePassChapterI,
        (true, false) => Profile.savePassDiffChapterI,
        (false, true) => Profile.savePassLKChapterI,
        _ => Profile.savePassDiffLKChapterI,
    };

    /// <summary>Whether there is a next level in a difficulty, and the levels that it requires in the other one are passed.</summary>
    public bool IsNextOpen(GameDiffculty difficulty)
    {
        var isHard = difficulty == GameDiffculty.hard;
        var nextLevel = GetPassedLevel(difficulty) + 1;
        if (nextLevel >= LevelCount) return false;
        var row = LevelItems[nextLevel];
        var otherDifficulty = isHard ? GameDiffculty.easy : GameDiffculty.hard;
        var requiredLevel = isHard ? row.unLockEasyLv_hardMode : row.unLockHardLv_easyMode;
        return GetPassedLevel(otherDifficulty) + 1 >= requiredLevel;
    }

    /// <summary>
    /// Returns the level to fight next: the first story up to its end, then the level with the lowest recommended power. Null when all are
    /// won.
    /// </summary>
    public static (StoryLine Story, GameDiffculty Difficulty)? FindNextLevel()
    {
        if (Feyn.GetPassedLevel(GameDiffculty.easy) + 1 < Feyn.LevelCount) return (Feyn, GameDiffculty.easy);
        (StoryLine Story, GameDiffculty Difficulty)[] candidates = [(Feyn, GameDiffculty.hard), (Rok, GameDiffculty.easy), (Rok, GameDiffculty.hard)];
        var openCandidates = Array.FindAll(candidates,
            static candidate => (candidate.Story.IsFeyn || IsSecondUnlocked) && candidate.Story.IsNextOpen(candidate.Difficulty));
        if (openCandidates.Length == 0) return null;
        return openCandidates.MinBy(static candidate =>
        {
            var nextLevel = candidate.Story.GetPassedLevel(candidate.Difficulty) + 1;
            return candidate.Story.GetLevels(candidate.Difficulty)[nextLevel].RecommendPower;
        });
    }

    /// <summary>Writes the level to fight next below its caption, which is hidden when all are won.</summary>
    public static void ShowNextLevel(Text goal, SceneObject caption)
    {
        var next = FindNextLevel();
        caption.SetActive(next != null);
        goal.text = next is { } nextLevel ? nextLevel.Story.GetNextLevelName(nextLevel.Difficulty) : "灯都亮了，塔还在长。";
    }

    /// <summary>Opens the map of this story in a difficulty.</summary>
    public void ShowMap(GameDiffculty difficulty)
    {
        Profile.gameDiffculty = difficulty;
        if (IsFeyn) SelectLevelPanel.Show();
        else SelectLKLevelPanel.Show();
    }

    /// <summary>Makes this the current story.</summary>
    public void MakeCurrent() => Profile.chapterType = chapterType;

    public void SelectLevel(int levelId)
    {
        if (IsFeyn) Profile.selectChapterI = levelId - 1;
        else Profile.selectLKChapterI = levelId - 1;
    }

    /// <summary>Why a level can't be played yet; null when it can.</summary>
    public string? LockReason(int levelId)
    {
        if (levelId > PassedLevel + 2) return Language.Of("请先完成之前关卡");
        if (RequiredOnOtherDifficulty(levelId) is not { } requiredLevel) return null;
        return Language.Of(IsEasy ? "困难模式{0}-{1}通关解锁" : "简单模式{0}-{1}通关解锁", PageOf(requiredLevel) + 1, IndexOnPage(requiredLevel) + 1);
    }

    /// <summary>Returns the level of the other difficulty that must be passed first; null if there is none.</summary>
    public int? RequiredOnOtherDifficulty(int levelId)
    {
        var row = LevelItems[levelId - 1];
        var requiredLevel = IsEasy ? row.unLockHardLv_easyMode : row.unLockEasyLv_hardMode;
        var otherDifficulty = IsEasy ? GameDiffculty.hard : GameDiffculty.easy;
        return requiredLevel > GetPassedLevel(otherDifficulty) + 1 ? requiredLevel : null;
    }

    private LevelInfor[] GetLevels(GameDiffculty difficulty) => (IsFeyn, difficulty == GameDiffculty.easy) switch
    {
        (true, true) => Levels.levelInfors,
        (true, false) => Levels.levelInforsHard,
        (false, true) => Levels.levelInforsLuoke,
        _ => Levels.levelHardInforsLuoke,
    };

    private string GetNextLevelName(GameDiffculty difficulty)
    {
        var nextLevelId = GetPassedLevel(difficulty) + 2;
        var name = $"{PageOf(nextLevelId) + 1}-{IndexOnPage(nextLevelId) + 1}  {Language.Of(LevelItems[nextLevelId - 1].levelName)}";
        if (difficulty == GameDiffculty.hard) name = $"{Language.Of("困难")} {name}";
        return IsFeyn ? name : $"{Language.Of("罗克篇")} {name}";
    }

    public static int PageOf(int levelId) => (levelId - 1) / LevelsPerPage;
    public static int IndexOnPage(int levelId) => (levelId - 1) % LevelsPerPage;
}
