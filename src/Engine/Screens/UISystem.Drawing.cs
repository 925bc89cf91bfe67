using System.Numerics;

namespace Engine;

public static partial class UISystem
{
    /// <summary>
    /// Updates all shown graphics and returns the canvases that draw them, in drawing order. The window calls it once per drawn frame;
    /// without a window no mesh is built.
    /// </summary>
    public static IReadOnlyList<Canvas> PrepareFrame()
    {
        ArrangeWithoutInterpolation();
        RefreshBranchStates();
        // If the glyphs of a frame don't fit into the atlas beside older ones, the atlas is cleared and all texts are drawn again. If they
        // don't fit on their own either, as with long Chinese texts on a high-resolution display, they are rendered at a lower resolution.
        for (var resolution = 1f; ; resolution *= 0.7f)
        {
            var atlasGeneration = GlyphAtlas.Generation;
            foreach (var canvas in LayerCanvases) PrepareCanvas(canvas);
            if (atlasGeneration == GlyphAtlas.Generation || resolution < 0.1f) return LayerCanvases;
            GlyphAtlas.Clear(resolution);
        }
    }

    /// <summary>
    /// Routines that wait for the end of the frame may have shown objects after the step's layout, and the display may have a new size. What
    /// moves now is drawn at its new position at once, so the next frames must not show it moving there.
    /// </summary>
    private static void ArrangeWithoutInterpolation()
    {
        var wasInterpolating = DrawWorld.Interpolates;
        DrawWorld.Interpolates = false;
        try
        {
            FitCanvases();
            Arrange();
        }
        finally
        {
            DrawWorld.Interpolates = wasInterpolating;
        }
    }

    private static void PrepareCanvas(Canvas canvas)
    {
        canvas.DrawnGraphics.Clear();
        var pixelsPerUnit = PixelsPerUnit;
        foreach (var (graphic, branchIndex) in canvas.Parts)
        {
            var branch = BranchStates[branchIndex];
            if (branch.Alpha <= 0 || branch.Clip.Width < 0) continue;
            if (branch.Clip.Width > 0 && IsFarOutside(branch.Clip, graphic)) continue;
            var matrix = graphic.Transform.DrawnToWorld;
            matrix.Translation += branch.Offset;
            if (graphic is Text text) text.UpdateGlyphScale(matrix, pixelsPerUnit, LayoutScale * pixelsPerUnit);
            graphic.Refresh();
            if (graphic.Mesh.Vertices.Count == 0) continue;
            canvas.DrawnGraphics.Add(new DrawnGraphic
            {
                Graphic = graphic,
                ToWorld = graphic is Text ? SnapToPixels(matrix, pixelsPerUnit) : matrix,
                Alpha = branch.Alpha,
                Clip = branch.Clip,
            });
        }
    }

    /// <summary>
    /// Whether a graphic lies clearly outside its clipping area. The hidden rows of a long list are skipped this way, without rendering
    /// their glyphs. The margin allows for texts and glows that reach beyond their rectangle.
    /// </summary>
    private static bool IsFarOutside(in PixelRect clip, Graphic graphic)
    {
        if (graphic.Rect is not { } rect) return true;
        var area = PixelBoundsOf(rect);
        var margin = Display.Height / 7;
        return area.X > clip.X + clip.Width + margin || area.X + area.Width < clip.X - margin
            || area.Y > clip.Y + clip.Height + margin || area.Y + area.Height < clip.Y - margin;
    }

    /// <summary>World units per layout pixel on the outermost canvas.</summary>
    private static float LayoutScale => HeightInUnits / CanvasScaler.LayoutSize(scaler: null).Y;

    private static float PixelsPerUnit => Camera is { orthographic: true } camera
        ? Display.Height * camera.viewport.W / (camera.orthographicSize * 2)
        : Display.Height / HeightInUnits;

    /// <summary>Moves a text onto whole display pixels, because its glyphs are only sharp there.</summary>
    private static Matrix4x4 SnapToPixels(in Matrix4x4 matrix, float pixelsPerUnit)
    {
        if (matrix.M12 != 0 || matrix.M21 != 0 || Camera is { orthographic: false }) return matrix;
        var pixel = WorldToScreen(matrix.Translation);
        var offset = new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixel;
        var snapped = matrix;
        snapped.Translation += new Vector3(offset / pixelsPerUnit, 0);
        return snapped;
    }
}
