namespace Game.Tests;

public sealed class MissingLevelTests
{
    [Fact]
    public void A_level_whose_file_is_gone_leads_back_to_the_menu()
    {
        using var game = new ScreensWorld();
        MainPanel.Instance!.OnClickToStartGame();
        LevelGoalManager.Instance!.Listen(GameStartEvent.EVENT_TAG, () => Assert.Fail("the battle began"));
        game.RunUntil(() => World.All<LevelSaver>().Count > 0);

        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.LevelMissing));

        game.RunUntil(() => game.IsOpen("MainPanel") && !game.IsOpen("LoadingPanel"));
        Assert.Contains("这一关的文件缺失或损坏，无法开始", game.Tips);
        Assert.False(game.Profile.isGaming);
    }

    /// <summary>Without values, the hero would fall in the first step and be offered a revival for diamonds.</summary>
    [Fact]
    public void Without_the_values_of_its_hero_no_battle_begins()
    {
        using var game = new ScreensWorld();
        ConfigData.Instance.roleConfigData.Clear();
        MainPanel.Instance!.OnClickToStartGame();
        game.RunUntil(() => game.Tips.Contains("这一关的文件缺失或损坏，无法开始"));
        Assert.Contains("the values of hero", Assert.Single(game.Errors));
        game.Errors.Clear();
    }

    [Fact]
    public void So_does_a_battle_that_cant_be_put_together()
    {
        using var content = BrokenWidgetTests.ContentWithBroken("Objects/GameControl");
        using var game = new ScreensWorld(content: content.Path);
        MainPanel.Instance!.OnClickToStartGame();
        game.RunUntil(() => !game.IsOpen("MainPanel"));

        game.RunUntil(() => game.IsOpen("MainPanel") && !game.IsOpen("LoadingPanel"));

        Assert.Contains("这一关的文件缺失或损坏，无法开始", game.Tips);
        game.Errors.Clear();
    }
}
