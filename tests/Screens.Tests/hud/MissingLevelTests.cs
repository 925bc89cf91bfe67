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
    public void A_battle_without_hero_data_does_not_start()
    {
        using var game = new ScreensWorld();
        ConfigData.Instance.roleConfigData.Clear();
        MainPanel.Instance!.OnClickToStartGame();
        game.RunUntil(() => game.Tips.Contains("这一关的文件缺失或损坏，无法开始"));
        Assert.Contains("the values of hero", Assert.Single(game.Errors));
        game.Errors.Clear();
    }

    [Fact]
    public void A_battle_that_cannot_be_built_leads_back_to_the_menu()
    {
        using var content = BrokenWidgetTests.ContentWithBroken("Objects/GameControl");
        using var game = new ScreensWorld(contentFolder: content.Path);
        MainPanel.Instance!.OnClickToStartGame();
        game.RunUntil(() => !game.IsOpen("MainPanel"));

        game.RunUntil(() => game.IsOpen("MainPanel") && !game.IsOpen("LoadingPanel"));

        Assert.Contains("这一关的文件缺失或损坏，无法开始", game.Tips);
        game.Errors.Clear();
    }
}
