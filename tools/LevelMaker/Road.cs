using System.Numerics;

namespace LevelMaker;

/// <summary>
/// "road 0 20 23:1.5 50 53:0 80": the ground from wall to wall. Each number ends a section; ":" sets the height, which holds until the next one. A
/// change of height makes a slope, or a step if both are at the same position.
/// </summary>
internal sealed class Road
{
    private const float Deep = 3.3f;
    private const float Thick = 1;
    private const float WallHeight = 6;
    private const float PartLength = 2;
    private const float SlopeRise = 1.5f;
    private const float BoardThick = 0.5f;
    private const float PillarHeight = 1.5f;
    private const float PillarStep = 4;
    private const float LedgeThick = 0.2f;
    private const float SpringSpeed = 6;

    private readonly List<(float From, float To, float Low, float High)> pieces = [];
    private readonly List<(float From, float To, float Up)> ledges = [];

    public List<GroundData> Grounds { get; } = [];
    /// <summary>The scenery pieces that make raised ground visible.</summary>
    public List<PrefabInfoData> Looks { get; } = [];
    public DoorsOfLevelData Walls { get; }

    public Road(WordReader words)
    {
        var (from, up) = Point(words, 0);
        var walls = new List<(float Along, float Up)> { (from, up) };
        while (words.HasMore)
        {
            var (to, top) = Point(words, up);
            if (to < from) words.Fail($"the road runs back from {from} to {to}");
            if (to > from) Add(from, to, up, top);
            from = to;
            up = top;
        }
        walls.Add((from, up));
        Walls = new DoorsOfLevelData { leftDoor = Wall(walls[0]), rightDoor = Wall(walls[1]) };
    }

    /// <summary>The height of the ground at a position, limited by the walls.</summary>
    public float HeightAt(float along)
    {
        var piece = pieces.Find(piece => along < piece.To);
        if (piece == default) piece = pieces[^1];
        return float.Lerp(piece.Low, piece.High, Math.Clamp((along - piece.From) / (piece.To - piece.From), 0, 1));
    }

    /// <summary>The height where someone who falls there lands, including platforms.</summary>
    public float TopAt(float along)
        => ledges.Where(ledge => ledge.From <= along && along <= ledge.To).Select(static ledge => ledge.Up).Append(HeightAt(along)).Max();

    public bool HasLedge(float from, float to) => ledges.Exists(ledge => ledge.From < to && from < ledge.To);

    /// <summary>Monsters fight only heroes on the same section, so a field must lie within one.</summary>
    public bool IsOnePiece(float from, float to) => pieces.Exists(piece => piece.Low == piece.High && piece.From <= from && to <= piece.To);

    /// <summary>"ledge 31 35 3": a platform that can be passed from below. Springs take monsters up at both ends.</summary>
    public void AddLedge(float from, float to, float up)
    {
        ledges.Add((from, to, up));
        var slab = Slab(from, to, up, LedgeThick);
        Grounds.Add(new GroundData { selfData = slab, penetratable = true, leftSpring = Spring(slab, up, -1), rightSpring = Spring(slab, up, 1) });
        PutRow("ledge", from, to, up);
    }

    private static (float Along, float Up) Point(WordReader words, float up)
    {
        var parts = words.Next().Split(':');
        return (words.ToNumber(parts[0]), parts.Length > 1 ? words.ToNumber(parts[1]) : up);
    }

    private void Add(float from, float to, float low, float high)
    {
        pieces.Add((from, to, low, high));
        if (low == high)
        {
            Grounds.Add(new GroundData { selfData = Slab(from, to, low, low + Thick) });
            if (low > 0) PutDeck(from, to, low);
            return;
        }
        AddSlope(from, to, low, high);
    }

    private void AddSlope(float from, float to, float low, float high)
    {
        var way = new Vector3(0, high - low, to - from);
        var turn = EulerAngles.Look(way, Vector3.UnitY);
        var middle = new Vector3(0, (low + high) / 2, (from + to) / 2) - Vector3.Transform(Vector3.UnitY, turn) * Thick / 2;
        Grounds.Add(new GroundData { selfData = LevelText.At(middle, new Vector3(Deep, Thick, way.Length()), EulerAngles.Of(turn)) });
        var count = Math.Max(1, (int)MathF.Round(MathF.Abs(high - low) / SlopeRise));
        for (var i = 0; i < count; i++)
        {
            var (start, end) = (float.Lerp(from, to, i / (float)count), float.Lerp(from, to, (i + 1f) / count));
            var foot = Math.Min(float.Lerp(low, high, i / (float)count), float.Lerp(low, high, (i + 1f) / count));
            Looks.Add(LevelText.Part("slope", new Vector3(0, foot, (start + end) / 2), new Vector3(0, high > low ? 0 : 180, 0)));
            PutBases(start, end, foot);
        }
    }

    /// <summary>Raised ground stands on pillars, so that the city is visible below. A step needs a solid front.</summary>
    private void PutDeck(float from, float to, float up)
    {
        PutRow("board", from, to, up);
        if (pieces.Count > 1 && pieces[^2].High < up) PutBases(from, from + PartLength, up - BoardThick);
        for (var at = from + PillarStep / 2; at < to; at += PillarStep)
        {
            for (var foot = up - PillarHeight; foot > -PillarHeight; foot -= PillarHeight)
            {
                Looks.Add(LevelText.Part("pillar", new Vector3(0, Math.Max(foot, 0), at)));
            }
        }
    }

    private void PutBases(float from, float to, float top)
    {
        for (var up = top; up > 0.01f; up--) PutRow("base", from, to, Math.Max(up - 1, 0));
    }

    /// <summary>Places parts of equal length side by side; the last two overlap if they don't fit exactly.</summary>
    private void PutRow(string part, float from, float to, float up)
    {
        for (var at = from; at < to - 0.01f; at += PartLength)
        {
            Looks.Add(LevelText.Part(part, new Vector3(0, up, Math.Max(Math.Min(at + PartLength, to) - PartLength / 2, from + PartLength / 2))));
        }
    }

    private TransformData Wall((float Along, float Up) end)
    {
        Looks.Add(LevelText.Part("end_wall", new Vector3(0, end.Up, end.Along)));
        if (end.Up > 0) PutBases(end.Along - PartLength / 2, end.Along + PartLength / 2, end.Up);
        return LevelText.At(new Vector3(0, end.Up + WallHeight / 2, end.Along), new Vector3(Deep, WallHeight, 0.4f));
    }

    private static TransformData Slab(float from, float to, float top, float thick)
        => LevelText.At(new Vector3(0, top - thick / 2, (from + to) / 2), new Vector3(Deep, thick, to - from));

    /// <summary>The parent's scale would stretch the spring, so it is reversed here.</summary>
    private EnemySpringPathData Spring(TransformData board, float up, int side)
    {
        var (size, end) = (board.localScale, side * board.localScale.Z / 2);
        var foot = HeightAt(board.localPosition.Z + end + side * 0.8f);
        var rise = up - foot;
        return new EnemySpringPathData
        {
            selfData = LevelText.At(new Vector3(0, foot - board.localPosition.Y, end + side * 0.8f) / size, Vector3.One / size),
            pathPointTFs =
            [
                LevelText.At(new Vector3(0, 0.3f, 0), new Vector3(1, 0.6f, 0.6f)), LevelText.At(new Vector3(0, rise * 2 + 1, -side * 0.6f)),
                LevelText.At(new Vector3(0, rise + 0.05f, -side * 1.6f)),
            ],
            speed = SpringSpeed,
        };
    }
}
