using System.Numerics;

namespace LevelMaker;

/// <summary>How monsters enter: on curves from outside the picture, never out of thin air.</summary>
internal static class Entrances
{
    private const float BeyondDoor = 2.2f;
    private const float Deep = -6;
    private const float GlideSpeed = 2.4f;

    /// <summary>The monsters' templates define which ones are bosses.</summary>
    static Entrances()
    {
        foreach (var part in (Type[])[typeof(UGameEvent), typeof(DataManager), typeof(EnemyConfig)]) ComponentType.Register(part.Assembly);
    }

    /// <summary>
    /// The path by which a monster enters; null for those without one: bosses have their own entrance, flyers would land on a path, burrowers come
    /// from below, and crystals are already there.
    /// </summary>
    public static MovePathLineData? Of(EnemyType type, string ways, Vector3 to, float door)
    {
        if (type is EnemyType.Ombrel or EnemyType.Thessik or EnemyType.ThessikCoin or EnemyType.CryStal) return null;
        if (new EnemyConfig { enemyType = type }.GetIsBoss()) return null;
        if (ways.Contains('s')) return OutOfSea(to);
        if (ways.Contains('o')) return Path(Leg(0.9f, MoveBornType.Jump, to, (0, -3.6f), (2.8f, -2), (0, 0)));
        if (ways.Contains('^')) return Path(Leg(0.75f, MoveBornType.Jump, to, (7, 0), (4.5f, 0), (0, 0)));
        if (ways.Contains('v')) return Path(Leg(0.9f, MoveBornType.CG, to, (-2.4f, 0), (-1, 0), (0, 0)));
        return OverDoor(to, door);
    }

    /// <summary>The picture ends at the door, so the monster jumps into view.</summary>
    private static MovePathLineData OverDoor(Vector3 to, float door)
    {
        var from = to with { Z = door + BeyondDoor * MathF.Sign(door - to.Z) };
        var over = (from + to) / 2 + new Vector3(0, 5.6f, 0);
        TransformData[] points = [LevelText.At(from), LevelText.At(over), LevelText.At(to)];
        return Path(new SinglePathLineData { duation = 0.9f, moveBornType = MoveBornType.Jump, pathPoints = points });
    }

    /// <summary>First a shadow under water, then a jump over the railing.</summary>
    private static MovePathLineData OutOfSea(Vector3 to) => Path(
        Leg(0.8f, MoveBornType.Idle, to, (-1.2f, 3.4f), (-1, 3.1f), (-0.8f, 2.9f)), Leg(0.9f, MoveBornType.Jump, to, (-0.8f, 2.9f), (3.2f, 2.1f), (0, 0)));

    /// <summary>A splash where a monster will come out of the water. It starts and ends far below.</summary>
    public static MovePathPropData Splash(float along, float delay) => new()
    {
        prefabInfo = LevelText.Part("SeaSplash", new Vector3(2.9f, Deep, along)), duation = 10, delay = delay,
        pathPoints = [.. new[] { 0, 0, Deep }.Select(up => LevelText.At(new Vector3(2.9f, up, along)))],
    };

    /// <summary>An object that slides along the road once, slowly enough to be caught.</summary>
    public static MovePathPropData Gliding(string template, Vector3 start, Vector3 end) => new()
    {
        prefabInfo = LevelText.Part(template, start with { Y = Deep }), duation = (end - start).Length() / GlideSpeed,
        pathPoints = [LevelText.At(start), LevelText.At((start + end) / 2), LevelText.At(end)],
    };

    private static MovePathLineData Path(params SinglePathLineData[] legs) => new() { singlePathLines = legs };

    /// <summary>Each point is a height and a distance towards the camera, relative to the destination.</summary>
    private static SinglePathLineData Leg(float seconds, MoveBornType pose, Vector3 to, params (float Up, float Near)[] points) => new()
    {
        duation = seconds, moveBornType = pose, pathPoints = [.. points.Select(point => LevelText.At(to + new Vector3(point.Near, point.Up, 0)))],
    };
}
