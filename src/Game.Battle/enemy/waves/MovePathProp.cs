using System.Numerics;

namespace Game.Battle;

public sealed class MovePathPropData : IDataSerializable
{
    public PrefabInfoData? prefabInfo;
    public TransformData[] pathPoints = [];
    public float duation;
    public float delay;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("prefabInfo", ref prefabInfo);
        data.Serialize("pathPoints", ref pathPoints);
        data.Serialize("duation", ref duation);
        data.Serialize("delay", ref delay);
    }
}

/// <summary>An object that passes by when a wave begins.</summary>
public sealed class MovePathProp : Component, IStorage<MovePathPropData>
{
    public Transform[] pathPointTFs = [];
    public float duation;
    /// <summary>Seconds after the start of the wave.</summary>
    public float delay;
    /// <summary>The object that moves, created from a template.</summary>
    public Transform? prefabTF;
    /// <summary>Authoring: another path whose points are copied.</summary>
    public Transform? copyFrom;

    private Vector3[] realPoints = [];
    private float moveTm = float.PositiveInfinity;

    public void Deserialize(MovePathPropData data)
    {
        duation = data.duation;
        delay = data.delay;
        prefabTF = data.prefabInfo == null ? null : SpawnManager.Instance.GetBuildObjectInEdit(data.prefabInfo.buildName, Transform)?.Transform;
        if (prefabTF != null) PrefabInfoTransition.PrefabData2InfoWorld(prefabTF, data.prefabInfo!);
        pathPointTFs = MyBezier.PlacePoints(Transform, data.pathPoints);
        realPoints = MyBezier.GetBezier(pathPointTFs);
    }

    public MovePathPropData Serialize()
    {
        foreach (var point in pathPointTFs) point.LocalScale = Vector3.One;
        return new MovePathPropData
        {
            prefabInfo = prefabTF == null ? null : PrefabInfoTransition.ToDataWorld(prefabTF),
            pathPoints = Array.ConvertAll(pathPointTFs, TransformTransition.ToDataWorld), duation = duation, delay = delay,
        };
    }

    /// <summary>The first object that is neither a point nor a path is the one that moves.</summary>
    public void CollectChildren()
        => prefabTF = GetHierarchy(Transform)
            .FirstOrDefault(static transform => !transform.Object.Name.Contains("point") && !transform.Object.Name.Contains("路径"));

    public void CreateMovePath() => pathPointTFs = MyBezier.CreatePoints(Transform);

    public void CopyData()
    {
        if (copyFrom == null)
        {
            Log.Error("屌丝，copyFrom没拖！！！");
            return;
        }
        foreach (var transform in GetHierarchy(copyFrom))
        {
            for (var i = 0; i < pathPointTFs.Length; i++)
            {
                if (!transform.Object.Name.Contains($"point{i}")) continue;
                pathPointTFs[i].Position = transform.Position;
                break;
            }
        }
        CollectChildren();
        if (prefabTF != null) prefabTF.Position = pathPointTFs[0].Position;
    }

    public void StartWave() => moveTm = Time.Now + delay;

    protected override void Update()
    {
        if (Time.Now < moveTm) return;
        moveTm = float.PositiveInfinity;
        SetPathMove();
    }

    public void SetPathMove()
    {
        if (prefabTF == null) return;
        prefabTF.Object.Show();
        PathBase.FollowPath(prefabTF, realPoints, duation);
    }

    /// <summary>The object itself and everything below it.</summary>
    private static IEnumerable<Transform> GetHierarchy(Transform transform) => transform.Children.SelectMany(GetHierarchy).Prepend(transform);
}
