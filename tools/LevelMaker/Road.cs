using System.Numerics;

namespace LevelMaker;

/// <summary>
/// "road 0 20 23:1.5 50 53:0 80": the ground from wall to wall. Each number ends a section; ":" sets the height, which holds until the next one. A
/// change of height makes a slope, or a step if both are at the same position.
/// </summary>
internal sealed class Road
{
    private const float Depth = 3.3f;
    private const float Thickness = 1;
    private const float WallHeight = 6;
    private const float PartLength = 2;
    private const float SlopeRise = 1.5f;
    private const float BoardThickness = 0.5f;
    private const float PillarHeight = 1.5f;
    private const float PillarSpacing = 4;
    private const float LedgeThickness = 0.2f;
    private const float SpringSpeed = 6;
    /// <summary>The distance between a platform and the springs beside it.</summary>
    private const float SpringDistance = 0.8f;

    private readonly List<(float From, float To, float StartY, float EndY)> sections = [];
    private readonly List<(float From, float To, float Y)> ledges = [];

    public List<GroundData> Grounds { get; } = [];
    /// <summary>The scenery pieces that make raised ground visible.</summary>
    public List<PrefabInfoData> Scenery { get; } = [];
    public DoorsOfLevelData Walls { get; }

    public Road(WordReader words)
    {
        var leftEnd = ReadPoint(words, 0);
        var (start, y) = leftEnd;
        while (words.HasMore)
        {
            var (end, nextY) = ReadPoint(words, y);
            if (end < start) words.Fail($"the road runs back from {start} to {end}");
            if (end > start) AddSection(start, end, y, nextY);
            start = end;
            y = nextY;
        }
        Walls = new DoorsOfLevelData { leftDoor = AddWall(leftEnd), rightDoor = AddWall((start, y)) };
    }

    /// <summary>The height of the ground at a position, limited by the walls.</summary>
    public float HeightAt(float z)
    {
        var section = sections.Find(section => z < section.To);
        if (section == default) section = sections[^1];
        return float.Lerp(section.StartY, section.EndY, Math.Clamp((z - section.From) / (section.To - section.From), 0, 1));
    }

    /// <summary>The height where someone who falls there lands, including platforms.</summary>
    public float SurfaceHeightAt(float z)
        => ledges.Where(ledge => ledge.From <= z && z <= ledge.To).Select(static ledge => ledge.Y).Append(HeightAt(z)).Max();

    public bool HasLedge(float start, float end) => ledges.Exists(ledge => ledge.From < end && start < ledge.To);

    /// <summary>Monsters fight only heroes on the same section, so a field must lie within one.</summary>
    public bool IsFlat(float start, float end)
        => sections.Exists(section => section.StartY == section.EndY && section.From <= start && end <= section.To);

    /// <summary>"ledge 31 35 3": a platform that can be passed from below. Springs take monsters up at both ends.</summary>
    public void AddLedge(float start, float end, float y)
    {
        ledges.Add((start, end, y));
        var slab = SlabTransform(start, end, y, LedgeThickness);
        Grounds.Add(new GroundData
        {
            selfData = slab, penetratable = true, leftSpring = CreateSpring(slab, y, side: -1), rightSpring = CreateSpring(slab, y, side: 1),
        });
        AddRow("ledge", start, end, y);
    }

    private static (float Z, float Y) ReadPoint(WordReader words, float y)
    {
        var parts = words.Next().Split(':');
        return (words.ToNumber(parts[0]), parts.Length > 1 ? words.ToNumber(parts[1]) : y);
    }

    private void AddSection(float start, float end, float startY, float endY)
    {
        sections.Add((start, end, startY, endY));
        if (startY == endY)
        {
            Grounds.Add(new GroundData { selfData = SlabTransform(start, end, startY, startY + Thickness) });
            if (startY > 0) AddDeck(start, end, startY);
            return;
        }
        AddSlope(start, end, startY, endY);
    }

    private void AddSlope(float start, float end, float startY, float endY)
    {
        var slope = new Vector3(0, endY - startY, end - start);
        var rotation = EulerAngles.RotationToward(slope, Vector3.UnitY);
        var center = new Vector3(0, (startY + endY) / 2, (start + end) / 2) - Vector3.Transform(Vector3.UnitY, rotation) * Thickness / 2;
        var size = new Vector3(Depth, Thickness, slope.Length());
        Grounds.Add(new GroundData { selfData = LevelText.TransformAt(center, size, EulerAngles.Of(rotation)) });
        var count = Math.Max(1, (int)MathF.Round(MathF.Abs(endY - startY) / SlopeRise));
        for (var i = 0; i < count; i++)
        {
            float startFraction = i / (float)count, endFraction = (i + 1f) / count;
            float stepStart = float.Lerp(start, end, startFraction), stepEnd = float.Lerp(start, end, endFraction);
            var baseY = Math.Min(float.Lerp(startY, endY, startFraction), float.Lerp(startY, endY, endFraction));
            Scenery.Add(LevelText.PrefabAt("slope", new Vector3(0, baseY, (stepStart + stepEnd) / 2), new Vector3(0, endY > startY ? 0 : 180, 0)));
            AddBases(stepStart, stepEnd, baseY);
        }
    }

    /// <summary>Raised ground stands on pillars, so that the city is visible below. A step needs a solid front.</summary>
    private void AddDeck(float start, float end, float y)
    {
        AddRow("board", start, end, y);
        if (sections.Count > 1 && sections[^2].EndY < y) AddBases(start, start + PartLength, y - BoardThickness);
        for (var z = start + PillarSpacing / 2; z < end; z += PillarSpacing)
        {
            for (var baseY = y - PillarHeight; baseY > -PillarHeight; baseY -= PillarHeight)
            {
                Scenery.Add(LevelText.PrefabAt("pillar", new Vector3(0, Math.Max(baseY, 0), z)));
            }
        }
    }

    private void AddBases(float start, float end, float top)
    {
        for (var y = top; y > 0.01f; y--) AddRow("base", start, end, Math.Max(y - 1, 0));
    }

    /// <summary>Places parts of equal length side by side; the last two overlap if they don't fit exactly.</summary>
    private void AddRow(string pieceName, float start, float end, float y)
    {
        for (var z = start; z < end - 0.01f; z += PartLength)
        {
            var partEnd = Math.Min(z + PartLength, end);
            var partCenter = Math.Max(partEnd - PartLength / 2, start + PartLength / 2);
            Scenery.Add(LevelText.PrefabAt(pieceName, new Vector3(0, y, partCenter)));
        }
    }

    private TransformData AddWall((float Z, float Y) end)
    {
        Scenery.Add(LevelText.PrefabAt("end_wall", new Vector3(0, end.Y, end.Z)));
        if (end.Y > 0) AddBases(end.Z - PartLength / 2, end.Z + PartLength / 2, end.Y);
        return LevelText.TransformAt(new Vector3(0, end.Y + WallHeight / 2, end.Z), new Vector3(Depth, WallHeight, 0.4f));
    }

    private static TransformData SlabTransform(float start, float end, float top, float thickness)
        => LevelText.TransformAt(new Vector3(0, top - thickness / 2, (start + end) / 2), new Vector3(Depth, thickness, end - start));

    /// <summary>The parent's scale would stretch the spring, so it is reversed here.</summary>
    private EnemySpringPathData CreateSpring(TransformData board, float y, int side)
    {
        var size = board.localScale;
        var end = side * size.Z / 2;
        var baseY = HeightAt(board.localPosition.Z + end + side * SpringDistance);
        var rise = y - baseY;
        return new EnemySpringPathData
        {
            selfData = LevelText.TransformAt(new Vector3(0, baseY - board.localPosition.Y, end + side * SpringDistance) / size, Vector3.One / size),
            pathPointTFs =
            [
                LevelText.TransformAt(new Vector3(0, 0.3f, 0), new Vector3(1, 0.6f, 0.6f)),
                LevelText.TransformAt(new Vector3(0, rise * 2 + 1, -side * 0.6f)),
                LevelText.TransformAt(new Vector3(0, rise + 0.05f, -side * 1.6f)),
            ],
            speed = SpringSpeed,
        };
    }
}
