namespace Game.Tests;

/// <summary>An experienced player's way through each mode: from the lobby to the result, back, and into the game again the next time.</summary>
public sealed class ModeJourneyTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("journey").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <param name="mode">The card in the hub, or "" for the next level of the story.</param>
    /// <param name="kind">How to fight other players.</param>
    /// <param name="pays">An item that each victory brings.</param>
    /// <param name="counted">What the profile says after the battle.</param>
    [Theory]
    [InlineData("", "", "GameResultPanel", 2, "savePassDiffLKChapterI 15")]
    [InlineData("boss", "", "BossResultPanel", 202, "todayFreeBossTimes 2", "bossChallengeTimes 0 0 0 0 1", "HasMissionReward True")]
    [InlineData("gold", "", "ResModelResultPanel", 2, "ResChallengeTimes 1 0 0", "HasMissionReward True")]
    [InlineData("exp", "", "ResModelResultPanel", 516, "ResChallengeTimes 0 1 0", "HasMissionReward True")]
    [InlineData("crystal", "", "ResModelResultPanel", 201, "ResChallengeTimes 0 0 1", "HasMissionReward True")]
    [InlineData("squad", "", "EquipResultPanel", 223, "EquipLevelTime 1", "HasMissionReward True")]
    [InlineData("endless", "", "EndlessResultPanel", 2, "savePassEndlessChapter 1", "saveHisPassEndless 1")]
    [InlineData("element", "", "ElementResultPanel", 81)]
    [InlineData("final", "", "FinalChallengeResultPanel", 2, "saveFinalChallengeI 0")]
    [InlineData("pvp", "btn_ranked", "PVPResultPanel", 3, "PVPSuccessTimes 1", "PVPTotalTimes 1", "HasMissionReward True")]
    [InlineData("pvp", "btn_arena", "LeitaiResultPanel", 0)]
    [InlineData("pvp", "btn_duel", "PVPJueDouResultPanel", 2, "PVPJueDouSuccessTimes 1", "jueDouTime 1")]
    public void A_battle_pays_what_its_result_shows_and_still_counts_after_a_restart(string mode, string kind, string result, int pays, params string[] counted)
    {
        SavedPlayer.CopyTo(folder, 45);
        SortedDictionary<string, string> left;
        using (var game = new ScreensWorld(data: folder))
        {
            game.ChooseName();
            var player = new Journey(game);
            player.Click("btn_start", "MainPanel");
            player.Click("btn_start", "SelectRolePanel");
            if (mode != "") player.Click(mode, "SelectGameModePanel");
            if (kind != "") player.Click(kind, "PVPSelectPanel");
            var before = Belongings.Now();

            player.GoOnUntil(result);

            game.Run(60);
            var gains = Belongings.Now().GainsSince(before);
            Assert.All(Journey.ShownRewards(result), reward => Assert.Equal(reward.Value, gains.GetValueOrDefault(reward.Key)));
            Assert.True(pays == 0 || gains.GetValueOrDefault(pays) > 0);
            player.GoBackTo("SelectRolePanel");
            left = Standing.Now();
            Preferences.Flush();
        }
        Assert.All(counted, line => Assert.Equal(line, $"{line.Split(' ')[0]} {left[line.Split(' ')[0]]}"));
        using (var game = new ScreensWorld(data: folder))
        {
            new Journey(game).Click("btn_start", "MainPanel");
            Assert.Equal("", string.Join('\n', Standing.Since(left)));
        }
    }
}
