namespace Game.Battle;

public sealed class LevelSceneryData : IDataSerializable
{
    /// <summary>A value of <see cref="level"/>: use only the pieces named here, and leave the light as it is.</summary>
    public const int PiecesOnly = -1;

    public string place = "";
    /// <summary>Which of the place's own levels provides the pieces and the light.</summary>
    public int level;
    /// <summary>Name of an atmosphere of the place, which replaces the one of that level.</summary>
    public string air = "";
    /// <summary>Pieces that are left out.</summary>
    public string[] without = [];
    /// <summary>Further pieces of the place.</summary>
    public PrefabInfoData[] pieces = [];
    /// <summary>Units per second by which the place's own pieces rise once the ground moves, so that the road seems to sink.</summary>
    public float rising;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("place", ref place);
        data.Serialize("level", ref level);
        data.Serialize("air", ref air);
        data.Serialize("without", ref without);
        data.Serialize("pieces", ref pieces);
        data.Serialize("rising", ref rising);
    }
}

/// <summary>Scenery around the road and the atmosphere that a place provides for a level.</summary>
public sealed class LevelScenery : Component, IStorage<LevelSceneryData>
{
    /// <summary>Turns the pieces towards the camera.</summary>
    private const float AngleToCamera = 90;
    /// <summary>The rising ends when the lowest piece is this far below the road.</summary>
    private const float MinDepthBelowRoad = 1.5f;

    /// <summary>Name of the place that provides the whole scenery; empty if only single pieces are used.</summary>
    public string Place => data.level == LevelSceneryData.PiecesOnly ? "" : data.place;

    private LevelSceneryData data = new();
    private Transform? surroundings;
    private float rising;
    private float maxY;
    private bool isMoving;

    /// <summary>Returns the record as it was loaded. Changes in the scene aren't exported.</summary>
    public LevelSceneryData Serialize() => data;

    public void Deserialize(LevelSceneryData data)
    {
        this.data = data;
        if (Engine.Place.Load(data.place) is not { } place) return;
        if (data.level < LevelSceneryData.PiecesOnly || data.level >= place.Levels.Count)
        {
            Log.Error($"the place {data.place} has no level {data.level}");
            return;
        }
        if (data.level != LevelSceneryData.PiecesOnly) UsePlaceLevel(place, place.Levels[data.level], data);
        foreach (var piece in data.pieces)
        {
            if (piece.transformData is not { } transform) continue;
            var angle = AngleToCamera + transform.localRotation.Y;
            place.CreatePiece(new PlacedPiece(piece.buildName, transform.localPosition, angle, transform.localScale.X), Transform);
        }
    }

    protected override void Update()
    {
        if (!isMoving || surroundings == null) return;
        var position = surroundings.Position;
        surroundings.Position = position with { Y = Math.Min(position.Y + rising * Time.Step, maxY) };
    }

    private void UsePlaceLevel(Place place, PlaceLevel placeLevel, LevelSceneryData data)
    {
        // A level that names a sky of its own keeps it.
        if (World.First<SkyboxConfig>() == null) DrawWorld.Atmosphere = place.Atmospheres.GetValueOrDefault(data.air, placeLevel.Atmosphere);
        surroundings = new SceneObject("around", Transform).Transform;
        rising = data.rising;
        foreach (var piece in placeLevel.Pieces)
        {
            if (!data.without.Contains(piece.Piece)) place.CreatePiece(piece, surroundings);
        }
        if (rising == 0) return;
        var lowestY = surroundings.Object.GetAllInChildren<MeshRenderer>().Min(static piece => piece.model!.Meshes[piece.part].Min.Y);
        maxY = -lowestY - MinDepthBelowRoad;
        this.Listen(EventTags.StartCycleBG, () => isMoving = true);
    }
}
