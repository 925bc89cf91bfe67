using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>Where a piece or a part stands, in the world: the lane runs along +z, the camera looks from +x.</summary>
public readonly record struct PlacedPiece(string Piece, Vector3 Position, float Yaw, float Size);

/// <summary>A level layout that comes with the place: its atmosphere, scenery and movable parts.</summary>
public sealed record PlaceLevel(Atmosphere Atmosphere, PlacedPiece[] Pieces, PlacedPiece[] Parts);

/// <summary>One world of the game: its atmospheres, the pieces it is built from, movable parts, and levels put together from them.</summary>
public sealed class Place
{
    private static readonly Dictionary<string, Place?> CachedPlaces = [];

    private readonly PlaceData data;

    public string Name { get; }
    public Model Model { get; }
    public IReadOnlyDictionary<string, Atmosphere> Atmospheres { get; }
    public IReadOnlyList<PlaceLevel> Levels { get; }

    private Place(string name, PlaceData data, Model model)
    {
        Name = name;
        this.data = data;
        Model = model;
        Atmospheres = data.Airs.ToDictionary(pair => pair.Key, pair => ToAtmosphere(pair.Value));
        Levels = [.. data.Levels.Select(level => new PlaceLevel(
            Atmospheres[level.Air],
            ToPlacedPieces(level.Pieces, baseYaw: 90),
            ToPlacedPieces(level.Parts, baseYaw: 0)))];
    }

    internal static void Reset() => CachedPlaces.Clear();

    /// <summary>The place of that name below "Places"; null when there is none.</summary>
    public static Place? Load(string name)
    {
        if (CachedPlaces.TryGetValue(name, out var cachedPlace)) return cachedPlace;
        Place? place = null;
        var file = Path.Combine(Content.Folder, "Places", name + ".json");
        try
        {
            var data = JsonSerializer.Deserialize(File.ReadAllBytes(file), PlaceJson.Default.PlaceData);
            if (data != null && Content.Model("Places/" + name) is { } model) place = new Place(name, data, model);
        }
        // A damaged file can cause any exception. The game goes on without the place.
        catch (Exception error)
        {
            Log.Error($"the place {name} can't be read: {error.Message}");
        }
        CachedPlaces[name] = place;
        return place;
    }

    /// <summary>Puts a piece into the world; null when the place has none of that name.</summary>
    public SceneObject? CreatePiece(in PlacedPiece placement, Transform? parent = null)
    {
        if (!data.Pieces.TryGetValue(placement.Piece, out var piece))
        {
            Log.Error($"the place {Name} has no piece {placement.Piece}");
            return null;
        }
        var obj = new SceneObject(placement.Piece, parent);
        obj.Transform.LocalPosition = placement.Position;
        obj.Transform.LocalAngles = new Vector3(0, placement.Yaw, 0);
        obj.Transform.LocalScale = new Vector3(placement.Size);
        var renderer = obj.Add<MeshRenderer>();
        renderer.model = Model;
        renderer.part = piece.Mesh;
        if (piece.Sway is [var x, var y, var z, var seconds])
        {
            var swayMotion = obj.Add<PieceMotion>();
            swayMotion.sway = new Vector3(z, y, x);
            swayMotion.seconds = seconds;
        }
        if (piece.Spin is [var axleX, var axleY, var speed])
        {
            var spinMotion = obj.GetOrAdd<PieceMotion>();
            spinMotion.axle = new Vector3(-axleX, axleY, 0);
            spinMotion.speed = -speed;
        }
        return obj;
    }

    /// <summary>Puts all pieces of a level below one object.</summary>
    public SceneObject CreateLevel(PlaceLevel level)
    {
        var root = new SceneObject(Name);
        foreach (var placement in level.Pieces) CreatePiece(placement, root.Transform);
        return root;
    }

    internal PlaceData.Limb[]? LimbsOf(string part) => data.Parts.GetValueOrDefault(part);

    /// <summary>
    /// Converts positions from the file to the world. Pieces are rotated by 90 degrees to face the camera; a <see cref="PlacePart"/> does
    /// this with its limbs itself.
    /// </summary>
    private static PlacedPiece[] ToPlacedPieces(PlaceData.Stand[] stands, float baseYaw) => Array.ConvertAll(stands, stand =>
    {
        var position = new Vector3(stand.Z, stand.Y, stand.X);
        return new PlacedPiece(stand.Piece ?? "", position, baseYaw - stand.Turn, stand.Size);
    });

    private static Atmosphere ToAtmosphere(PlaceData.Light light)
    {
        Color.TryParse(light.MoteTint, out var moteTint);
        return new Atmosphere
        {
            SunDirection = ToVector(light.Sun),
            SunTint = ToVector(light.SunTint),
            ShadeTint = ToVector(light.Shade),
            FogColor = ToVector(light.Haze),
            SkyColor = ToVector(light.Top),
            RimTint = ToVector(light.Rim),
            FogRange = new Vector2(light.Reach[0], light.Reach[1]),
            LitWindows = light.Lamps,
            BackgroundTint = ToVector(light.Back),
            Sky = (SkyKind)light.Sky,
            CloudStrength = 1,
            CloudHeight = light.Clouds,
            AccentColor = ToVector(light.Accent),
            Motes = light.Motes,
            MoteTint = new Vector3(moteTint.R, moteTint.G, moteTint.B),
        };
    }

    internal static Vector3 ToVector(float[] v) => new(v[0], v[1], v[2]);
}
