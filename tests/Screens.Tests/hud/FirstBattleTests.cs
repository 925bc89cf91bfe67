namespace Game.Tests;

public sealed class FirstBattleTests
{
    private const int MaxSteps = 30 * 60 * 6;

    [Fact]
    public void The_first_battle_teaches_all_keys_needed_to_win_it()
    {
        using var game = new ScreensWorld();
        MainPanel.Instance!.OnClickToStartGame();
        game.RunUntil(() => game.IsOpen("LoadingPanel"));
        game.RunUntil(() => !game.IsOpen("LoadingPanel"));
        List<GuideSteps> taughtSteps = [];
        HashSet<int> usedSkills = [];
        UIInit.Instance!.Listen<GuideEvent>(GuideEvent.EVENT_TAG, evt => taughtSteps.Add(evt.step));
        UIInit.Instance!.Listen<StartSkillCD>(StartSkillCD.EVENT_TAG, evt => usedSkills.Add(evt.skillPos));

        var player = new KeyPlayer(game);
        for (var steps = 0; !game.IsOpen("GameResultPanel") && steps < MaxSteps; steps++)
        {
            player.PlayStep();
            game.Run();
        }

        Assert.True(game.IsOpen("GameResultPanel"), "the battle never ended");
        Assert.Equal(0, game.Profile.savePassChapterI);
        Assert.Equal([GuideSteps.Attack, GuideSteps.Skill1, GuideSteps.Jump, GuideSteps.Skill3], taughtSteps);
        Assert.Contains(2, usedSkills);
        Assert.True(LevelGoalManager.Instance!.gameResultData.maxCombo > 5, "he never struck on");
    }
}
