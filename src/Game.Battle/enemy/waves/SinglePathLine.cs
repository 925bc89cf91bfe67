using System.Numerics;

namespace Game;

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

/// <summary>One leg of an entrance, with the pose for it.</summary>
public sealed class SinglePathLine : Component
{
    private Vector3[] realPoints = [];
    private float duation;
    private bool isAlong;

    public MoveBornType moveBornType { get; private set; }

    public void Deserialize(SinglePathLineData data)
    {
        realPoints = MyBezier.GetBezier(MyBezier.PutPoints(Transform, data.pathPoints));
        (duation, moveBornType, isAlong) = (data.duation, data.moveBornType, data.isAlong);
    }

    /// <summary>A leg straight up or down lets it look to the camera.</summary>
    public Vector3 GetTargetRotation()
    {
        var ahead = (realPoints[^1] - realPoints[0]) with { Y = 0 };
        return ahead == Vector3.Zero ? Vector3.UnitX : ahead;
    }

    public void SetPathMove(Transform mover)
    {
        mover.Position = realPoints[0];
        Tween.Path(mover, realPoints, duation, point =>
        {
            if (isAlong && point + 1 < realPoints.Length && realPoints[point + 1] != mover.Position) mover.LookAt(realPoints[point + 1]);
        }).Eased(Ease.Linear).OnDone(() => GetInParents<MovePathLine>(true)?.SingleMove());
    }
}
