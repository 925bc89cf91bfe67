using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// The contents of a place's file: x along the lane, y up, z towards the camera. <see cref="Place"/> converts them to the world's axes.
/// </summary>
internal sealed record PlaceData(
    Dictionary<string, PlaceData.Light> Airs,
    Dictionary<string, PlaceData.Piece> Pieces,
    Dictionary<string, PlaceData.Limb[]> Parts,
    PlaceData.Level[] Levels)
{
    internal sealed record Light(float[] Sun, float[] SunTint, float[] Shade, float[] Haze, float[] Top, float[] Rim, float[] Reach, float Lamps,
        float[] Back, int Sky, float[] Accent, string Motes, string MoteTint, float Clouds = 1);

    /// <summary>Sway: how far along x, y, z, and the seconds of a full swing. Spin: the axle's x and y, degrees a second.</summary>
    internal sealed record Piece(int Mesh, float[]? Sway, float[]? Spin);

    internal sealed record Limb(string Piece, float[] Move, float[] Turn, float[] Pivot, float[] Grow, float[] End, float First, float Last,
        float Seconds);

    internal sealed record Stand(string Piece, float X, float Y, float Z, float Turn = 0, float Size = 1);

    internal sealed record Level(string Air, Stand[] Pieces, Stand[] Parts);
}

[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
[JsonSerializable(typeof(PlaceData))]
internal sealed partial class PlaceJson : JsonSerializerContext;
