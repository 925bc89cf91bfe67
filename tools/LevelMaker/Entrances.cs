using System.Numerics;

namespace LevelMaker;

/// <summary>How monsters enter: on curves from outside the picture, never out of thin air.</summary>
internal static class Entrances
{
    private const float DistanceBeyondDoor = 2.2f;
    private const float SubmergedY = -6;
    private const float GlideSpeed = 2.4f;

    /// <summary>The monsters' templates define which ones are bosses.</summary>
    static Entrances()
    {
        foreach (var type in (Type[])[typeof(UGameEvent), typeof(DataManager), typeof(EnemyConfig)]) ComponentType.Register(type.Assembly);
    }

    /// <summary>
    /// The path by which a monster enters; null for those without one: bosses have their own entrance, flyers would land on a path, burrowers come
    /// from below, and crystals are already there.
    /// </summary>
    public static MovePathLineData? Of(EnemyType type, string flags, Vector3 destination, float doorZ)
    {
        if (type is EnemyType.Ombrel or EnemyType.Thessik or EnemyType.ThessikCoin or EnemyType.CryStal) return null;
        if (new EnemyConfig { enemyType = type }.GetIsBoss()) return null;
        if (flags.Contains('s')) return PathOutOfSea(destination);
        if (flags.Contains('o')) return Path(Leg(0.9f, MoveBornType.Jump, destination, (0, -3.6f), (2.8f, -2), (0, 0)));
        if (flags.Contains('^')) return Path(Leg(0.75f, MoveBornType.Jump, destination, (7, 0), (4.5f, 0), (0, 0)));
        if (flags.Contains('v')) return Path(Leg(0.9f, MoveBornType.CG, destination, (-2.4f, 0), (-1, 0), (0, 0)));
        return PathOverDoor(destination, doorZ);
    }

    /// <summary>The picture ends at the door, so the monster jumps into view.</summary>
    private static MovePathLineData PathOverDoor(Vector3 destination, float doorZ)
    {
        var start = destination with { Z = doorZ + DistanceBeyondDoor * MathF.Sign(doorZ - destination.Z) };
        var apex = (start + destination) / 2 + new Vector3(0, 5.6f, 0);
        TransformData[] points = [LevelText.TransformAt(start), LevelText.TransformAt(apex), LevelText.TransformAt(destination)];
        return Path(new SinglePathLineData { duation = 0.9f, moveBornType = MoveBornType.Jump, pathPoints = points });
    }

    /// <summary>First a shadow under water, then a jump over the railing.</summary>
    private static MovePathLineData PathOutOfSea(Vector3 destination) => Path(
        Leg(0.8f, MoveBornType.Idle, destination, (-1.2f, 3.4f), (-1, 3.1f), (-0.8f, 2.9f)),
        Leg(0.9f, MoveBornType.Jump, destination, (-0.8f, 2.9f), (3.2f, 2.1f), (0, 0)));

    /// <summary>A splash where a monster will come out of the water. It starts and ends far below.</summary>
    public static MovePathPropData Splash(float z, float delay) => new()
    {
        prefabInfo = LevelText.PrefabAt("SeaSplash", new Vector3(2.9f, SubmergedY, z)), duation = 10, delay = delay,
        pathPoints = [.. new[] { 0, 0, SubmergedY }.Select(y => LevelText.TransformAt(new Vector3(2.9f, y, z)))],
    };

    /// <summary>An object that slides along the road once, slowly enough to be caught.</summary>
    public static MovePathPropData Gliding(string template, Vector3 start, Vector3 end) => new()
    {
        prefabInfo = LevelText.PrefabAt(template, start with { Y = SubmergedY }), duation = (end - start).Length() / GlideSpeed,
        pathPoints = [LevelText.TransformAt(start), LevelText.TransformAt((start + end) / 2), LevelText.TransformAt(end)],
    };

    private static MovePathLineData Path(params SinglePathLineData[] legs) => new() { singlePathLines = legs };

    /// <summary>Each point is a height and a distance towards the camera, relative to the destination.</summary>
    private static SinglePathLineData Leg(float seconds, MoveBornType moveType, Vector3 destination, params (float Y, float X)[] points) => new()
    {
        duation = seconds, moveBornType = moveType,
        pathPoints = [.. points.Select(point => LevelText.TransformAt(destination + new Vector3(point.X, point.Y, 0)))],
    };
}
