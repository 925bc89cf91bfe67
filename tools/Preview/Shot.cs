using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Preview;

/// <summary>
/// One picture: what stands where, in which pose, seen from where. Points and directions are told as the lane's camera sees them: x along
/// the lane, y up, z towards the camera. Frames count 30 a second.
/// </summary>
internal sealed record Shot
{
    private static readonly JsonSerializerOptions Format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new LanePoint() },
    };

    public int[] Size { get; init; } = [1280, 720];
    /// <summary>The world behind it; level parts without one are those that all worlds share.</summary>
    public string? Place { get; init; }
    /// <summary>Which of the place's levels is seen; none leaves the plain ground of a studio.</summary>
    public int? Level { get; init; }
    /// <summary>How far along the lane all the rest stands.</summary>
    public float X { get; init; }
    /// <summary>With the level's own boards, doors and traps.</summary>
    public bool Route { get; init; }
    /// <summary>Actors alone on a clear ground, for portraits. The view has to be flat.</summary>
    public bool Clear { get; init; }
    /// <summary>How thick outlines are: small pictures need more.</summary>
    public float Outline { get; init; } = 1;
    /// <summary>Left out, a single model fills the picture and a place is seen as in a fight.</summary>
    public View? Camera { get; init; }
    public Actor[] Actors { get; init; } = [];
    public Effect[] Effects { get; init; } = [];
    public Part[] Parts { get; init; } = [];

    /// <summary>All pictures that a file describes, by the names of the files to write.</summary>
    public static Dictionary<string, Shot> Read(string path)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, Shot>>(File.ReadAllBytes(path), Format) ?? [];
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            Log.Error($"{path}: {error.Message}");
            return [];
        }
    }

    internal sealed record View
    {
        public Vector3 At { get; init; } = Lane(0, 0.5f, 5.2f);
        public Vector3 To { get; init; } = Lane(0, 1.2f, 0);
        public float Angle { get; init; } = 34;
        /// <summary>Height of the view in units when it has no perspective.</summary>
        public float Flat { get; init; }
        public float Tilt { get; init; }
        /// <summary>A joint of the first actor from which both points are counted.</summary>
        public string? On { get; init; }
    }

    internal sealed record Actor
    {
        public string Model { get; init; } = "";
        public string Clip { get; init; } = "idle";
        public float Frame { get; init; }
        public Vector3 At { get; init; }
        /// <summary>0 looks into the camera, 90 along the lane.</summary>
        public float Yaw { get; init; }
        public float Size { get; init; } = 1;
        /// <summary>For all who face left, so that the open side of the stance meets the camera.</summary>
        public bool Mirror { get; init; }
        public float Matte { get; init; }
    }

    internal sealed record Effect
    {
        public string Kind { get; init; } = "";
        /// <summary>Its age.</summary>
        public float Frame { get; init; }
        public Vector3 At { get; init; }
        /// <summary>Where beams end.</summary>
        public Vector3? To { get; init; }
        public float Size { get; init; } = 1;
        public float Turn { get; init; }
        public bool Left { get; init; }
        public string Colour { get; init; } = "";
        public int Seed { get; init; } = 1;
        /// <summary>The number of the actor that it colours.</summary>
        public int? Actor { get; init; }
        /// <summary>The actor's joint that a trail follows.</summary>
        public string? Joint { get; init; }
    }

    /// <summary>A movable part of a level.</summary>
    internal sealed record Part(string Name, Vector3 At, float Turn = 0, float Size = 1, float Phase = 0);

    /// <summary>The lane's camera looks along the world's -x.</summary>
    public static Vector3 Lane(float x, float y, float z) => new(z, y, x);

    private sealed class LanePoint : JsonConverter<Vector3>
    {
        public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
            => JsonSerializer.Deserialize<float[]>(ref reader) is [var x, var y, var z]
                ? Lane(x, y, z)
                : throw new JsonException("a point has three numbers");

        public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options)
            => throw new NotSupportedException();
    }
}
