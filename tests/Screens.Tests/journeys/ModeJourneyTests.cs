namespace Game.Tests;

/// <summary>An experienced player's way through each mode: from the lobby to the result, back, and into the game again the next time.</summary>
public sealed class ModeJourneyTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("journey").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <param name="mode">The card in the hub, or "" for the next level of the story.</param>
    /// <param name="rivalMode">How to fight other players.</param>
    /// <param name="rewardItem">An item that each victory brings.</param>
    /// <param name="expectedValues">What the profile says after the battle.</param>
    [Theory]
    [InlineData("", "", "GameResultPanel", 2, "savePassDiffLKChapterI 15")]
    [InlineData("boss", "", "BossResultPanel", Jade, "todayFreeBossTimes 2", "bossChallengeTimes 0 0 0 0 1", "HasMissionReward True")]
    [InlineData("gold", "", "ResModelResultPanel", 2, "ResChallengeTimes 1 0 0", "HasMissionReward True")]
    [InlineData("exp", "", "ResModelResultPanel", Experience, "ResChallengeTimes 0 1 0", "HasMissionReward True")]
    [InlineData("crystal", "", "ResModelResultPanel", EnergyCrystal, "ResChallengeTimes 0 0 1", "HasMissionReward True")]
    [InlineData("squad", "", "EquipResultPanel", Iron, "EquipLevelTime 1", "HasMissionReward True")]
    [InlineData("endless", "", "EndlessResultPanel", 2, "savePassEndlessChapter 1", "saveHisPassEndless 1")]
    [InlineData("element", "", "ElementResultPanel", StrengthFactor)]
    [InlineData("final", "", "FinalChallengeResultPanel", 2, "saveFinalChallengeI 0")]
    [InlineData("pvp", "btn_ranked", "PVPResultPanel", 3, "PVPSuccessTimes 1", "PVPTotalTimes 1", "HasMissionReward True")]
    [InlineData("pvp", "btn_arena", "LeitaiResultPanel", 0)]
    [InlineData("pvp", "btn_duel", "PVPJueDouResultPanel", 2, "PVPJueDouSuccessTimes 1", "jueDouTime 1")]
    public void A_battle_pays_what_its_result_shows_and_still_counts_after_a_restart(string mode, string rivalMode, string result,
        int rewardItem, params string[] expectedValues)
    {
        SavedPlayer.CopyTo(folder, 45);
        SortedDictionary<string, string> savedProfile;
        using (var game = new ScreensWorld(dataFolder: folder))
        {
            game.ChooseName();
            var player = new MenuPlayer(game);
            player.Click("btn_start", "MainPanel");
            player.Click("btn_start", "SelectRolePanel");
            if (mode != "") player.Click(mode, "SelectGameModePanel");
            if (rivalMode != "") player.Click(rivalMode, "PVPSelectPanel");
            var itemsBefore = InventorySnapshot.Take();

            player.PlayUntilOpen(result);

            game.Run(60);
            var gains = InventorySnapshot.Take().GainsSince(itemsBefore);
            Assert.All(MenuPlayer.VisibleRewards(result), reward => Assert.Equal(reward.Value, gains.GetValueOrDefault(reward.Key)));
            Assert.True(rewardItem == 0 || gains.GetValueOrDefault(rewardItem) > 0);
            player.ReturnTo("SelectRolePanel");
            savedProfile = ProfileSnapshot.Take();
            Preferences.Flush();
        }
        Assert.All(expectedValues, line => Assert.Equal(line, $"{line.Split(' ')[0]} {savedProfile[line.Split(' ')[0]]}"));
        using (var game = new ScreensWorld(dataFolder: folder))
        {
            new MenuPlayer(game).Click("btn_start", "MainPanel");
            Assert.Equal("", string.Join('\n', ProfileSnapshot.DescribeChanges(savedProfile)));
        }
    }
}
