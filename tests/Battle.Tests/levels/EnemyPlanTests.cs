using System.Numerics;

namespace Game.Tests;

public sealed class EnemyPlanTests
{
    [Fact]
    public void Enemy_plans_laid_out_as_objects_are_exported_unchanged()
    {
        using var world = NewEditorWorld();
        var differences = new List<string>();
        foreach (var level in LevelWalkTests.Levels.Select(static row => row.Data))
        {
            var segment = LevelSaver.LoadRoadSystemSegment(level)!;
            segment.colliders = [];
            var originalGroups = segment.enemys;
            Assert.NotEmpty(originalGroups);
            segment.enemys = LayOutAndExport(world, segment);
            differences.AddRange(RecordDifferences.OfExport(originalGroups, segment.enemys, level));
            differences.AddRange(RecordDifferences.Of(segment.enemys, LayOutAndExport(world, segment), level));
        }
        Assert.True(differences.Count == 0, $"{differences.Count}:\n{string.Join('\n', differences.Take(20))}");
    }

    [Fact]
    public void An_enemy_plan_can_be_built_from_its_parts()
    {
        using var world = NewEditorWorld();
        LevelPart.Style = "harbour";
        var group = new SceneObject("plan").Add<EnemyGroup>();
        group.Transform.Position = new Vector3(0, 0, 50);
        var field = group.CreateEnemyCreat();
        Assert.Equal("屌丝，记得给场拖两个预制体门!!!", world.TakeError());
        field.DoorTFs = [MakeDoor(40), MakeDoor(60)];
        var wave = field.CreateWave();

        var path = wave.CreatePath();
        path.CopyData();
        Assert.Equal("屌丝，copyFrom没拖！！！", world.TakeError());
        var splash = SpawnManager.Instance.GetBuildObjectInEdit("SeaSplash", path.Transform)!;
        splash.Name = "SeaSplash (3)";
        path.copyFrom = new SceneObject("another").Transform;
        for (var i = 0; i < 3; i++) new SceneObject($"point{i} (1)", path.copyFrom).Transform.Position = new Vector3(i, 1, 45);
        path.CopyData();

        var entry = wave.CreateEnemy();
        entry.enemyType = EnemyType.Drevon;
        entry.enemyCome = EnemyComeAnimation.DefaultIdle;
        entry.spawnPointType = SpawnPointType.WithPoint;
        entry.dropID = -1;
        entry.CreatePoint().Position = new Vector3(1, 0, 55);
        entry.CreateEnemy()!.Transform.Position = new Vector3(0, 2, 56);
        entry.CreateEnemy();
        Assert.Equal("屌丝，下面有一个怪物了", world.TakeError());
        entry.CreateMovePath();
        entry.CreateMovePath();
        Assert.Equal("屌丝，已经有路径线了!", world.TakeError());
        var entrance = entry.Get<MovePathLine>()!;
        Assert.Equal(["路径1", "路径2"], new[] { entrance.CreateSinglePath(), entrance.CreateSinglePath() }.Select(static path => path.Name));

        group.CollectChildren();
        var exported = Assert.Single(group.Serialize().enemyCreat);
        Assert.Equal(50, exported.selfData.localPosition.Z);
        Assert.Equal([40, 60], exported.doorData.Take(2).Select(static door => door.transformData!.localPosition.Z));
        var exportedWave = Assert.Single(exported.enemyWaveConfig);
        var prop = Assert.Single(exportedWave.movePathProp);
        Assert.Equal(("SeaSplash", new Vector3(0, 1, 45), new Vector3(2, 1, 45)),
            (prop.prefabInfo!.buildName, prop.prefabInfo.transformData!.localPosition, prop.pathPoints[2].localPosition));
        var monster = Assert.Single(exportedWave.enemyConfig);
        Assert.Equal((new Vector3(1, 0, 55), new Vector3(0, 2, 56), 2),
            (monster.CreatPos!.localPosition, monster.sceneEnemy!.selfData.localPosition, monster.path!.singlePathLines.Length));
        // The path points start at the origin.
        Assert.Equal(Vector3.Zero, monster.path.singlePathLines[1].pathPoints[2].localPosition);
        Assert.Empty(group.Serialize().enemyCreat);

        Transform MakeDoor(float z)
        {
            var door = SpawnManager.Instance.GetBuildObjectInEdit("FieldDoor", field.Transform)!.Transform;
            door.Position = new Vector3(0, 0, z);
            return door;
        }
    }

    internal static TestWorld NewEditorWorld()
    {
        var world = new TestWorld(Folders.FindContent());
        Arena.RegisterComponents();
        return world;
    }

    private static EnemyGroupData[] LayOutAndExport(TestWorld world, Segment segment)
    {
        var root = new SceneObject("level");
        RoadModelConfig.CreateSegment(segment, root.Transform);
        world.Run();
        EnemyGroupData[] exported = [.. root.GetAllInChildren<EnemyGroup>().Select(static group =>
        {
            // Only children may be counted.
            group.Serialize();
            group.CollectChildren();
            return group.Serialize();
        })];
        root.Destroy();
        return exported;
    }
}
