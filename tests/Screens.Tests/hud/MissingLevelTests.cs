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
}
