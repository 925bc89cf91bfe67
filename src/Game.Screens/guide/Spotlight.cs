using System.Numerics;

namespace Game.Screens;

/// <summary>Turns an image into a dark sheet with a round hole. The hole's rim glows, and can run out like a clock.</summary>
public sealed class Spotlight : Component, IMeshEffect
{
    private const int SegmentCount = 72;
    private const float CoverRadius = 3000;
    private const float GlowWidth = 28;

    private static readonly Color GlowColor = new(1, 0.69f, 0.18f, 0.6f);
    private static readonly Color SpentColor = new(0.23f, 0.27f, 0.47f);

    /// <summary>The middle of the hole, relative to the middle of the image.</summary>
    public Vector2 center;
    public float radius;
    /// <summary>The most that the hole extends to the side and up, whatever its radius.</summary>
    public Vector2 reach = new(CoverRadius);
    /// <summary>How much of the rim shines, clockwise from the top.</summary>
    public float lit = 1;
    public float rimWidth = 3;
    public Color rim = Palette.Gold;

    private (Vector2, float, float) lastState;

    protected override void Update()
    {
        var state = (center, radius, lit);
        if (state != lastState) Get<Image>()!.MarkChanged();
        lastState = state;
    }

    public void ModifyMesh(UIMesh mesh)
    {
        if (mesh.Vertices.Count == 0) return;
        var darkColor = mesh.Vertices[0].Color;
        mesh.Vertices.Clear();
        var rimRadius = radius + rimWidth;
        var spentSegments = (int)MathF.Round(SegmentCount * (1 - lit));
        AddRing(radius, radius + 1, darkColor.WithAlpha(0), darkColor, 0);
        AddRing(radius + 1, CoverRadius, darkColor, darkColor, 0);
        AddRing(radius - GlowWidth / 2, radius, GlowColor.WithAlpha(0), GlowColor.WithAlpha(GlowColor.A / 2), spentSegments);
        AddRing(rimRadius, rimRadius + GlowWidth, GlowColor, GlowColor.WithAlpha(0), spentSegments);
        if (spentSegments > 0) AddRim(SpentColor, 0);
        AddRim(rim, spentSegments);

        void AddRim(Color color, int firstSegment)
        {
            AddRing(radius - 1, radius, color.WithAlpha(0), color, firstSegment);
            AddRing(radius, rimRadius, color, color, firstSegment);
            AddRing(rimRadius, rimRadius + 1, color, color.WithAlpha(0), firstSegment);
        }

        void AddRing(float innerRadius, float outerRadius, Color innerColor, Color outerColor, int firstSegment)
        {
            for (var i = firstSegment; i < SegmentCount; i++)
            {
                var nearA = new UIVertex(Edge(i, innerRadius), default, innerColor);
                var nearB = new UIVertex(Edge(i + 1, innerRadius), default, innerColor);
                var farA = new UIVertex(Edge(i, outerRadius), default, outerColor);
                var farB = new UIVertex(Edge(i + 1, outerRadius), default, outerColor);
                foreach (var corner in (ReadOnlySpan<UIVertex>)[nearA, farA, farB, farB, nearB, nearA]) mesh.Vertices.Add(corner);
            }
        }
    }

    private Vector2 Edge(int segment, float distance)
    {
        var maxOffset = reach + new Vector2(distance - radius);
        return center + Vector2.Clamp(Direction(segment) * distance, -maxOffset, maxOffset);
    }

    /// <summary>The direction of a side, counted anticlockwise from the top.</summary>
    private static Vector2 Direction(int segment)
    {
        var (sin, cos) = MathF.SinCos(segment * MathF.Tau / SegmentCount);
        return new Vector2(-sin, cos);
    }
}
