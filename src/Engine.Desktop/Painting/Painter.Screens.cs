using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Draws the screens: canvases, and the models and effects between them. The order takes precedence; depth counts only within one order, so
/// that no model cuts into the layer above it.
/// </summary>
internal sealed unsafe partial class Painter
{
    private readonly ShaderProgram layerShader = new("full.vs", "layer.fs");
    /// <summary>Heroes on screens are few and seen close up, so they are always drawn at the highest resolution.</summary>
    private const float ModelResolutionScale = 2;
    /// <summary>How far the glow extends beyond the models, in display pixels.</summary>
    private const float GlowMargin = 48;
    private readonly RenderTarget modelTarget = new(withDepth: true);
    private readonly List<Layer> layers = [];

    /// <summary>Sorted by order, then from back to front; at equal depth, canvases come first, then models, then transparent renderers.</summary>
    private readonly record struct Layer(int Order, float Depth, Component Visual, float Alpha = 1, PixelRect Clip = default)
    {
        private int Kind => Visual switch { Canvas => 0, Figure or MeshRenderer => 1, _ => 2 };

        /// <summary>Models that are drawn together share light and shadows.</summary>
        public bool CanDrawWith(in Layer other)
            => Kind == 1 && other.Kind == 1 && (Order, Alpha, Clip) == (other.Order, other.Alpha, other.Clip);

        public bool IsAbove(in Layer other)
        {
            if (Order != other.Order) return Order > other.Order;
            return Depth != other.Depth ? Depth < other.Depth : Kind > other.Kind;
        }
    }

    private static bool IsScreenCamera(Camera camera) => camera == UISystem.Camera;

    private void DrawScreens()
    {
        var view = UISystem.Camera is { } camera ? new View(camera, isScreen: true) : View.OfScreens;
        effectBatch.Begin(view.Eye, view.Forward, view.Up);
        BeginBlendOnPage();
        var index = 0;
        while (index < layers.Count)
        {
            var layer = layers[index];
            var (_, _, visual, alpha, clip) = layer;
            index++;
            switch (visual)
            {
                case Canvas canvas:
                    DrawEffects(view, Vector3.One);
                    AddGraphics(canvas, view);
                    break;
                case Figure or MeshRenderer:
                    figures.Clear();
                    meshes.Clear();
                    AddModel(visual);
                    while (index < layers.Count && layers[index].CanDrawWith(layer))
                    {
                        AddModel(layers[index].Visual);
                        index++;
                    }
                    Flush(view);
                    DrawModels(view, alpha, clip);
                    BeginBlendOnPage();
                    break;
                case Renderer renderer when clip == default: AddTransparent(renderer, view, Vector3.One, alpha); break;
                case Renderer renderer: DrawClipped(renderer, view, alpha, clip); break;
            }
        }
        Flush(view);
        EndBlend();
    }

    /// <summary>Clips an effect at the edges of the list that contains it.</summary>
    private void DrawClipped(Renderer renderer, in View view, float alpha, PixelRect clip)
    {
        Flush(view);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(clip.X, clip.Y, clip.Width, clip.Height);
        AddTransparent(renderer, view, Vector3.One, alpha);
        Flush(view);
        Rlgl.DisableScissorTest();
    }

    private void Flush(in View view)
    {
        triangles.Draw(view.ToClip);
        DrawEffects(view, Vector3.One);
    }

    private void BeginBlendOnPage()
    {
        BeginPage();
        Rlgl.DisableDepthTest();
        BeginBlend();
    }

    /// <summary>Collects all canvases with their own order and all renderers on screens, in drawing order.</summary>
    private void CollectLayers()
    {
        layers.Clear();
        var canvases = UISystem.PrepareFrame();
        for (var i = 0; i < canvases.Count; i++)
        {
            if (TryAppear(canvases[i])) layers.Add(new Layer(canvases[i].EffectiveOrder, canvases[i].Transform.Position.Z, canvases[i]));
        }
        foreach (var renderer in DrawWorld.Renderers)
        {
            if (!renderer.Transform.IsInUI) continue;
            if (LayerCanvasOf(renderer.GetInParents<Canvas>()) is { IsActive: true, HasAppeared: false }) continue;
            var (alpha, clip) = UISystem.VisibilityOf(renderer);
            if (alpha <= 0) continue;
            var layer = new Layer(renderer.order, renderer.Transform.Position.Z, renderer, alpha, clip);
            var index = layers.Count;
            while (index > 0 && layers[index - 1].IsAbove(layer)) index--;
            layers.Insert(index, layer);
        }
    }

    private void AddGraphics(Canvas canvas, in View view)
    {
        foreach (ref readonly var graphic in canvas.Graphics)
        {
            var texture = graphic.Picture == null ? 0 : Textures.WithMipmaps(graphic.Picture);
            if (graphic.Picture != null && texture == 0) continue;
            AddTriangles(graphic, texture, view, light: 0);
            if (graphic.Light > 0) AddTriangles(graphic, texture, view, graphic.Light);
        }
    }

    /// <summary>
    /// Lets a canvas appear once its pictures are loaded, and returns whether it has. A screen first appears as a whole, with its models and
    /// effects; parts added later appear one by one.
    /// </summary>
    private bool TryAppear(Canvas canvas)
    {
        if (canvas.HasAppeared) return true;
        var waitsForParent = LayerCanvasOf(canvas.ParentCanvas) is { HasAppeared: false };
        canvas.HasAppeared = !waitsForParent && HasPictures(canvas);
        if (!canvas.HasAppeared) isWaitingForPictures = true;
        return canvas.HasAppeared;
    }

    /// <summary>The canvas in whose layer this one is drawn.</summary>
    private static Canvas? LayerCanvasOf(Canvas? canvas)
    {
        while (canvas is { overrideSorting: false, ParentCanvas: { } parent }) canvas = parent;
        return canvas;
    }

    private bool HasPictures(Canvas canvas)
    {
        var areLoaded = true;
        // Ask for every picture, even after a missing one: the first question starts its loading.
        foreach (ref readonly var graphic in canvas.Graphics)
        {
            if (graphic.Picture != null && !Textures.IsLoaded(graphic.Picture)) areLoaded = false;
        }
        return areLoaded;
    }

    /// <summary>Adds the triangles of a graphic; with <paramref name="light"/> they only brighten the background.</summary>
    private void AddTriangles(in DrawnGraphic graphic, uint texture, in View view, float light)
    {
        var vertices = CollectionsMarshal.AsSpan(graphic.Mesh.Vertices);
        var corners = triangles.Add(vertices.Length, texture, graphic.Picture?.Pixels != null, graphic.Clip);
        var matrix = graphic.ToWorld * view.ToLightSpace;
        var alpha = light > 0 ? graphic.Alpha * light : graphic.Alpha;
        var (color, tint) = (default(Color), 0u);
        for (var i = 0; i < corners.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            // Nearly all vertices of a graphic share one color.
            if (i == 0 || vertex.Color != color)
            {
                color = vertex.Color;
                tint = TriangleBatch.Pack(color, alpha);
                if (light > 0) tint &= 0x00FFFFFF;
            }
            corners[i] = new TriangleBatch.Corner { Position = Vector3.Transform(vertex.Position, matrix), Uv = vertex.UV, Tint = tint };
        }
    }

    private void AddModel(Component visual)
    {
        if (visual is Figure figure) figures.Add(figure);
        else if (visual is MeshRenderer meshRenderer) meshes.Add(meshRenderer);
    }

    /// <summary>Draws models with their own light and depth, then composes them onto the screen.</summary>
    private void DrawModels(in View view, float alpha, PixelRect clip)
    {
        meshes.Sort();
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var figure in figures) IncludeBounds(figure, view, ref min, ref max);
        for (var i = 0; i < meshes.Count; i++) IncludeBounds(meshes[i], view, ref min, ref max);
        EndBlend();
        var atmosphere = Atmosphere.Studio;
        var sunView = DrawSunMap(view, atmosphere, (min + max) / 2, MathF.Max(max.X - min.X, max.Y - min.Y));
        var displaySize = new Vector2(Display.Width, Display.Height);
        var lowerLeft = view.ToFrame(min) * displaySize - new Vector2(GlowMargin);
        var upperRight = view.ToFrame(max) * displaySize + new Vector2(GlowMargin);
        region = PixelRect.FromCorners(lowerLeft, upperRight).Intersect(new PixelRect(0, 0, Display.Width, Display.Height));
        if (clip != default) region = region.Intersect(clip);
        if (region.IsEmpty)
        {
            region = default;
            return;
        }
        BeginScene(modelTarget, ModelResolutionScale);
        Rlgl.EnableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        DrawMeshes(view, atmosphere, sunView);
        DrawFigures(view, atmosphere, sunView);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        BlurGlow(modelTarget);
        BeginBlendOnPage();
        layerShader.Use();
        layerShader.SetTexture("scene", 0, modelTarget.ColorTexture);
        layerShader.SetTexture("sceneDepth", 1, modelTarget.DepthTexture);
        layerShader.SetTexture("bloom", 2, glowTarget.ColorTexture);
        layerShader.Set("strength", GlowStrength);
        layerShader.Set("alpha", alpha);
        SetScissor(Display.Width);
        FillTarget();
        region = default;
        Rlgl.DisableScissorTest();
    }

    private static void IncludeBounds(Renderer renderer, in View view, ref Vector3 min, ref Vector3 max)
    {
        var (center, radius) = renderer.Bounds;
        center = Vector3.Transform(center, view.ToLightSpace);
        min = Vector3.Min(min, center - new Vector3(radius));
        max = Vector3.Max(max, center + new Vector3(radius));
    }
}
