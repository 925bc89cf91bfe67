using System.Numerics;

namespace Game.Tests;

public sealed class ModelStageTests
{
    private const int LuceInPlum = 5011, LuceInLime = 5012;

    [Fact]
    public void The_menu_stage_shows_one_hero_in_the_requested_skin()
    {
        using var world = new ScreensWorld();
        var holder = UIModelSceneManager.Instance!.uiRoleModelItem;
        world.Profile.SetSkinIndex(Luce, 2);

        Assert.Equal([LuceInLime], Show(Luce, -1));
        Assert.Equal([Luce], Show(Luce, 0));
        Assert.Equal([LuceInPlum], Show(Luce, 1));
        var plum = holder.dir_uiModel[LuceInPlum];
        Assert.Equal([Kaivo], Show(Kaivo, 0));
        Assert.Equal([LuceInPlum], Show(Luce, 1));
        Assert.Same(plum, holder.dir_uiModel[LuceInPlum]);
        plum.Hide();
        Assert.Equal([LuceInPlum], Show(Luce, 1));
        Assert.Same(holder.tF_UIModelParent[0], plum.Transform.Parent);

        int[] Show(int hero, int skin)
        {
            holder.ShowUIModel(hero, skin, false);
            return [.. holder.dir_uiModel.Where(model => model.Value.ActiveSelf).Select(model => model.Key)];
        }
    }

    [Fact]
    public void The_menu_stage_is_hidden_during_a_battle_and_keeps_its_sky()
    {
        using var world = new ScreensWorld();
        var view = UIModelSceneManager.Instance!.Get<StageView>()!;
        Assert.True(view.cast.ActiveInTree);
        var sky = new Atmosphere();
        // A scene of the battle, during which the main camera is off.
        var camera = new SceneObject("lens").Add<Camera>();
        DrawWorld.Atmosphere = sky;
        world.Run(2);
        Assert.Same(sky, DrawWorld.Atmosphere);
        Assert.False(view.world.ActiveSelf);

        // Between two scenes, no camera is active.
        world.Profile.isGaming = true;
        camera.Object.Destroy();
        world.Run(2);
        Assert.Same(sky, DrawWorld.Atmosphere);

        world.Profile.isGaming = false;
        world.Run(2);
        Assert.True(view.world.ActiveSelf);
    }

    [Fact]
    public void Opening_the_skill_screen_during_a_battle_keeps_the_battles_sky()
    {
        using var world = new ScreensWorld();
        new SceneObject("battle") { Tag = "MainCamera" }.Add<Camera>();
        var sky = DrawWorld.Atmosphere = new Atmosphere();

        LumaronUpgradePanel.Show(null, true);
        world.Run(2);

        Assert.Same(sky, DrawWorld.Atmosphere);
    }

    [Fact]
    public void A_model_loaded_too_late_stays_hidden()
    {
        using var world = new ScreensWorld();
        var stage = UIModelSceneManager.Instance!;
        stage.obj_totalModel.Show();
        var holder = stage.uiRoleModelItem;

        holder.ShowUIModel(Luce, 1, async: true);
        holder.ShowUIModel(Kaivo, 0, async: true);
        world.RunUntil(() => holder.dir_uiModel.ContainsKey(LuceInPlum));

        Assert.False(holder.dir_uiModel[LuceInPlum].ActiveSelf);
        Assert.True(holder.dir_uiModel[Kaivo].ActiveSelf);
    }

    [Fact]
    public void Loaded_models_are_shown_at_once()
    {
        using var world = new ScreensWorld();
        UIModelSceneManager.Instance!.uiRoleModelItem.LoadAsset(Luce, false);
        var holder = new SceneObject("screen").Add<UIModelItem>();

        holder.ShowUIModel(Luce, 0, async: true);

        Assert.True(holder.dir_uiModel[Luce].ActiveSelf);
    }

    [Fact]
    public void Every_trial_boss_can_be_shown_on_a_screen()
    {
        using var world = new ScreensWorld();
        var levels = LevelGoalManager.Instance!;
        var screen = Canvas.Create("Screen");
        screen.order = 40;
        var bossView = new SceneObject("lord", screen.Transform, isRect: true).Add<BossModelView>();

        foreach (var level in levels.levelElement.Concat(levels.levelInfosAider))
        {
            bossView.Show(level.levelGoals[0].enemyGoal[0].enmeyType);
            world.Run();
            Assert.Equal(40, Assert.Single(bossView.Object.GetAllInChildren<Figure>()).order);
        }
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void A_hero_on_a_screen_stands_before_a_glow_of_his_size()
    {
        using var world = new ScreensWorld();

        GetNewPanel.Show(0, Luce, null);

        var holder = GetNewPanel.Instance!.modelItem;
        var panelOrder = holder.GetInParents<Canvas>()!.EffectiveOrder;
        Assert.True(panelOrder >= 10000);
        Assert.All(holder.dir_uiModel[Luce].GetAllInChildren<Renderer>(true), renderer => Assert.Equal(panelOrder, renderer.order));
        world.Run(10);
        var glow = holder.dir_uiModel[Luce].GetInChildren<Effect>()!;
        Assert.Equal(glow.Transform.WorldScale.Y, glow.GetPlayingEffect(Matrix4x4.Identity, isOnScreen: true)!.Size, 0.01f);
    }

    /// <summary>The loading screen waits for exactly this progress.</summary>
    [Fact]
    public void Loading_the_stage_preloads_the_first_thirty_models()
    {
        using var world = new ScreensWorld();
        var stage = UIModelSceneManager.Instance!;
        stage.uiRoleModelItem.ClearUIModel();

        stage.LoadPlayers();
        Assert.InRange(stage.loadedAssetPercent, 0, 0.3f);
        world.RunUntil(() => stage.loadedAssetPercent == 0.3f);

        Assert.Equal(UIModelManager.Instance!.uiRole_Name.Take(30).Select(entry => entry.itemId), stage.uiRoleModelItem.dir_uiModel.Keys);
    }

    [Fact]
    public void Bosses_have_their_own_stage()
    {
        using var world = new ScreensWorld();
        var stage = UIModelSceneManager.Instance!;
        var heroSky = DrawWorld.Atmosphere;

        stage.CheckBossSkyBox(true, 2);
        stage.ChangeMoon(4);
        Assert.Equal([false, false, false, false, true, false, false], stage.obj_bossPlanet.Select(moon => moon.ActiveSelf));
        Assert.False(stage.uiRoleModelItem.Object.ActiveSelf);
        Assert.True(stage.obj_bossPar.ActiveInTree);
        Assert.NotEqual(heroSky, DrawWorld.Atmosphere);

        stage.CheckBossSkyBox(false, 0);
        Assert.DoesNotContain(stage.obj_bossPlanet, moon => moon.ActiveSelf);
        Assert.True(stage.uiRoleModelItem.Object.ActiveSelf);
        Assert.False(stage.obj_bossPar.ActiveSelf);
        DrawWorld.Atmosphere = Atmosphere.Studio;
        stage.CheckRoleSkybox();
        Assert.Equal(heroSky, DrawWorld.Atmosphere);
    }
}
