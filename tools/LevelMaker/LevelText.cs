using System.Numerics;

namespace LevelMaker;

/// <summary>Parses a level's text: each line is a word followed by values. README.md lists them.</summary>
internal sealed class LevelText
{
    private const string EasyOnly = "easy ";
    private const string HardOnly = "hard ";
    private const float SpringSpeed = 11;

    private readonly string name;
    private readonly List<OrganData> organs = [];
    private readonly List<PrefabInfoData> things = [];
    private readonly List<PrefabInfoData> pieces = [];
    private readonly List<SpringPathData> springs = [];
    private readonly List<SokobanBoxData> boxes = [];
    private readonly List<FieldText> fields = [];
    private readonly List<MoveModeChangeData> gaits = [];
    private readonly List<WindChangeData> winds = [];
    private readonly List<BuildGroupData> streams = [];
    private readonly ColliderGroupData colliders = new();
    private readonly LevelSceneryData scenery = new();
    private Road? road;
    private int lineNumber;

    private Road Ground
    {
        get
        {
            if (road == null) Fail("the road comes first");
            return road!;
        }
    }

    public Segment Segment { get; }

    public LevelText(string name, string[] lines, bool isHard)
    {
        this.name = name;
        foreach (var text in lines)
        {
            lineNumber++;
            var line = text.Split('#')[0].Trim();
            if (line.StartsWith(isHard ? EasyOnly : HardOnly, StringComparison.Ordinal)) continue;
            if (line.StartsWith(isHard ? HardOnly : EasyOnly, StringComparison.Ordinal)) line = line[HardOnly.Length..];
            if (line != "") Read(new WordReader(line, Fail));
        }
        if (colliders.birthPoint == null) Fail("nothing says where the hero starts");
        colliders.grounds = [.. Ground.Grounds];
        colliders.door = Ground.Walls;
        colliders.organDatas = [.. organs];
        colliders.modeChanges = [.. gaits];
        colliders.windChanges = [.. winds];
        scenery.pieces = [.. Ground.Looks, .. pieces];
        Segment = new Segment
        {
            colliders = [colliders], enemys = [new EnemyGroupData { enemyCreat = [.. fields.Select(static field => field.Field)] }],
            // The main group must come last, because a scene's tint applies to the last group.
            builds = [.. streams, new BuildGroupData { notBuilds = [.. things], springPaths = [.. springs], sokobanBoxs = [.. boxes], scenery = scenery }],
        };
    }

    private void Read(WordReader words)
    {
        switch (words.Next())
        {
            case "place": ReadPlace(words); break;
            case "road": road = new Road(words); break;
            case "ledge": Ground.AddLedge(words.Number(), words.Number(), words.Number()); break;
            case "start": colliders.birthPoint = At(OnGround(words.Number())); break;
            case "goal": colliders.roadEnd = At(OnGround(words.Number()) + new Vector3(0, 2, 0), new Vector3(3, 4, 0.5f)); break;
            case "field":
                fields.Add(new FieldText(words, Ground));
                // Posts at both ends mark a field from afar.
                pieces.Add(Part("field_door", OnGround(fields[^1].From)));
                pieces.Add(Part("field_door", OnGround(fields[^1].To)));
                break;
            case "wave":
                if (fields.Count == 0) Fail("a wave needs a field before it");
                fields[^1].AddWave(words);
                break;
            case "touch": organs.Add(TouchText.Read(words, Ground)); break;
            case "lift": organs.Add(TouchText.ReadLift(words, Ground)); break;
            case "rain": organs.AddRange(TouchText.ReadRain(words, Ground)); break;
            case "spring": springs.Add(ReadSpring(words)); break;
            case "box": boxes.Add(new SokobanBoxData { prefabInfo = ReadPart("PushBox", words, up: 0.5f) }); break;
            case "thing": things.Add(ReadPart(words.Next(), words)); break;
            case "put": pieces.Add(ReadPiece(words)); break;
            case "stream": streams.AddRange(StreamText.Read(words, scenery.place, Ground)); break;
            case "gait": gaits.Add(new MoveModeChangeData { selfData = Zone(words), moveMode = words.ToName<PlayerMoveMode>(words.Next()) }); break;
            case "wind": winds.Add(new WindChangeData { selfData = Zone(words), windDirection = words.ToName<WindDirection>(words.Next()) }); break;
            case var other: Fail($"there is nothing called {other}"); break;
        }
    }

    /// <summary>"place harbour 0 noon without great_wheel": the scenery and the light.</summary>
    private void ReadPlace(WordReader words)
    {
        (scenery.place, scenery.level, scenery.air) = (words.Next(), (int)words.Number(), words.Next());
        scenery.without = words.TextAfter("without")?.Split(',') ?? [];
        scenery.rising = words.After("rising", 0);
        if (Place.Load(scenery.place) is not { } place || scenery.level >= place.Levels.Count) Fail($"there is no place {scenery.place} {scenery.level}");
        else if (!place.Atmospheres.TryGetValue(scenery.air, out var air)) Fail($"{scenery.place} has only {string.Join(", ", place.Atmospheres.Keys)}");
        else
        {
            var (colour, range) = (air.FogColour, air.FogRange * 100);
            colliders.fogSetting = new FogSettingData
            {
                fogColor = new Color(colour.X, colour.Y, colour.Z), startDis = (int)range.X, endDis = (int)range.Y,
            };
        }
    }

    /// <summary>
    /// "thing WeakWall 43": a template, on the ground by default; height, distance to the camera and rotation may follow. "long 2" stretches it.
    /// </summary>
    private PrefabInfoData ReadPart(string template, WordReader words, float up = 0)
    {
        var place = OnGround(words.Number());
        place.Y += up + words.NumberOr(0);
        place.X = words.NumberOr(0);
        var part = Part(template, place, new Vector3(0, words.NumberOr(0), 0));
        part.transformData!.localScale.Z = words.After("long", 1);
        return part;
    }

    /// <summary>"spring 34 46": throws the hero from one position to the other. "over 2" sets the height above both.</summary>
    private SpringPathData ReadSpring(WordReader words)
    {
        var (from, to) = (OnGround(words.Number()), OnGround(words.Number()));
        var top = Math.Max(from.Y, to.Y) + words.After("over", 2.2f);
        var way = to - from;
        Vector3[] points = [new(0, 0.2f, 0), (way * 0.3f) with { Y = 0 }, (way * 0.7f) with { Y = 0 }, way + new Vector3(0, 0.05f, 0)];
        points[1].Y = points[2].Y = top - from.Y;
        return new SpringPathData
        {
            prefabInfo = Part("HeroSpring", from), pathPointTFs = [.. points.Select(point => At(point))],
            moveTm = 0.5f + way.Length() / SpringSpeed, notAlong = true,
        };
    }

    /// <summary>"put great_wheel 70 0 -5.2 1.9": a piece of scenery; size and rotation are optional.</summary>
    private static PrefabInfoData ReadPiece(WordReader words)
    {
        var piece = words.Next();
        var (along, up, near) = (words.Number(), words.Number(), words.Number());
        var size = words.NumberOr(1);
        var place = At(new Vector3(near, up, along), new Vector3(size), new Vector3(0, -words.NumberOr(0), 0));
        return new PrefabInfoData { buildName = piece, transformData = place };
    }

    private TransformData Zone(WordReader words) => At(OnGround(words.Number()) + new Vector3(0, 2, 0), new Vector3(3, 4, 0.5f));

    private Vector3 OnGround(float along) => OnRoad(Ground, along);

    internal static Vector3 OnRoad(Road road, float along) => new(0, road.HeightAt(along), along);

    internal static TransformData At(Vector3 place, Vector3? scale = null, Vector3 angles = default)
        => new() { localPosition = place, localScale = scale ?? Vector3.One, localRotation = angles };

    internal static PrefabInfoData Part(string template, Vector3 place, Vector3 angles = default)
        => new() { buildName = template, transformData = At(place, null, angles) };

    private void Fail(string message) => throw new FormatException($"Levels/{name}.txt({lineNumber}): {message}");
}
