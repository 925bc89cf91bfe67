using System.Numerics;

namespace LevelMaker;

/// <summary>Parses a level's text: each line is a word followed by values. README.md lists them.</summary>
internal sealed class LevelText
{
    private const float SpringSpeed = 11;

    private readonly string name;
    private readonly List<OrganData> organs = [];
    private readonly List<PrefabInfoData> objects = [];
    private readonly List<PrefabInfoData> pieces = [];
    private readonly List<SpringPathData> springs = [];
    private readonly List<SokobanBoxData> boxes = [];
    private readonly List<FieldText> fields = [];
    private readonly List<MoveModeChangeData> moveModeChanges = [];
    private readonly List<WindChangeData> windChanges = [];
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
        var (ownPrefix, otherPrefix) = isHard ? ("hard ", "easy ") : ("easy ", "hard ");
        foreach (var text in lines)
        {
            lineNumber++;
            var line = text.Split('#')[0].Trim();
            if (line.StartsWith(otherPrefix, StringComparison.Ordinal)) continue;
            if (line.StartsWith(ownPrefix, StringComparison.Ordinal)) line = line[ownPrefix.Length..];
            if (line != "") ReadLine(new WordReader(line, Fail));
        }
        if (colliders.birthPoint == null) Fail("nothing says where the hero starts");
        colliders.grounds = [.. Ground.Grounds];
        colliders.door = Ground.Walls;
        colliders.organDatas = [.. organs];
        colliders.modeChanges = [.. moveModeChanges];
        colliders.windChanges = [.. windChanges];
        scenery.pieces = [.. Ground.Scenery, .. pieces];
        Segment = new Segment
        {
            colliders = [colliders],
            enemys = [new EnemyGroupData { enemyCreat = [.. fields.Select(static field => field.Data)] }],
            // The main group must come last, because a scene's tint applies to the last group.
            builds =
            [
                .. streams,
                new BuildGroupData { notBuilds = [.. objects], springPaths = [.. springs], sokobanBoxs = [.. boxes], scenery = scenery },
            ],
        };
    }

    private void ReadLine(WordReader words)
    {
        switch (words.Next())
        {
            case "place": ReadPlace(words); break;
            case "road": road = new Road(words); break;
            case "ledge": Ground.AddLedge(words.NextNumber(), words.NextNumber(), words.NextNumber()); break;
            case "start": colliders.birthPoint = TransformAt(GroundPosition(words.NextNumber())); break;
            case "goal": colliders.roadEnd = ReadTriggerZone(words); break;
            case "field":
                fields.Add(new FieldText(words, Ground));
                // Posts at both ends mark a field from afar.
                pieces.Add(PrefabAt("field_door", GroundPosition(fields[^1].From)));
                pieces.Add(PrefabAt("field_door", GroundPosition(fields[^1].To)));
                break;
            case "wave":
                if (fields.Count == 0) Fail("a wave needs a field before it");
                fields[^1].AddWave(words);
                break;
            case "touch": organs.Add(TouchText.Read(words, Ground)); break;
            case "lift": organs.Add(TouchText.ReadLift(words, Ground)); break;
            case "rain": organs.AddRange(TouchText.ReadRain(words, Ground)); break;
            case "spring": springs.Add(ReadSpring(words)); break;
            case "box": boxes.Add(new SokobanBoxData { prefabInfo = ReadObject("PushBox", words, height: 0.5f) }); break;
            case "thing": objects.Add(ReadObject(words.Next(), words)); break;
            case "put": pieces.Add(ReadPiece(words)); break;
            case "stream": streams.AddRange(StreamText.Read(words, scenery.place, Ground)); break;
            case "gait":
                moveModeChanges.Add(new MoveModeChangeData
                {
                    selfData = ReadTriggerZone(words), moveMode = words.ToEnum<PlayerMoveMode>(words.Next()),
                });
                break;
            case "wind":
                windChanges.Add(new WindChangeData
                {
                    selfData = ReadTriggerZone(words), windDirection = words.ToEnum<WindDirection>(words.Next()),
                });
                break;
            case var unknownWord: Fail($"there is nothing called {unknownWord}"); break;
        }
    }

    /// <summary>"place harbour 0 noon without great_wheel": the scenery and the light.</summary>
    private void ReadPlace(WordReader words)
    {
        scenery.place = words.Next();
        scenery.level = (int)words.NextNumber();
        scenery.air = words.Next();
        scenery.without = words.TextAfter("without")?.Split(',') ?? [];
        scenery.rising = words.NumberAfter("rising", 0);
        if (Place.Load(scenery.place) is not { } place || scenery.level >= place.Levels.Count)
        {
            Fail($"there is no place {scenery.place} {scenery.level}");
            return;
        }
        if (!place.Atmospheres.TryGetValue(scenery.air, out var atmosphere))
        {
            Fail($"{scenery.place} has only {string.Join(", ", place.Atmospheres.Keys)}");
            return;
        }
        var color = atmosphere.FogColor;
        var fogRange = atmosphere.FogRange * 100;
        colliders.fogSetting = new FogSettingData
        {
            fogColor = new Color(color.X, color.Y, color.Z), startDis = (int)fogRange.X, endDis = (int)fogRange.Y,
        };
    }

    /// <summary>
    /// "thing WeakWall 43": a template, on the ground by default; height, distance to the camera and rotation may follow. "long 2" stretches it.
    /// </summary>
    private PrefabInfoData ReadObject(string template, WordReader words, float height = 0)
    {
        var position = GroundPosition(words.NextNumber());
        position.Y += height + words.NextNumberOr(0);
        position.X = words.NextNumberOr(0);
        var prefab = PrefabAt(template, position, new Vector3(0, words.NextNumberOr(0), 0));
        prefab.transformData!.localScale.Z = words.NumberAfter("long", 1);
        return prefab;
    }

    /// <summary>"spring 34 46": throws the hero from one position to the other. "over 2" sets the height above both.</summary>
    private SpringPathData ReadSpring(WordReader words)
    {
        var (start, end) = (GroundPosition(words.NextNumber()), GroundPosition(words.NextNumber()));
        var topY = Math.Max(start.Y, end.Y) + words.NumberAfter("over", 2.2f);
        var rise = topY - start.Y;
        var offset = end - start;
        Vector3[] points =
            [new(0, 0.2f, 0), (offset * 0.3f) with { Y = rise }, (offset * 0.7f) with { Y = rise }, offset + new Vector3(0, 0.05f, 0)];
        return new SpringPathData
        {
            prefabInfo = PrefabAt("HeroSpring", start), pathPointTFs = [.. points.Select(point => TransformAt(point))],
            moveTm = 0.5f + offset.Length() / SpringSpeed, notAlong = true,
        };
    }

    /// <summary>"put great_wheel 70 0 -5.2 1.9": a piece of scenery; size and rotation are optional.</summary>
    private static PrefabInfoData ReadPiece(WordReader words)
    {
        var piece = words.Next();
        var (z, y, x) = (words.NextNumber(), words.NextNumber(), words.NextNumber());
        var size = words.NextNumberOr(1);
        var transform = TransformAt(new Vector3(x, y, z), new Vector3(size), new Vector3(0, -words.NextNumberOr(0), 0));
        return new PrefabInfoData { buildName = piece, transformData = transform };
    }

    /// <summary>A thin zone across the road.</summary>
    private TransformData ReadTriggerZone(WordReader words)
        => TransformAt(GroundPosition(words.NextNumber()) + new Vector3(0, 2, 0), new Vector3(3, 4, 0.5f));

    private Vector3 GroundPosition(float z) => PositionOnRoad(Ground, z);

    internal static Vector3 PositionOnRoad(Road road, float z) => new(0, road.HeightAt(z), z);

    internal static TransformData TransformAt(Vector3 position, Vector3? scale = null, Vector3 angles = default)
        => new() { localPosition = position, localScale = scale ?? Vector3.One, localRotation = angles };

    internal static PrefabInfoData PrefabAt(string template, Vector3 position, Vector3 angles = default)
        => new() { buildName = template, transformData = TransformAt(position, null, angles) };

    private void Fail(string message) => throw new FormatException($"Levels/{name}.txt({lineNumber}): {message}");
}
