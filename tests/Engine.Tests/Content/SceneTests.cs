namespace Engine.Tests;

public sealed class SceneTests
{
    [Fact]
    public void A_scene_is_destroyed_before_the_components_of_the_next_one_are_created()
    {
        using var content = new ContentFolder(("Scenes/Next.xml", """
            <Scene>
              <Witness name="a" looksFor="Managers/last"><Witness name="b" /></Witness>
              <Object name="Managers"><Witness name="last" /></Object>
              <Witness name="hidden" active="false" />
            </Scene>
            """));
        using var world = new TestWorld(content.Path);
        new SceneObject("old").Add<Witness>();
        new SceneObject("lasting").SurviveSceneLoads();
        world.Run();
        Witness.TakeText();

        var loading = Scenes.Load("Next");
        world.RunUntil(() => loading.IsDone);

        Assert.StartsWith(
            "old disabled, old destroyed, a created sees, a enabled, b created, b enabled, last created, last enabled, "
            + "a started, b started, last started", Witness.TakeText().Replace("old frame, ", ""));
        Assert.Equal(1, loading.Progress);
        Assert.Equal("Next", World.ActiveScene.Name);
        Assert.NotNull(World.Find("lasting"));
        Assert.Null(World.Find("old"));
    }

    [Fact]
    public void A_missing_scene_changes_nothing_and_the_last_of_several_loads_wins()
    {
        using var content = new ContentFolder(
            ("Scenes/A.xml", "<Scene><Object name='a' /></Scene>"), ("Scenes/B.xml", "<Scene><Object name='b' /></Scene>"));
        using var world = new TestWorld(content.Path);
        _ = new SceneObject("old");

        var missingScene = Scenes.Load("Nowhere");
        world.RunUntil(() => missingScene.IsDone);
        Assert.Equal("there is no scene Nowhere", world.TakeError());
        Assert.NotNull(World.Find("old"));

        Scenes.Load("A");
        var lastScene = Scenes.Load("B");
        world.RunUntil(() => lastScene.IsDone);
        Assert.Equal("B", World.ActiveScene.Name);
        Assert.Null(World.Find("a"));
        Assert.NotNull(World.Find("b"));
    }
}
