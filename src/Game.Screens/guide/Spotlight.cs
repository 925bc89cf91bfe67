using System.Numerics;

namespace Game.Screens;

/// <summary>Turns an image into a dark sheet with a round hole. The hole's rim glows, and can run out like a clock.</summary>
public sealed class Spotlight : Component, IMeshEffect
{
    private const int Sides = 72;
    private const float CoverRadius = 3000;
    private const float GlowWidth = 28;

    private static readonly Color Glow = new(1, 0.69f, 0.18f, 0.6f);
    private static readonly Color Spent = new(0.23f, 0.27f, 0.47f);

    /// <summary>The middle of the hole, relative to the middle of the image.</summary>
    public Vector2 center;
    public float radius;
    /// <summary>The most that the hole extends to the side and up, whatever its radius.</summary>
    public Vector2 reach = new(CoverRadius);
    /// <summary>How much of the rim shines, clockwise from the top.</summary>
    public float lit = 1;
    public float rimWidth = 3;
    public Color rim = Palette.Gold;

    private (Vector2, float, float) seen;

    protected override void Update()
    {
        var now = (center, radius, lit);
        if (now != seen) Get<Image>()!.MarkChanged();
        seen = now;
    }

    public void ModifyMesh(UIMesh mesh)
    {
        if (mesh.Vertices.Count == 0) return;
        var dark = mesh.Vertices[0].Color;
        mesh.Vertices.Clear();
        var (outer, spent) = (radius + rimWidth, (int)MathF.Round(Sides * (1 - lit)));
        AddRing(radius, radius + 1, dark.WithAlpha(0), dark, 0);
        AddRing(radius + 1, CoverRadius, dark, dark, 0);
        AddRing(radius - GlowWidth / 2, radius, Glow.WithAlpha(0), Glow.WithAlpha(Glow.A / 2), spent);
        AddRing(outer, outer + GlowWidth, Glow, Glow.WithAlpha(0), spent);
        if (spent > 0) AddRim(Spent, 0);
        AddRim(rim, spent);

        void AddRim(Color color, int first)
        {
            AddRing(radius - 1, radius, color.WithAlpha(0), color, first);
            AddRing(radius, outer, color, color, first);
            AddRing(outer, outer + 1, color, color.WithAlpha(0), first);
        }

        void AddRing(float from, float to, Color inside, Color outside, int first)
        {
            for (var i = first; i < Sides; i++)
            {
                var (nearA, nearB) = (new UIVertex(Edge(i, from), default, inside), new UIVertex(Edge(i + 1, from), default, inside));
                var (farA, farB) = (new UIVertex(Edge(i, to), default, outside), new UIVertex(Edge(i + 1, to), default, outside));
                foreach (var corner in (ReadOnlySpan<UIVertex>)[nearA, farA, farB, farB, nearB, nearA]) mesh.Vertices.Add(corner);
            }
        }
    }

    private Vector2 Edge(int side, float distance)
    {
        var most = reach + new Vector2(distance - radius);
        return center + Vector2.Clamp(Direction(side) * distance, -most, most);
    }

    /// <summary>The direction of a side, counted anticlockwise from the top.</summary>
    private static Vector2 Direction(int side)
    {
        var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
        return new Vector2(-sin, cos);
    }
}
