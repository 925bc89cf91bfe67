using System.Numerics;

namespace Game.Battle;

/// <summary>An electric arc between two points, with a new shape each frame.</summary>
public sealed class Bowstring : Component
{
    private const float Jitter = 0.1f;

    /// <summary>Segments displaced by less than this stay straight.</summary>
    public float detail = 1;
    public float displacement = 15;
    public float yOffset;
    public Transform end;

    private readonly List<Vector3> linePosList = [];
    private LineRenderer? line;

    protected override void Update()
    {
        linePosList.Clear();
        var offset = new Vector3(0, yOffset, 0);
        CollectLinPos(Transform.Position + offset, end.Position + offset, displacement);
        linePosList.Add(end.Position + offset);
        line ??= Get<LineRenderer>();
        if (line == null) return;
        if (line.points.Length != linePosList.Count) line.points = new Vector3[linePosList.Count];
        linePosList.CopyTo(line.points);
    }

    public void CollectLinPos(Vector3 startPos, Vector3 destPos, float displace)
    {
        if (displace < detail)
        {
            linePosList.Add(startPos);
            return;
        }
        var randomOffset = new Vector3(Dice.Float(0, 1), Dice.Float(0, 1), Dice.Float(0, 1)) - new Vector3(0.5f);
        var center = (startPos + destPos) / 2 + randomOffset * Jitter * displace;
        CollectLinPos(startPos, center, displace / 2);
        CollectLinPos(center, destPos, displace / 2);
    }
}
