namespace Game.Battle;

/// <summary>
/// Authoring of a level in the scene. <see cref="Edit"/> creates a proxy for each group of the stored level; each proxy can build its
/// group and export it again. <see cref="GetAllData"/>, <see cref="Serialize"/> and <see cref="SaveData"/> then store the changed level.
/// </summary>
public sealed class SegmentGeneratorEditorBehavior : EncodedData, IStorage
{
    private Segment segmentGenerator = new();
    private ColliderGroup[] colliderGroups = [];
    private EnemyGroup[] enemyGroups = [];
    private BuildGroup[] buildGroups = [];

    protected override void OnCreated()
    {
        if (encodedData != "") return;
        SaveData();
        Deserialize(segmentGenerator);
    }

    public void SetDataSerializable(IDataSerializable data) => segmentGenerator = (Segment)data;

    public void SaveData() => SaveEncodedData(segmentGenerator, SegmentFactory.Instance);

    public void Edit()
    {
        segmentGenerator = (Segment?)LoadEncodedData(SegmentFactory.Instance) ?? new Segment();
        Deserialize(segmentGenerator);
        GetAllData();
    }

    /// <summary>Replaces the children of this object by the groups of the stored level.</summary>
    public void Deserialize(IDataSerializable data)
    {
        TransformUtils.RemoveChildren(Transform);
        RoadModelConfig.SetStyle(segmentGenerator);
        CreateProxies("Colliders", new ColliderGroupFactory(), segmentGenerator.colliders);
        CreateProxies("Enemys", new EnemyGroupFactory(), segmentGenerator.enemys);
        CreateProxies("Builds", new BuildGroupFactory(), segmentGenerator.builds);
    }

    public IDataSerializable Serialize()
    {
        segmentGenerator = new Segment
        {
            colliders = GetRecords<ColliderGroupData>(colliderGroups),
            enemys = GetRecords<EnemyGroupData>(enemyGroups),
            builds = GetRecords<BuildGroupData>(buildGroups),
        };
        colliderGroups = [];
        enemyGroups = [];
        buildGroups = [];
        return segmentGenerator;
    }

    public void GetAllData()
    {
        colliderGroups = [.. Object.GetAllInChildren<ColliderGroup>(true)];
        enemyGroups = [.. Object.GetAllInChildren<EnemyGroup>(true)];
        buildGroups = [.. Object.GetAllInChildren<BuildGroup>(true)];
    }

    private void CreateProxies(string name, IDataSerializableFactory factory, IDataSerializable[] records)
    {
        var holder = DataSerializableArrayBehavior.CreateSelf(Transform, factory, name).Transform;
        for (var i = 0; i < records.Length; i++) DataSerializableProxyBehavior.CreateSelf(holder, records[i], factory, $"{i}");
    }

    private static TRecord[] GetRecords<TRecord>(Component[] groups) where TRecord : IDataSerializable
        => Array.ConvertAll(groups, static group => (TRecord)group.Get<DataSerializableProxyBehavior>()!.GetProxyData()!);
}
