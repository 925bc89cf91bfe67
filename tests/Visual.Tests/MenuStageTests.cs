using System.Reflection;
using Game;

namespace Visual.Tests;

/// <summary>The menu's stage as the game starts it.</summary>
public sealed class MenuStageTests
{
    /// <summary>Draws each hero at both usual sizes, to be looked at; a crest or a weapon beyond the picture's edge is a fault.</summary>
    [Fact]
    public void Every_hero_stands_whole_on_the_podium()
    {
        using var world = new VisualWorld();
        StartGame();
        UPanelManager.Instance!.HidePanel<MainPanel>();
        var stage = UIModelSceneManager.Instance!;
        stage.CheckBossSkyBox(false, 0);
        stage.obj_totalModel.Show();
        world.Run(45);
        foreach (var (width, height) in ((int, int)[])[(1280, 720), (1920, 1080)])
        {
            world.Window.Resize(width, height);
            stage.uiRoleModelItem.Object.Hide();
            var empty = world.Take("stage");
            stage.uiRoleModelItem.Object.Show();
            foreach (var hero in RosterHero.All)
            {
                stage.uiRoleModelItem.ShowUIModel(hero.Id, 0, false);
                stage.uiRoleModelItem.dir_uiModel[hero.Id].Get<UIRole>()!.SetModelAnim(ModelAnimType.UiIdle, true);
                world.Run(2);

                var picture = world.Keep($"hero-{hero.Id}-{height}");

                Assert.True(picture.Changed(empty, width / 3, height / 5, width / 6, height * 3 / 5) > 0.3f, $"hero {hero.Id} is missing");
                Assert.True(picture.Changed(empty, width / 4, height - 12, width / 3, 12) < 0.01f, $"the crest of {hero.Id} is cut off");
            }
        }
        world.Window.Resize(1280, 720);
    }

    private static void StartGame()
    {
        foreach (var project in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"]) ComponentType.Register(Assembly.Load(project));
        UPlayerUtils.Save("HasShowUserPolicy", 1);
        Scenes.Load("Start");
        for (var step = 0; step < 5000 && UPanelManager.Instance?.GetShownPanel("MainPanel") is not { ActiveInTree: true }; step++)
        {
            World.Step();
            Thread.Sleep(1);
        }
    }
}
