namespace Game.Screens;

/// <summary>Tells the log how a battle ended. Only duels aren't told.</summary>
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
    /// <param name="kind">The difficulty, how often he has fought there, or his medals.</param>
    /// <param name="level">Each mode has numbers of its own.</param>
    /// <param name="standing">Against players: his score or their place, instead of his diamonds.</param>
    public static void Send(bool isSuccess, int kind, int level, int? standing = null)
    {
        var profile = DataManager.Instance;
        USDKUtils.ULogSender.send307PlayLog(isSuccess ? 1 : 0, (int)profile.gameMode, kind, level, standing ?? UDataSupport.Instance.DiamondCount,
            Texts.Of((int)profile.CurPlayerId), PlayerExperience.Level, (int)LevelGoalManager.Instance!.gameResultData.gameUsedTime);
    }
}
