namespace Game.Tests;

/// <summary>The game's main loop, played by a new player who follows the hints and otherwise presses the gold button.</summary>
public sealed class FirstEveningTests
{
    private const int MostSeconds = 25 * 60;

    [Fact]
    public void A_new_player_wins_two_levels_and_keeps_the_progress_after_a_restart()
    {
        var folder = Directory.CreateTempSubdirectory("evening").FullName;
        (int Passed, int Gold, string Team, int Pieces) left;
        using (var game = new ScreensWorld(data: folder))
        {
            PlayTo(game, 1);
            left = Standing(game);
            Assert.True(left is { Passed: 1, Gold: > 0 });
            Assert.True(UDataSupport.Instance.GetItemCount((int)ItemIdEnum.斐恩琉瑟) > 0, "nobody joined him");
            Preferences.Flush();
        }
        using (var game = new ScreensWorld(data: folder)) Assert.Equal(left, Standing(game));
        Directory.Delete(folder, true);
    }

    private static (int, int, string, int) Standing(ScreensWorld game)
        => (game.Profile.savePassChapterI, UDataSupport.Instance.CoinCount,
            string.Join(',', game.Profile.GetSelectRoleTeamIds().Select(static hero => hero.roleId)), UDataSupport.Instance.GetItemCount(551));

    private static void PlayTo(ScreensWorld game, int level)
    {
        var player = new Newcomer(game);
        MainPanel.Instance!.OnClickToStartGame();
        for (var until = Time.UnscaledNow + MostSeconds; game.Profile.savePassChapterI < level; player.GoOn())
        {
            Assert.True(Time.UnscaledNow < until, $"he got no further than {string.Join(", ", Newcomer.Seen)}");
        }
    }
}
