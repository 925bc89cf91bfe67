using System.Numerics;

namespace Game.Tests;

public sealed class PoolTests : IDisposable
{
    private readonly ContentFolder folder = new(("PrefabName.txt", "Hit/spark\nstar\nthrower\nhero"),
        ("Prefab/Hit/spark.xml", "<Object />"), ("Prefab/star.xml", "<Object />"),
        ("Prefab/thrower.xml", "<Object><ParticalGenerateTool active='false'><parInfos particleName='star' /></ParticalGenerateTool></Object>"),
        ("Prefab/hero.xml", "<Object><ParticalGenerateTool active='false'><parIns particleName='thrower' /></ParticalGenerateTool></Object>"));
    private readonly TestWorld world;
    private readonly ResourcePool pool;

    public PoolTests()
    {
        world = new TestWorld(folder.Path);
        new SceneObject("UIHelp").Add<UIHelp>().WidowsQuality = QualityLevel.High;
        ResourcePool.InitDic();
        pool = new SceneObject("fightPool").Add<ResourcePool>();
    }

    public void Dispose()
    {
        world.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Pooled_copies_are_reused_in_turn_with_their_original_values()
    {
        var first = Spawn("spark");
        var second = Spawn("spark");
        var third = Spawn("spark");
        Assert.Equal(3, pool.GetSpawnCount("spark"));
        first.LocalScale = new Vector3(3);
        ResourcePool.SetRecycleOrDestroy(first.Object);
        ResourcePool.SetRecycleOrDestroy(third.Object);

        // All three copies were in use when the last one was created, so the search starts again at the first.
        Assert.Same(first, Spawn("spark"));
        Assert.Equal(Vector3.One, first.LocalScale);
        Assert.Same(third, Spawn("spark"));
        Assert.Equal(3, pool.GetSpawnCount("spark"));
        Assert.True(second.Object.ActiveInTree);
    }

    [Fact]
    public void A_destroyed_copy_is_replaced()
    {
        var hero = new SceneObject("Hero").Transform;
        var destroyedCopy = pool.Spawn("spark", new Vector3(1, 2, 3), Quaternion.Identity, hero, true, false)!;
        Assert.Equal(new Vector3(1, 2, 3), destroyedCopy.Position);
        hero.Object.Destroy();
        Assert.Equal(0, pool.GetSpawnCount("spark"));

        var newCopy = Spawn("spark");

        Assert.NotSame(destroyedCopy, newCopy);
        Assert.Equal(1, pool.GetSpawnCount("spark"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_copy_hidden_with_its_parent_returns_at_its_own_size(bool isReturned)
    {
        var giant = new SceneObject("Giant").Transform;
        giant.LocalScale = new Vector3(2);
        var copy = pool.Spawn("spark", default, Quaternion.Identity, giant, true, false)!;
        Assert.Equal(Vector3.One, copy.WorldScale);
        giant.Object.Hide();
        if (isReturned) ResourcePool.SetRecycleOrDestroy(copy.Object);

        Assert.Same(copy, pool.Spawn("spark", default, Quaternion.Identity, null, false, false));
        Assert.Equal(Vector3.One, copy.WorldScale);
        Assert.False(copy.Object.ActiveSelf);
    }

    /// <summary>Battle objects name their projectiles by template.</summary>
    [Fact]
    public void Copies_are_spawned_by_the_name_of_their_template()
        => Assert.Equal("spark", Engine.Content.Template("Prefab/Hit/spark")!.Name);

    [Fact]
    public void Copies_can_be_spawned_while_the_pool_is_cleared()
    {
        var callback = Spawn("spark").Object.Add<DisableCallback>();
        callback.OnDisable = () => Spawn("star");
        pool.ClearResPool();
        Assert.Equal((0, 0), (pool.GetSpawnCount("spark"), pool.GetSpawnCount("star")));

        var destroyedParent = new SceneObject("Enemy").Transform;
        destroyedParent.Object.Destroy();
        Assert.True(pool.Spawn("spark", default, Quaternion.Identity, destroyedParent, true, false)!.Object.ActiveInTree);
    }

    [Fact]
    public void A_preloaded_copy_is_new_and_hidden()
    {
        var firstCopy = pool.Spawn("star", default, Quaternion.Identity, null, false, true)!;
        var secondCopy = pool.Spawn("star", default, Quaternion.Identity, null, false, true)!;
        Assert.NotSame(firstCopy, secondCopy);
        Assert.False(secondCopy.Object.ActiveInTree);
    }

    /// <summary>Other code creates the waiting fighters, but not their projectiles, or what those release.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Everything_that_a_fighter_spawns_is_preloaded(bool isHeroLoaded)
    {
        ComponentType.Register(typeof(ResourcePool).Assembly);
        if (isHeroLoaded) pool.Spawn("hero", default, Quaternion.Identity, null, false, true);
        var loading = pool.StartRoutine(pool.PreloadTemplates(isHeroLoaded ? [] : ["hero"], ["spark"]))!;
        world.RunUntil(() => loading.IsDone);
        Assert.Equal([isHeroLoaded ? 1 : 0, 1, 1, 1], ((string[])["hero", "thrower", "star", "spark"]).Select(pool.GetSpawnCount));
    }

    [Fact]
    public void Low_quality_does_not_load_effects_for_high_quality()
    {
        UIHelp.Instance!.WidowsQuality = QualityLevel.Middle;
        pool.resInfos = [new ResourcePool.ResourceLoadInfo { prefabName = "star", loadLevel = QualityLevel.High }];
        Assert.False(pool.CanLoadLevelPrefab("star"));
        Assert.True(pool.CanLoadLevelPrefab("spark"));
    }

    [Fact]
    public void Emptying_the_pool_destroys_its_copies()
    {
        var spark = Spawn("spark");
        pool.AdjustResPool();
        Assert.True(spark.Exists());

        pool.ClearResPool();

        Assert.False(spark.Exists());
        Assert.NotSame(spark, Spawn("spark"));
        Assert.Null(pool.Spawn("nothing", default, Quaternion.Identity, null, true, false));
    }

    private Transform Spawn(string name) => pool.Spawn(name, default, Quaternion.Identity, null, true, false)!;

    private sealed class DisableCallback : Component
    {
        public Action OnDisable { get; set; } = () => { };
        protected override void OnDisabled() => OnDisable();
    }
}
