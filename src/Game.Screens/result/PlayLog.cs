namespace Game.Screens;

/// <summary>Tells the log how a battle ended.</summary>
public static class PlayLog
{
    /// <summary>The second story is counted on behind the first.</summary>
    private const int BeforeRok = 40;
    private const int PerDifficulty = 100;

    /// <summary>A level of the story.</summary>
    public static void Send(bool isSuccess)
    {
        var profile = DataManager.Instance;
        var difficulty = (int)profile.gameDiffculty;
        var level = StoryLine.Current == StoryLine.Feyn ? profile.selectChapterI : profile.selectLKChapterI + BeforeRok;
        Send(isSuccess, difficulty, level + 1 + difficulty * PerDifficulty);
    }

    /// <param name="isSuccess">Whether the player has won.</param>
    /// <param name="kind">The difficulty, or how often he has fought there.</param>
    /// <param name="level">Each mode has numbers of its own.</param>
    public static void Send(bool isSuccess, int kind, int level)
    {
        var profile = DataManager.Instance;
        USDKUtils.ULogSender.send307PlayLog(isSuccess ? 1 : 0, (int)profile.gameMode, kind, level, UDataSupport.Instance.DiamondCount,
            Texts.Of((int)profile.CurPlayerId), PlayerExperience.Level, (int)LevelGoalManager.Instance!.gameResultData.gameUsedTime);
    }
}
