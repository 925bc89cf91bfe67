namespace Game;

/// <summary>Tells the log how a level ended.</summary>
public static class PlayLog
{
    /// <summary>The second story is counted on behind the first.</summary>
    private const int BeforeRok = 40;
    private const int PerDifficulty = 100;

    public static void Send(bool isSuccess)
    {
        var profile = DataManager.Instance;
        var difficulty = (int)profile.gameDiffculty;
        var level = StoryLine.Current == StoryLine.Feyn ? profile.selectChapterI : profile.selectLKChapterI + BeforeRok;
        USDKUtils.ULogSender.send307PlayLog(isSuccess ? 1 : 0, (int)profile.gameMode, difficulty, level + 1 + difficulty * PerDifficulty, UDataSupport.Instance.DiamondCount,
            Texts.Of((int)profile.CurPlayerId), PlayerExperience.Level, (int)LevelGoalManager.Instance!.gameResultData.gameUsedTime);
    }
}
