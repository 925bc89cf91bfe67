namespace Game.Screens;

using static LevelGoalManager;

/// <summary>One of the two stories, in the selected difficulty: the player's progress, and its levels.</summary>
public sealed class StoryLine
{
    public static readonly StoryLine Feyn = new(ChapterLevelType.斐恩篇);
    public static readonly StoryLine Rok = new(ChapterLevelType.罗克篇);

    /// <summary>After this level, counted from 0, the second story is available; its pack makes it available at once.</summary>
    private const int SecondFrom = 14;

    private readonly ChapterLevelType line;

    private StoryLine(ChapterLevelType line) => this.line = line;

    /// <summary>The story that was selected last.</summary>
    public static StoryLine Current => Profile.chapterType == ChapterLevelType.罗克篇 ? Rok : Feyn;

    public static bool HasSecond
        => Profile.savePassChapterI >= SecondFrom || UDataSupport.Instance.GetItemCount((int)ItemIdEnum.卢玛隆罗克篇礼包) > 0;

    private static DataManager Profile => DataManager.Instance;
    private static LevelGoalManager Levels => LevelGoalManager.Instance!;
    private bool IsFeyn => line == ChapterLevelType.斐恩篇;
    private static bool IsEasy => Profile.gameDiffculty == GameDiffculty.easy;

    /// <summary>The highest level passed, from 0; -1 for none.</summary>
    public int Passed
    {
        get => PassedOn(Profile.gameDiffculty);
        set
        {
            if (IsFeyn && IsEasy) Profile.savePassChapterI = value;
            else if (IsFeyn) Profile.savePassDiffChapterI = value;
            else if (IsEasy) Profile.savePassLKChapterI = value;
            else Profile.savePassDiffLKChapterI = value;
        }
    }

    public int PassedOn(GameDiffculty difficulty) => (IsFeyn, difficulty == GameDiffculty.easy) switch
    {
        (true, true) => Profile.savePassChapterI,
        (true, false) => Profile.savePassDiffChapterI,
        (false, true) => Profile.savePassLKChapterI,
        _ => Profile.savePassDiffLKChapterI,
    };

    public int[] Stars => (IsFeyn, IsEasy) switch
    {
        (true, true) => Profile.chapterStars,
        (true, false) => Profile.chapterStarsDiff,
        (false, true) => Profile.LKchapterStars,
        _ => Profile.LKchapterStarsDiff,
    };

    public LevelItemInfor[] Buttons => IsFeyn ? Levels.levelItemInfor : Levels.levelItemInforLuoke;

    public LevelInfor[] Goals => GoalsOn(Profile.gameDiffculty);

    public int Count => IsFeyn ? Profile.ChapterMaxNum : Profile.LKChapterMaxNum;

    /// <summary>Whether there is a next level in a difficulty, and the levels that it requires in the other one are passed.</summary>
    public bool IsNextOpen(GameDiffculty difficulty)
    {
        var isHard = difficulty == GameDiffculty.hard;
        var next = PassedOn(difficulty) + 1;
        if (next >= Count) return false;
        var row = Buttons[next];
        return PassedOn(isHard ? GameDiffculty.easy : GameDiffculty.hard) + 1 >= (isHard ? row.unLockEasyLv_hardMode : row.unLockHardLv_easyMode);
    }

    /// <summary>
    /// Returns the level to fight next: the first story up to its end, then the level with the lowest recommended power. Null when all are
    /// won.
    /// </summary>
    public static (StoryLine Story, GameDiffculty Difficulty)? Next()
    {
        if (Feyn.PassedOn(GameDiffculty.easy) + 1 < Feyn.Count) return (Feyn, GameDiffculty.easy);
        (StoryLine Story, GameDiffculty Difficulty)[] others = [(Feyn, GameDiffculty.hard), (Rok, GameDiffculty.easy), (Rok, GameDiffculty.hard)];
        var open = Array.FindAll(others, static way => (way.Story.IsFeyn || HasSecond) && way.Story.IsNextOpen(way.Difficulty));
        return open.Length == 0 ? null : open.MinBy(static way => way.Story.GoalsOn(way.Difficulty)[way.Story.PassedOn(way.Difficulty) + 1].RecommendPower);
    }

    /// <summary>Writes the level to fight next below its caption, which is hidden when all are won.</summary>
    public static void ShowNext(Text goal, SceneObject caption)
    {
        var next = Next();
        caption.SetActive(next != null);
        goal.text = next is { } way ? way.Story.NameOfNext(way.Difficulty) : "灯都亮了，塔还在长。";
    }

    /// <summary>Opens the map of this story in a difficulty.</summary>
    public void ShowMap(GameDiffculty difficulty)
    {
        Profile.gameDiffculty = difficulty;
        if (IsFeyn) SelectLevelPanel.Show();
        else SelectLKLevelPanel.Show();
    }

    /// <summary>The planet that is shown.</summary>
    public int Planet
    {
        get => IsFeyn ? Profile.selectPlanetI : Profile.selectLKPlanetI;
        set
        {
            if (IsFeyn) Profile.selectPlanetI = value;
            else Profile.selectLKPlanetI = value;
        }
    }

    /// <summary>The level that is chosen, from 0.</summary>
    public int Level => IsFeyn ? Profile.selectChapterI : Profile.selectLKChapterI;

    /// <summary>The rewards of the selected level.</summary>
    public StageProduceItem? Drops => ConfigData.Instance.GetStageProductConfigByLevel(IsFeyn ? "普通关卡" : "罗克关卡", Level + 1);

    /// <summary>Makes this the current story.</summary>
    public void Enter() => Profile.chapterType = line;

    public void Choose(int levelId)
    {
        if (IsFeyn) Profile.selectChapterI = levelId - 1;
        else Profile.selectLKChapterI = levelId - 1;
    }

    /// <summary>Why a level can't be played yet; null when it can.</summary>
    public string? LockReason(int levelId)
    {
        if (levelId > Passed + 2) return Language.Of("请先完成之前关卡");
        return RequiredOnOtherDifficulty(levelId) is not { } missing ? null
            : Language.Of(IsEasy ? "困难模式{0}-{1}通关解锁" : "简单模式{0}-{1}通关解锁", PageOf(missing) + 1, PlaceOf(missing) + 1);
    }

    /// <summary>Returns the level of the other difficulty that must be passed first; null if there is none.</summary>
    public int? RequiredOnOtherDifficulty(int levelId)
    {
        var row = Buttons[levelId - 1];
        var (need, other) = IsEasy ? (row.unLockHardLv_easyMode, GameDiffculty.hard) : (row.unLockEasyLv_hardMode, GameDiffculty.easy);
        return need > PassedOn(other) + 1 ? need : null;
    }

    private LevelInfor[] GoalsOn(GameDiffculty difficulty) => (IsFeyn, difficulty == GameDiffculty.easy) switch
    {
        (true, true) => Levels.levelInfors,
        (true, false) => Levels.levelInforsHard,
        (false, true) => Levels.levelInforsLuoke,
        _ => Levels.levelHardInforsLuoke,
    };

    private string NameOfNext(GameDiffculty difficulty)
    {
        var next = PassedOn(difficulty) + 2;
        var name = $"{PageOf(next) + 1}-{PlaceOf(next) + 1}  {Language.Of(Buttons[next - 1].levelName)}";
        if (difficulty == GameDiffculty.hard) name = $"{Language.Of("困难")} {name}";
        return IsFeyn ? name : $"{Language.Of("罗克篇")} {name}";
    }

    public static int PageOf(int levelId) => (levelId - 1) / LevelsPerPage;
    public static int PlaceOf(int levelId) => (levelId - 1) % LevelsPerPage;
}
