using System.Numerics;

namespace Game.Battle;

public sealed class SinglePathLineData : IDataSerializable
{
    public TransformData[] pathPoints = [];
    public float duation;
    public MoveBornType moveBornType;
    public bool isAlong;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("pathPoints", ref pathPoints);
        data.Serialize("duation", ref duation);
        data.SerializeEnum("moveBornType", ref moveBornType);
        data.Serialize("isAlong", ref isAlong);
    }
}

/// <summary>One leg of an entrance path, with the monster's pose on it.</summary>
public sealed class SinglePathLine : Component, IStorage<SinglePathLineData>
{
    /// <summary>A note for level authors.</summary>
    public string dsc = "isAlong:是否方向沿着引导线。一般水平的引导线需要勾，垂直方向的不需要勾。";
    public Transform[] pathPointTFs = [];
    public float duation;
    public MoveBornType moveBornType;
    /// <summary>Whether the monster turns along the path. Meant for horizontal legs, not for vertical ones.</summary>
    public bool isAlong;

    private Vector3[] realPoints = [];

    private MovePathLine? parentPath => GetInParents<MovePathLine>(true);

    public void Deserialize(SinglePathLineData data)
    {
        pathPointTFs = MyBezier.PlacePoints(Transform, data.pathPoints);
        duation = data.duation;
        moveBornType = data.moveBornType;
        isAlong = data.isAlong;
        realPoints = MyBezier.GetBezier(pathPointTFs);
    }

    public SinglePathLineData Serialize() => new()
    {
        pathPoints = Array.ConvertAll(pathPointTFs, TransformTransition.ToDataWorld),
        duation = duation,
        moveBornType = moveBornType,
        isAlong = isAlong,
    };

    public void CreatePoints() => pathPointTFs = MyBezier.CreatePoints(Transform);

    /// <summary>On a vertical leg the monster looks to the camera.</summary>
    public Vector3 GetTargetRotation()
    {
        var direction = (realPoints[^1] - realPoints[0]) with { Y = 0 };
        return direction == Vector3.Zero ? Vector3.UnitX : direction;
    }

    public void SetPathMove(Transform mover) => PathBase.FollowPath(mover, realPoints, duation, isAlong).OnDone(() => parentPath?.SingleMove());
}
