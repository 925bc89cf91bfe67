using System.Numerics;

namespace Visual.Tests;

/// <summary>The menu's stage, set up as in the game.</summary>
public sealed class MenuStageTests
{
    /// <summary>Draws each hero at both usual sizes, for visual inspection.</summary>
    [Fact]
    public void Every_hero_fits_completely_on_the_menu_stage()
    {
        using var world = new VisualWorld();
        world.Start();
        UPanelManager.Instance!.HidePanel<MainPanel>();
        var stage = UIModelSceneManager.Instance!;
        stage.obj_totalModel.Show();
        foreach (var hero in RosterHero.All)
        {
            var model = ShowHero(hero.Id);
            var picture = world.Capture($"hero-{hero.Id}-720");
            var crestHeight = model.GetInChildren<Figure>()!.model!.Meshes[0].Max.Y;
            var crestPixel = stage.obj_Camera.Get<Camera>()!.WorldToScreen(model.Transform.TransformPoint(new Vector3(0, crestHeight, 0)));
            Assert.True(crestPixel.Y < 700, $"the crest of {hero.Id} is cut off");
            model.Hide();
            Assert.True(picture.ChangedFraction(world.Window.Capture(), 440, 150, 200, 400) > 0.3f, $"hero {hero.Id} is missing");
        }
        world.Window.Resize(1920, 1080);
        foreach (var hero in RosterHero.All)
        {
            ShowHero(hero.Id);
            world.Capture($"hero-{hero.Id}-1080");
        }
        world.Window.Resize(1280, 720);

        SceneObject ShowHero(int hero)
        {
            stage.uiRoleModelItem.ShowUIModel(hero, 0, false);
            var model = stage.uiRoleModelItem.dir_uiModel[hero];
            model.Get<UIRole>()!.SetModelAnim(ModelAnimType.UiIdle, true);
            world.Run(45);
            return model;
        }
    }
}
