namespace Game.Tests;

public sealed class BattleStartTests
{
    [Fact]
    public void The_first_battle_begins_with_its_hero_its_place_and_somebody_to_fight()
    {
        using var world = new ScreensWorld();
        (world.Profile.gameMode, world.Profile.chapterType, world.Profile.selectChapterI) = (GameMode.剧情, ChapterLevelType.斐恩篇, 0);
        var menuSky = DrawWorld.Air;
        EnterBattle(world);
        var battle = GameControl.Instance!;

        Say(GameStartStep.InitPlayer);
        Say(GameStartStep.ShowPlayer);
        world.RunUntil(() => battle.curPlayer!.StateType == PlayerStateType.Move);
        Say(GameStartStep.GamePanelEnable);
        Assert.NotEqual(menuSky, DrawWorld.Air);
        Assert.True(battle.curPlayer!.IsGround, "he stands in the air");

        CommonMgr.mInstance.FIGHT!.SetPlayerMove(1, true, false);
        world.RunUntil(() => battle.LevelEnemys.Count > 0);
        Assert.True(battle.IsInAttack);
    }

    private static void Say(GameStartStep step) => UGameEventDispatcher.dispatcherEvent(null, new GameStartEvent(step));

    private static void EnterBattle(ScreensWorld world)
    {
        var loading = Scenes.Load("Game");
        world.RunUntil(() => loading.IsDone);
        var fight = CommonMgr.mInstance.FIGHT!;
        foreach (var (load, share) in ((Action, float)[])[(fight.LoadBuilds, 0.3f), (fight.LoadPlayers, 0.2f), (fight.LoadEnemys, 0.2f)])
        {
            load();
            world.RunUntil(() => fight.GetLoadPercent() == share);
        }
    }
}
