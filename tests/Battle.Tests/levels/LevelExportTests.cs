using System.Numerics;

namespace Game.Tests;

/// <summary>What level authors do: lay out a level in the scene, change it, and export it again.</summary>
public sealed class LevelExportTests
{
    [Fact]
    public void Every_level_laid_out_as_objects_is_exported_unchanged()
    {
        using var world = EnemyPlanTests.NewEditorWorld();
        var levels = Directory.GetFiles(Path.Combine(Content.Folder, "Segments"), "*.bytes");
        var differences = new List<string>();
        var identicalCount = 0;
        foreach (var file in levels)
        {
            var bytes = File.ReadAllBytes(file);
            var level = new SceneObject("level").Add<SegmentGeneratorEditorBehavior>();
            level.encodedData = StringUtil.EncodeTo64(bytes);
            level.Edit();
            foreach (var group in level.Object.GetAllInChildren<DataSerializableProxyBehavior>())
            {
                group.Edit();
                group.Serialize();
                group.SaveData();
            }
            level.GetAllData();
            var exported = level.Serialize();
            level.SaveData();
            if (StringUtil.DecodeFrom64ToByteArray(level.encodedData)!.SequenceEqual(bytes)) identicalCount++;
            differences.AddRange(RecordDifferences.OfExport(DataSerializer.Deserialize<Segment>(bytes)!, exported,
                Path.GetFileNameWithoutExtension(file)));
            level.Object.Destroy();
            world.Run();
        }
        Assert.True(differences.Count == 0, $"{differences.Count}:\n{string.Join('\n', differences.Take(20))}");
        // The other levels contain slopes, entrances and monsters, whose values change slightly through rotations and templates.
        Assert.True(identicalCount > levels.Length / 2, $"only {identicalCount} of {levels.Length} levels have the same bytes");
    }

    [Fact]
    public void Added_level_parts_are_exported_and_deleted_ones_are_not()
    {
        using var world = EnemyPlanTests.NewEditorWorld();
        var group = new SceneObject("group").Add<ColliderGroup>();
        for (var i = 0; i < 3; i++) group.CreateTransform();
        group.CreateDoorsOfLevel();
        group.CreateMoveModeChange();
        group.CreateWindChange();
        group.CreateCameraConfig();
        group.CreateCameraValueSet();
        group.CreateOrgan();
        group.organs[0].CreateSwitchDoor();
        Action<ColliderGroup>[] singleParts =
        [
            static group => group.CreateFogSetting(), static group => group.CreateSkyboxConfig(), static group => group.CreateBirthPoint(),
            static group => group.CreateRoadEndGoal(), static group => group.organs[0].CreateGuide(),
            static group => group.organs[0].CreateOrganClose(),
        ];
        foreach (var create in singleParts)
        {
            create(group);
            create(group);
            Assert.StartsWith("屌丝，已经", world.TakeError());
        }
        group.grounds[2].CreateSpring();
        group.grounds[2].leftSpring = group.grounds[2].GetInChildren<EnemySpringPath>();
        group.grounds[2].Transform.LocalPosition = new Vector3(0, 1, 7);
        group.grounds[1].Object.Destroy();
        group.CollectChildren();
        var record = group.Serialize();

        Assert.Equal([Vector3.Zero, new Vector3(0, 1, 7)], record.grounds.Select(static board => board.selfData!.localPosition));
        Assert.Equal((3, 5f), (record.grounds[1].leftSpring!.pathPointTFs.Length, record.door!.rightDoor!.localPosition.Z));
        Assert.Equal((1, 1, 1, 1),
            (record.modeChanges.Length, record.windChanges.Length, record.cameraConfigs.Length, record.cameraValueSets.Length));
        Assert.NotNull(record.roadEnd);
        var organ = Assert.Single(record.organDatas);
        Assert.Equal((Vector3.One, 1, true, true),
            (organ.selfData.localScale, organ.switchDoors.Length, organ.guide != null, organ.organClose != null));
        // After exporting, the group releases its parts.
        Assert.Empty(group.grounds);
    }

    [Fact]
    public void Groups_are_renumbered_when_one_is_added_or_deleted()
    {
        using var world = EnemyPlanTests.NewEditorWorld();
        var level = new SceneObject("level").Add<SegmentGeneratorEditorBehavior>();
        var groups = level.Object.Find("Builds")!.Get<DataSerializableArrayBehavior>()!;
        for (var i = 0; i < 11; i++) groups.AddEmptyProxy();
        string[] GroupNumbers() => Array.ConvertAll(groups.GetSortedProxies(), static group => group.Name.Split('-')[0]);
        world.Run();
        Assert.Equal(Enumerable.Range(0, 11).Select(static number => $"{number}"), GroupNumbers());

        var lastGroup = groups.GetSortedProxies()[10];
        groups.GetSortedProxies()[3].Object.Destroy();
        world.Run(2);
        Assert.Equal(10, GroupNumbers().Length);
        Assert.StartsWith("9-", lastGroup.Name);
    }

    [Theory]
    [InlineData("maxEnemyCount", "Max Enemy Count")]
    [InlineData("speed", "Speed")]
    [InlineData("", "")]
    public void Field_names_are_readable(string field, string label) => Assert.Equal(label, StringUtil.NiceFieldName(field));
}
