namespace Game.Battle;

public sealed class SpringPathData : IDataSerializable
{
    public PrefabInfoData? prefabInfo;
    public TransformData[] pathPointTFs = [];
    public float moveTm = 1;
    public int rollLoopI;
    public bool notAlong;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("prefabInfo", ref prefabInfo);
        data.Serialize("pathPointTFs", ref pathPointTFs);
        data.Serialize("moveTm", ref moveTm);
        data.Serialize("rollLoopI", ref rollLoopI);
        data.Serialize("notAlong", ref notAlong);
    }
}

/// <summary>The path on which a spring throws the hero.</summary>
public sealed class SpringPath : PathBase, IStorage<SpringPathData>
{
    public int rollLoopI;
    public bool notAlong;

    public void Deserialize(SpringPathData data)
    {
        PrefabInfoTransition.PrefabData2Info(Transform, data.prefabInfo);
        foreach (var (point, pointData) in pathPointTFs.Zip(data.pathPointTFs)) TransformTransition.TransformData2Info(point, pointData);
        moveTm = data.moveTm;
        rollLoopI = data.rollLoopI;
        notAlong = data.notAlong;
    }

    public SpringPathData Serialize() => new()
    {
        prefabInfo = PrefabInfoTransition.ToData(Transform), pathPointTFs = Array.ConvertAll(pathPointTFs, TransformTransition.ToData),
        moveTm = moveTm, rollLoopI = rollLoopI, notAlong = notAlong,
    };
}
