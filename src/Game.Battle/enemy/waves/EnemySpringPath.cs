using System.Numerics;

namespace Game;

public sealed class EnemySpringPathData : IDataSerializable
{
    public TransformData? selfData;
    /// <summary>The spring itself, the peak of the flight, the landing.</summary>
    public TransformData[] pathPointTFs = [];
    public EnemySpringPath.TimeValue timeValue = EnemySpringPath.TimeValue.speed;
    public EnemySpringPath.LoopMode loopMode;
    public float speed;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData);
        data.Serialize("pathPointTFs", ref pathPointTFs);
        data.SerializeEnum("timeValue", ref timeValue);
        data.SerializeEnum("loopMode", ref loopMode);
        data.Serialize("speed", ref speed);
    }
}

/// <summary>The flight on which a spring throws monsters from board to board.</summary>
public sealed class EnemySpringPath : Component
{
    public enum TimeValue
    {
        time = 0, speed = 1,
    }

    public enum LoopMode
    {
        none = 0, loop = 1, pingPong = 2, random = 3, yoyo = 4,
    }

    private Transform[] pathPointTFs = [];
    private TimeValue timeValue = TimeValue.speed;
    private LoopMode loopMode;
    private float speed;

    public Transform thisTF => Transform;
    public Vector3 Landing => pathPointTFs[^1].Position;

    public void Deserialize(EnemySpringPathData data)
    {
        data.selfData?.Place(Transform);
        (timeValue, loopMode, speed) = (data.timeValue, data.loopMode, data.speed);
        pathPointTFs = [.. data.pathPointTFs.Select((place, i) =>
        {
            var point = new SceneObject(i == 0 ? "spring" : $"point{i - 1}", Transform).Transform;
            place.Place(point);
            return point;
        })];
        if (pathPointTFs.Length == 0) return;
        RoadModelConfig.AddZone(pathPointTFs[0].Object, layer: ConstData.PlayerAndEnemyLayer);
        pathPointTFs[0].Object.Add<EnemySpring>().Init();
    }

    public Tween SetPathMove(Transform mover)
    {
        var points = MyBezier.GetBezier(pathPointTFs);
        mover.Position = points[0];
        var flight = Tween.Path(mover, points, speed).Eased(Ease.Linear);
        if (timeValue == TimeValue.speed) flight.AtSpeed();
        if (loopMode is LoopMode.loop or LoopMode.yoyo) flight.Looped(-1, loopMode == LoopMode.yoyo ? LoopKind.BackAndForth : LoopKind.Restart);
        return flight;
    }
}
