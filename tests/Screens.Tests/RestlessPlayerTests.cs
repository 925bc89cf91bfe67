namespace Game.Tests;

/// <summary>Every entrance leads in and out again, for players at different stages, whatever they press.</summary>
public sealed class RestlessPlayerTests
{
    private const int ActionCounter = 1000;

    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 2)]
    [InlineData(14, 3)]
    [InlineData(30, 4)]
    public void Random_clicks_and_keys_cause_no_errors(int days, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("restless").FullName;
        if (days > 0) new ModelPlayer.Player(seed, folder).Play(days).Save();
        string left;
        using (var game = new ScreensWorld(data: folder))
        {
            Dice.Source = new SystemDice(seed);
            new RestlessPlayer(game, seed, [], Assert.Fail).Play(ActionCounter);
            left = Standing(game.Profile);
            Preferences.Flush();
        }
        using (var game = new ScreensWorld(data: folder)) Assert.Equal(left, Standing(game.Profile));
        Directory.Delete(folder, true);
    }

    private static string Standing(DataManager profile) => string.Join('\n', RosterHero.All.Select(hero => $"{hero.Id}: {profile.GetPower(hero.Id)}")
        .Append(UDataSupport.Instance.GetPakcageData())
        .Append($"{profile.savePassChapterI} {profile.savePassDiffChapterI} {profile.savePassLKChapterI} {profile.savePassEndlessChapter}"));
}
