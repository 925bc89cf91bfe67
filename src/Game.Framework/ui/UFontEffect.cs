using System.Numerics;

namespace Game.Framework;

/// <summary>Gives a text a vertical gradient per line, an outline and a shadow. The shadow also applies to the outline.</summary>
[RequiresRect]
public sealed class UFontEffect : Component, IMeshEffect
{
    /// <summary>Vertices per character, including line breaks.</summary>
    private const int VerticesPerCharacter = 6;

    public bool isGradient;
    [UToggleField(nameof(isGradient), true)] public Color topColor = Color.White;
    [UToggleField(nameof(isGradient), true)] public Color bottomColor = Color.Black;

    public bool isOutLine;
    [UToggleField(nameof(isOutLine), true)] public Color outLineColor = Color.Black;
    [UToggleField(nameof(isOutLine), true)] public Vector2 outLineDistance = new(1, -1);

    public bool isShadow;
    [UToggleField(nameof(isShadow), true)] public Color shadowColor = Color.Black;
    [UToggleField(nameof(isShadow), true)] public Vector2 shadowDistance = new(1, -1);

    /// <summary>The index of the first character in each line.</summary>
    private readonly List<int> lineCount = [];

    public void ModifyMesh(UIMesh mesh)
    {
        if (isGradient)
        {
            GetThisInfo();
            Gradient(mesh.Vertices);
        }
        if (isOutLine) OutLine(mesh.Vertices);
        if (isShadow) Shadow(mesh.Vertices);
    }

    /// <summary>Finds the lines. Lines that overflow the height are included, to match the vertices.</summary>
    public void GetThisInfo()
    {
        lineCount.Clear();
        lineCount.Add(0);
        if (Get<Text>() is not { } text) return;
        text.overflow = true;
        var displayedText = text.Shown;
        for (var i = 0; i < displayedText.Length; i++)
        {
            if (displayedText[i] == '\n') lineCount.Add(i + 1);
        }
    }

    public void Gradient(List<UIVertex> vertices)
    {
        for (var line = 0; line < lineCount.Count; line++)
        {
            var first = lineCount[line] * VerticesPerCharacter;
            var end = vertices.Count;
            if (line + 1 < lineCount.Count) end = Math.Min(lineCount[line + 1] * VerticesPerCharacter, end);
            if (first < end) ApplyGradient(vertices, first, end);
        }
    }

    /// <summary>Adds four copies around the letters, drawn below them.</summary>
    public void OutLine(List<UIVertex> vertices)
    {
        var count = vertices.Count;
        var horizontalOffset = new Vector2(outLineDistance.X, 0);
        var verticalOffset = new Vector2(0, outLineDistance.Y);
        // Each call moves the letters themselves to the end of the list, where the next call starts.
        AddLayerBelow(vertices, start: 0, count, verticalOffset, outLineColor);
        AddLayerBelow(vertices, start: count, count, -verticalOffset, outLineColor);
        AddLayerBelow(vertices, start: 2 * count, count, horizontalOffset, outLineColor);
        AddLayerBelow(vertices, start: 3 * count, count, -horizontalOffset, outLineColor);
    }

    public void Shadow(List<UIVertex> vertices) => AddLayerBelow(vertices, start: 0, vertices.Count, shadowDistance, shadowColor);

    protected override void OnEnabled() => Get<Graphic>()?.MarkChanged();
    protected override void OnDisabled() => Get<Graphic>()?.MarkChanged();

    private void ApplyGradient(List<UIVertex> vertices, int first, int end)
    {
        var minY = float.PositiveInfinity;
        var maxY = float.NegativeInfinity;
        for (var i = first; i < end; i++)
        {
            minY = MathF.Min(minY, vertices[i].Position.Y);
            maxY = MathF.Max(maxY, vertices[i].Position.Y);
        }
        // A blank line has no height.
        var height = MathF.Max(maxY - minY, 0.001f);
        for (var i = first; i < end; i++)
        {
            vertices[i] = vertices[i] with { Color = Color.Lerp(bottomColor, topColor, (vertices[i].Position.Y - minY) / height) };
        }
    }

    /// <summary>Copies some vertices to the end, where they are drawn on top, and offsets and colors the originals.</summary>
    private static void AddLayerBelow(List<UIVertex> vertices, int start, int count, Vector2 offset, Color color)
    {
        vertices.AddRange(vertices.GetRange(start, count));
        for (var i = start; i < start + count; i++)
        {
            vertices[i] = vertices[i] with { Position = vertices[i].Position + new Vector3(offset, 0), Color = color };
        }
    }
}
