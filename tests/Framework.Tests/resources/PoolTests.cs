namespace Game.Tests;

public sealed class PoolTests
{
    [Fact]
    public void Preloading_is_spread_over_frames_and_reports_its_end()
    {
        using var world = new TestWorld();
        UResourceManager.IsLog = false;
        foreach (var key in (string[])["a", "b", "c"]) UResourceManager.AddPoolItem(new UResourceItem("fight", key, Template(), 60, false));
        var progress = new List<float>();
        var ends = 0;
        UResourceManager.StartLoad(progress.Add, () => ends++, true);
        UResourceManager.StartLoad(progress.Add, null, true);

        world.Run(2);
        Assert.Equal((0, true), (ends, UResourceManager.CanSpawn("fight", "c")));
        world.Run(2);
        Assert.Equal([0, 100 / 180f, 1], progress);
        Assert.Equal(1, ends);

        UResourceManager.AddItemCount("fight", "a", 5);
        UResourceManager.CheckNeedLoadItem();
        UResourceManager.StartLoad(null, () => ends++, true);
        world.Run(2);
        Assert.Equal(2, ends);
        UResourceManager.Release("fight", "a", 64);
        Assert.NotNull(UResourceManager.Spawn("fight", "a"));
        Assert.Null(UResourceManager.Spawn("fight", "a"));
    }

    [Fact]
    public void Returned_objects_are_reused_in_order()
    {
        using var world = new TestWorld();
        UResourceManager.IsLog = false;
        UResourceManager.Instantiate(Template(), "town", "bird");
        UResourceManager.AddPoolItem(new UResourceItem("fight", "shot_1", Template(), 1, true));
        Assert.True(UResourceManager.CanSpawn("town", "bird"));
        var lent = Enumerable.Range(0, 3).Select(_ => UResourceManager.CheckDynamicInstantiate("fight", "shot_1")!).ToArray();
        Assert.All(lent, shot => Assert.True(shot.ActiveInTree));
        Assert.Equal(lent, UResourceManager.GetSpawnedObjects());

        foreach (var shot in lent) UResourceManager.ReSpawn(shot);
        UResourceManager.ReSpawn(lent[1]);
        lent[0].Destroy();
        Assert.Equal(lent[1..], new[] { UResourceManager.Spawn("fight", "shot_1"), UResourceManager.Spawn("fight", "shot_1") });
        Assert.False(UResourceManager.CanSpawn("fight", "shot_1"));

        UResourceManager.ReleaseAll();
        Assert.True(lent[1].Exists());
    }

    [Fact]
    public void A_template_that_is_missing_gives_an_empty_object()
    {
        using var world = new TestWorld();
        UResourceManager.AddPoolItem(new UResourceItem("fight", "gone", "Objects/NoSuchThing", 2, false));
        UResourceManager.StartLoad(null, null, false);
        world.Run();
        Assert.Equal(2, world.Errors.Count);
        world.Errors.Clear();
        Assert.StartsWith("ErrorSpawn:fight_gone", UResourceManager.Spawn("fight", "gone")!.Name);
    }

    private static SceneObject Template() => new("shot");
}
