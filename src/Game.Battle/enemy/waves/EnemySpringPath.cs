using System.Numerics;

namespace Game.Battle;

public sealed class EnemySpringPathData : IDataSerializable
{
    public TransformData? selfData;
    /// <summary>Positions of the spring, the peak of the flight, and the landing.</summary>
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
public sealed class EnemySpringPath : Component, IStorage<EnemySpringPathData>
{
    public enum TimeValue
    {
        time = 0, speed = 1,
    }

    public enum LoopMode
    {
        none = 0, loop = 1, pingPong = 2, random = 3, yoyo = 4,
    }

    /// <summary>The spring itself, the peak of the flight, and the landing.</summary>
    public Transform[] pathPointTFs = [];
    public TimeValue timeValue = TimeValue.speed;
    public LoopMode loopMode;
    public float speed;

    public Transform thisTF => Transform;
    public Vector3 Landing => pathPointTFs[^1].Position;

    public void Deserialize(EnemySpringPathData data)
    {
        TransformTransition.TransformData2Info(Transform, data.selfData);
        timeValue = data.timeValue;
        loopMode = data.loopMode;
        speed = data.speed;
        if (data.pathPointTFs.Length == 0) return;
        CreateSpringPath();
        for (var i = 0; i < pathPointTFs.Length; i++) TransformTransition.TransformData2Info(pathPointTFs[i], data.pathPointTFs[i]);
        pathPointTFs[0].Object.Get<EnemySpring>()!.Init();
    }

    public EnemySpringPathData Serialize() => new()
    {
        selfData = TransformTransition.ToData(Transform), pathPointTFs = Array.ConvertAll(pathPointTFs, TransformTransition.ToData),
        timeValue = timeValue, loopMode = loopMode, speed = speed,
    };

    public void CreateSpringPath()
    {
        pathPointTFs =
        [
            MyBezier.CreatePoint("spring", Transform),
            MyBezier.CreatePoint("point0", Transform),
            MyBezier.CreatePoint("point1", Transform),
        ];
        var spring = pathPointTFs[0].Object;
        RoadModelConfig.AddZone(spring, layer: ConstData.PlayerAndEnemyLayer);
        spring.Add<EnemySpring>();
    }

    public Tween SetPathMove(Transform mover)
    {
        var tween = PathBase.FollowPath(mover, MyBezier.GetBezier(pathPointTFs), speed);
        if (timeValue == TimeValue.speed) tween.AtSpeed();
        if (loopMode == LoopMode.loop) tween.Looped(-1, LoopKind.Restart);
        else if (loopMode == LoopMode.yoyo) tween.Looped(-1, LoopKind.BackAndForth);
        return tween;
    }
}
