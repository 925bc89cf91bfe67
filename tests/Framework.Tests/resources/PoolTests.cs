namespace Game.Tests;

public sealed class PoolTests
{
    [Fact]
    public void Preloading_is_spread_over_frames_and_reports_its_end()
    {
        using var world = new TestWorld();
        UResourceManager.IsLog = false;
        foreach (var key in (string[])["a", "b", "c"]) UResourceManager.AddPoolItem(new UResourceItem("fight", key, NewTemplate(), 60, false));
        var progress = new List<float>();
        var endCount = 0;
        UResourceManager.StartLoad(progress.Add, () => endCount++, true);
        UResourceManager.StartLoad(progress.Add, null, true);

        world.Run(2);
        Assert.Equal((0, true), (endCount, UResourceManager.CanSpawn("fight", "c")));
        world.Run(2);
        Assert.Equal([0, 100 / 180f, 1], progress);
        Assert.Equal(1, endCount);

        UResourceManager.AddItemCount("fight", "a", 5);
        UResourceManager.CheckNeedLoadItem();
        UResourceManager.StartLoad(null, () => endCount++, true);
        world.Run(2);
        Assert.Equal(2, endCount);
        UResourceManager.Release("fight", "a", 64);
        Assert.NotNull(UResourceManager.Spawn("fight", "a"));
        Assert.Null(UResourceManager.Spawn("fight", "a"));
    }

    [Fact]
    public void Returned_objects_are_reused_in_order()
    {
        using var world = new TestWorld();
        UResourceManager.IsLog = false;
        UResourceManager.Instantiate(NewTemplate(), "town", "bird");
        UResourceManager.AddPoolItem(new UResourceItem("fight", "shot_1", NewTemplate(), 1, true));
        Assert.True(UResourceManager.CanSpawn("town", "bird"));
        var shots = Enumerable.Range(0, 3).Select(_ => UResourceManager.CheckDynamicInstantiate("fight", "shot_1")!).ToArray();
        Assert.All(shots, shot => Assert.True(shot.ActiveInTree));
        Assert.Equal(shots, UResourceManager.GetSpawnedObjects());

        foreach (var shot in shots) UResourceManager.ReSpawn(shot);
        UResourceManager.ReSpawn(shots[1]);
        shots[0].Destroy();
        Assert.Equal(shots[1..], new[] { UResourceManager.Spawn("fight", "shot_1"), UResourceManager.Spawn("fight", "shot_1") });
        Assert.False(UResourceManager.CanSpawn("fight", "shot_1"));

        UResourceManager.ReleaseAll();
        Assert.True(shots[1].Exists());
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

    private static SceneObject NewTemplate() => new("shot");
}
