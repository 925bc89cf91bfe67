using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Preview;

/// <summary>
/// Describes one picture: objects, poses and camera. Points and directions are given as the lane's camera sees them: x along the lane, y up, z
/// towards the camera. Frames are 1/30 s.
/// </summary>
internal sealed record Shot
{
    private static readonly JsonSerializerOptions JsonOptions = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new LanePoint() },
    };

    public int[] Size { get; init; } = [1280, 720];
    /// <summary>The world in the background; level parts without one are those that all worlds share.</summary>
    public string? Place { get; init; }
    /// <summary>The scenery variant of the place; null leaves plain studio ground.</summary>
    public int? Level { get; init; }
    /// <summary>The position along the lane to which everything else is relative.</summary>
    public float X { get; init; }
    /// <summary>Whether to include the level's own platforms, doors and traps.</summary>
    public bool Route { get; init; }
    /// <summary>Draws only the actors on a transparent background, for portraits. Requires a view without perspective.</summary>
    public bool Clear { get; init; }
    /// <summary>The thickness of outlines: small pictures need thicker ones.</summary>
    public float Outline { get; init; } = 1;
    /// <summary>By default, a single model fills the picture, and a place is seen as in a battle.</summary>
    public View? Camera { get; init; }
    public Actor[] Actors { get; init; } = [];
    public Effect[] Effects { get; init; } = [];
    public Part[] Parts { get; init; } = [];

    /// <summary>Reads all shots in a file, by the names of the pictures to write.</summary>
    public static Dictionary<string, Shot> Read(string path)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, Shot>>(File.ReadAllBytes(path), JsonOptions) ?? [];
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            Log.Error($"{path}: {error.Message}");
            return [];
        }
    }

    internal sealed record View
    {
        public Vector3 At { get; init; } = LaneToWorld(0, 0.5f, 5.2f);
        public Vector3 To { get; init; } = LaneToWorld(0, 1.2f, 0);
        public float Angle { get; init; } = 34;
        /// <summary>The height of the view in units, for a view without perspective.</summary>
        public float Flat { get; init; }
        public float Tilt { get; init; }
        /// <summary>A joint of the first actor, to which both points are relative.</summary>
        public string? On { get; init; }
    }

    internal sealed record Actor
    {
        public string Model { get; init; } = "";
        public string Clip { get; init; } = "idle";
        public float Frame { get; init; }
        public Vector3 At { get; init; }
        /// <summary>0 faces the camera, 90 faces along the lane.</summary>
        public float Yaw { get; init; }
        public float Size { get; init; } = 1;
        /// <summary>Mirrors actors that face left, so that the open side of the stance faces the camera.</summary>
        public bool Mirror { get; init; }
        public float Matte { get; init; }
    }

    internal sealed record Effect
    {
        public string Kind { get; init; } = "";
        /// <summary>The age of the effect in frames.</summary>
        public float Frame { get; init; }
        public Vector3 At { get; init; }
        /// <summary>The end of a beam.</summary>
        public Vector3? To { get; init; }
        public float Size { get; init; } = 1;
        public float Turn { get; init; }
        public bool Left { get; init; }
        public string Colour { get; init; } = "";
        public int Seed { get; init; } = 1;
        /// <summary>The index of the actor that it tints.</summary>
        public int? Actor { get; init; }
        /// <summary>The actor's joint that a trail follows.</summary>
        public string? Joint { get; init; }
    }

    /// <summary>A movable part of a level.</summary>
    internal sealed record Part(string Name, Vector3 At, float Turn = 0, float Size = 1, float Phase = 0);

    /// <summary>Converts lane coordinates to the world, where the lane's camera looks along -x.</summary>
    public static Vector3 LaneToWorld(float x, float y, float z) => new(z, y, x);

    private sealed class LanePoint : JsonConverter<Vector3>
    {
        public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
            => JsonSerializer.Deserialize<float[]>(ref reader) is [var x, var y, var z]
                ? LaneToWorld(x, y, z)
                : throw new JsonException("a point has three numbers");

        public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options)
            => throw new NotSupportedException();
    }
}
