namespace Game;

using static LevelGoalManager;

/// <summary>One of the two stories, in the difficulty that is chosen: how far the player is, and what its levels ask for.</summary>
public sealed class StoryLine
{
    public static readonly StoryLine Feyn = new(ChapterLevelType.斐恩篇);
    public static readonly StoryLine Rok = new(ChapterLevelType.罗克篇);

    private readonly ChapterLevelType line;

    private StoryLine(ChapterLevelType line) => this.line = line;

    /// <summary>The one that was chosen last.</summary>
    public static StoryLine Current => Profile.chapterType == ChapterLevelType.罗克篇 ? Rok : Feyn;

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

    public LevelInfor[] Goals => (IsFeyn, IsEasy) switch
    {
        (true, true) => Levels.levelInfors,
        (true, false) => Levels.levelInforsHard,
        (false, true) => Levels.levelInforsLuoke,
        _ => Levels.levelHardInforsLuoke,
    };

    public int Count => IsFeyn ? Profile.ChapterMaxNum : Profile.LKChapterMaxNum;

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

    /// <summary>What the chosen level gives.</summary>
    public StageProduceItem? Drops => ConfigData.Instance.GetStageProductConfigByLevel(IsFeyn ? "普通关卡" : "罗克关卡", Level + 1);

    /// <summary>From now on battles are fought in this story.</summary>
    public void Enter() => Profile.chapterType = line;

    public void Choose(int levelId)
    {
        if (IsFeyn) Profile.selectChapterI = levelId - 1;
        else Profile.selectLKChapterI = levelId - 1;
    }

    /// <summary>Why a level can't be played yet; null when it can.</summary>
    public string? WhyClosed(int levelId)
    {
        if (levelId > Passed + 2) return Language.Of("请先完成之前关卡");
        return MissingElsewhere(levelId) is not { } missing ? null
            : Language.Of(IsEasy ? "困难模式{0}-{1}通关解锁" : "简单模式{0}-{1}通关解锁", PageOf(missing) + 1, PlaceOf(missing) + 1);
    }

    /// <summary>The level of the other difficulty that must be passed first.</summary>
    public int? MissingElsewhere(int levelId)
    {
        var row = Buttons[levelId - 1];
        var (need, other) = IsEasy ? (row.unLockHardLv_easyMode, GameDiffculty.hard) : (row.unLockEasyLv_hardMode, GameDiffculty.easy);
        return need > PassedOn(other) + 1 ? need : null;
    }

    /// <summary>The level that waits to be won, as "2-3  Name": of the first story, and then of the second.</summary>
    public static string NextLevel
    {
        get
        {
            var story = Profile.savePassChapterI + 1 < Feyn.Buttons.Length ? Feyn : Rok;
            var next = Math.Min(story.PassedOn(GameDiffculty.easy) + 2, story.Buttons.Length);
            var line = story == Rok ? Language.Of("罗克篇") + " " : "";
            return $"{line}{PageOf(next) + 1}-{PlaceOf(next) + 1}  {Language.Of(story.Buttons[next - 1].levelName)}";
        }
    }

    public static int PageOf(int levelId) => (levelId - 1) / SelectLevelPanel.levelNumPerChapter;
    public static int PlaceOf(int levelId) => (levelId - 1) % SelectLevelPanel.levelNumPerChapter;
}
