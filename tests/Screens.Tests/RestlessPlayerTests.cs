using ModelPlayer;

namespace Game.Tests;

/// <summary>Every entrance leads in and out again, for players at different stages, whatever they press.</summary>
public sealed class RestlessPlayerTests
{
    private const int ActionCount = 1000;

    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 2)]
    [InlineData(14, 3)]
    [InlineData(30, 4)]
    public void Random_clicks_and_keys_cause_no_errors(int days, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("restless").FullName;
        if (days > 0) new SimulatedPlayer(seed, folder).Play(days).Save();
        (SortedDictionary<string, string> Profile, DateTime Time) saved;
        using (var game = new ScreensWorld(dataFolder: folder))
        {
            Dice.Source = new SystemDice(seed);
            new RestlessPlayer(game, seed, [], Assert.Fail).Play(ActionCount);
            // The next start would do so after a midnight.
            game.Profile.ResetMissionData();
            saved = (ProfileSnapshot.Take(), Time.Clock.Now);
            Preferences.Flush();
        }
        using (var game = new ScreensWorld(dataFolder: folder, now: saved.Time))
        {
            game.Run(40);
            Assert.Equal("", string.Join('\n', ProfileSnapshot.DescribeChanges(saved.Profile)));
        }
        Directory.Delete(folder, true);
    }
}
