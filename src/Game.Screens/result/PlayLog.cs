namespace Game.Screens;

/// <summary>Reports the end of a battle to the log. Duels aren't reported.</summary>
public static class PlayLog
{
    /// <summary>In the log, the levels of the second story are counted on behind those of the first.</summary>
    private const int RokLevelOffset = 40;
    private const int DifficultyOffset = 100;

    /// <summary>Reports a level of the story.</summary>
    public static void Send(bool isSuccess)
    {
        var profile = DataManager.Instance;
        var difficulty = (int)profile.gameDiffculty;
        var level = StoryLine.Current == StoryLine.Feyn ? profile.selectChapterI : profile.selectLKChapterI + RokLevelOffset;
        Send(isSuccess, difficulty, level + 1 + difficulty * DifficultyOffset);
    }

    /// <param name="isSuccess">Whether the player has won.</param>
    /// <param name="kind">The difficulty, the number of battles in this mode, or the player's medals.</param>
    /// <param name="level">The number of the level in the log; each mode has numbers of its own.</param>
    /// <param name="rankOrScore">Against other players: the player's score or the rival's rank, which replaces the number of diamonds.</param>
    public static void Send(bool isSuccess, int kind, int level, int? rankOrScore = null)
    {
        var profile = DataManager.Instance;
        USDKUtils.ULogSender.send307PlayLog(isSuccess ? 1 : 0, (int)profile.gameMode, kind, level, rankOrScore ?? UDataSupport.Instance.DiamondCount,
            Texts.Of((int)profile.CurPlayerId), PlayerExperience.Level, (int)LevelGoalManager.Instance!.gameResultData.gameUsedTime);
    }
}
