namespace Game.Tests;

public sealed class BattleStartTests
{
    [Fact]
    public void A_battle_brings_its_place_and_the_chosen_hero_and_hides_the_menu_stage()
    {
        using var world = new ScreensWorld();
        world.Profile.SaveSelectRoleTeamIds([new PVPRoleId(0, 506, 0)]);
        world.Profile.SetSkinIndex(506, 1);
        var town = World.First<StagePiece>()!;
        var menuSky = DrawWorld.Air;

        EnterBattle(world);

        var hero = World.First<GameControl>()!.hero;
        Assert.Equal("Models/Heroes/umbra-2", hero.model!.Path);
        Assert.True(World.All<MeshRenderer>().Count > 100);
        world.Run(5);
        Assert.True(hero.Get<Animator>()!.State().IsName("Move"));
        Assert.False(town.Object.ActiveInTree);
        Assert.NotEqual(menuSky, DrawWorld.Air);

        var leaving = Scenes.Load("Clear");
        world.RunUntil(() => leaving.IsDone);
        world.Run(2);
        Assert.True(town.Object.ActiveInTree);
        Assert.Equal(menuSky, DrawWorld.Air);
    }

    [Fact]
    public void Without_a_hero_in_play_every_answer_is_no()
    {
        using var world = new ScreensWorld();
        EnterBattle(world);
        var fight = CommonMgr.mInstance.FIGHT!;

        fight.SetPlayerMove(1, true, false);
        fight.SetPlayerAttack();
        Assert.False(fight.SetSkill(0) || fight.SetPlayerZhanSha() || fight.CanSetSkill() || fight.CheckPet() || fight.CheckGameNomalState());
        Assert.Equal((0, -1, ""), (fight.CheckSkillCD(0), fight.GetCardSkillIndex(100), fight.GetCardSkillInfo(100, 0)));
        var level = fight.GetLevelInfo();
        Assert.True(level is { startZ: 0, endZ: > 50, showFlag: false });
    }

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
