namespace Game.Tests;

/// <summary>The game's main loop, played by a new player who follows the hints and otherwise presses the gold button.</summary>
public sealed class FirstEveningTests
{
    private const int MaxSeconds = 25 * 60;

    [Fact]
    public void A_new_player_wins_two_levels_and_keeps_the_progress_after_a_restart()
    {
        var folder = Directory.CreateTempSubdirectory("evening").FullName;
        (int LastPassedLevel, int Gold, string Team, int Pieces) savedProgress;
        using (var game = new ScreensWorld(dataFolder: folder))
        {
            PlayUntilLevel(game, 1);
            savedProgress = ReadProgress(game);
            Assert.True(savedProgress is { LastPassedLevel: 1, Gold: > 0 });
            Assert.True(UDataSupport.Instance.GetItemCount(Luce) > 0, "nobody joined him");
            Preferences.Flush();
        }
        using (var game = new ScreensWorld(dataFolder: folder)) Assert.Equal(savedProgress, ReadProgress(game));
        Directory.Delete(folder, true);
    }

    private static (int, int, string, int) ReadProgress(ScreensWorld game)
        => (game.Profile.savePassChapterI, UDataSupport.Instance.CoinCount,
            string.Join(',', game.Profile.GetSelectRoleTeamIds().Select(static hero => hero.roleId)), UDataSupport.Instance.GetItemCount(LucePieces));

    private static void PlayUntilLevel(ScreensWorld game, int level)
    {
        var player = new Newcomer(game);
        MainPanel.Instance!.OnClickToStartGame();
        var endTime = Time.UnscaledNow + MaxSeconds;
        while (game.Profile.savePassChapterI < level)
        {
            Assert.True(Time.UnscaledNow < endTime, $"he got no further than {string.Join(", ", Newcomer.VisibleScreens)}");
            player.ContinuePlaying();
        }
    }
}
