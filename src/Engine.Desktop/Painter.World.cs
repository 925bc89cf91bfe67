using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The passes of one camera of the world: the sun's view, depth, meshes, figures with their outlines, sky, then all that is thin.</summary>
internal sealed unsafe partial class Painter
{
    /// <summary>Shares of the distance to the camera.</summary>
    private const float OutlineWidth = 0.0011f;
    /// <summary>So many lines of a picture show the halo as it is.</summary>
    private const float FineEnough = 1080;
    private static readonly Color Night = new(0.05f, 0.08f, 0.2f);
    private const int SunMapSize = 2048;
    /// <summary>What figures keep in a place without any light.</summary>
    private const float FigureLight = 0.4f;

    private readonly ShaderProgram figure = new("actor.vs", "actor.fs");
    private readonly ShaderProgram figureDepth = new("actor.vs", "depth.fs");
    private readonly ShaderProgram stage = new("stage.vs", "stage.fs");
    /// <summary>Stage shaders for places with nets of light (1), with fire (2) or with both.</summary>
    private readonly ShaderProgram?[] rareStages = new ShaderProgram?[4];
    private readonly ShaderProgram stageDepth = new("stage.vs", "depth.fs");
    private readonly ShaderProgram plain = new("stage.vs", "plain.fs");
    private readonly RenderTarget sunMap = new(withDepth: true, withColour: false);
    private readonly Vector4[] waves = new Vector4[4];
    private readonly Vector3[] feet = new Vector3[8];
    private readonly List<Figure> figures = [];
    private readonly DrawList meshes = new();
    private readonly DrawList thin = new();
    private PlacedMesh[] placed = [];
    /// <summary>Places of meshes that are drawn in one go, as many as "stage.vs" takes.</summary>
    private readonly Matrix4x4[] together = new Matrix4x4[32];
    private int placedCount;
    private bool ink;
    private (float Power, float Flash, float Matte, Color Coat, Color Paint)? shownLook;

    private void DrawCamera(Camera camera)
    {
        var view = new View(camera, isScreen: false);
        var air = DrawWorld.Air;
        Collect(camera, view);
        var lane = view.LaneMiddle with { Y = 0.8f, Z = view.LaneMiddle.Z - 1.5f };
        var sunView = DrawSunMap(view, air, lane, MathF.Max(9, view.LaneHeight * 2.8f));

        scene.Begin();
        SetViewport(camera, scene.Width, scene.Height);
        Wipe(camera);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        DrawDepth(view);
        DrawMeshes(view, air, sunView);
        DrawFigures(view, air, sunView);
        if (camera.clear == CameraClear.Sky) DrawSky(view, air);
        BeginBlend();
        DrawThin(view, air);
        EndBlend();
        Rlgl.DisableScissorTest();
    }

    /// <summary>Sorts out what this camera sees.</summary>
    private void Collect(Camera camera, in View view)
    {
        figures.Clear();
        meshes.Clear();
        thin.Clear();
        foreach (var renderer in DrawWorld.Renderers)
        {
            if (!camera.SeesLayer(renderer.Object.Layer) || renderer.Transform.IsOnScreen) continue;
            var (middle, radius) = renderer.Bounds;
            if (radius == 0 || radius > 0 && !view.Sees(middle, radius)) continue;
            switch (renderer)
            {
                case Figure seen: figures.Add(seen); break;
                case MeshRenderer seen:
                    for (var i = 0; i < seen.MeshCount; i++) meshes.Add(DrawList.ByState(seen, i), renderer, i);
                    break;
                default: thin.Add(DrawList.ByDistance(renderer, Vector3.Distance(middle, view.WorldEye)), renderer, 0); break;
            }
        }
        meshes.Sort();
        thin.Sort();
    }

    private static void SetViewport(Camera camera, int width, int height)
    {
        var (x, y) = ((int)(camera.viewport.X * width), (int)(camera.viewport.Y * height));
        var (w, h) = ((int)(camera.viewport.Z * width), (int)(camera.viewport.W * height));
        Rlgl.Viewport(x, y, w, h);
        if (w == width && h == height) return;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, w, h);
    }

    private static void Wipe(Camera camera)
    {
        if (camera.clear == CameraClear.Nothing) return;
        var colour = camera.background;
        var isColour = camera.clear == CameraClear.Color;
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(isColour, isColour, isColour, isColour);
        Rlgl.ClearColor((byte)(colour.R * 255), (byte)(colour.G * 255), (byte)(colour.B * 255), 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>Behind all that is solid, so that only what is seen of it is painted.</summary>
    private void DrawSky(in View view, Air air)
    {
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        var sky = skies[(int)air.Sky] ??= new ShaderProgram("far.vs", "sky.fs", (int)air.Sky);
        sky.Use();
        sky.Set("top", air.Top * air.Light);
        sky.Set("haze", air.Haze * air.Light);
        sky.Set("sunTint", air.SunTint);
        sky.Set("accent", air.Accent);
        sky.Set("sunAt", air.Cover > 0 ? new Vector2(0.5f + air.Sun.X * 0.5f, 0.26f + air.Sun.Y * 0.62f) : new Vector2(0.5f, 2));
        sky.Set("wide", Display.Aspect * 9 / 16);
        sky.Set("time", Time.Now);
        sky.Set("cover", air.Cover);
        sky.Set("heap", air.Clouds);
        sky.Set("horizon", air.Cover > 0 ? view.Horizon : -0.2f);
        Fill();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>The scene as the sun sees it, in a square around a point.</summary>
    private Matrix4x4 DrawSunMap(in View view, Air air, Vector3 middle, float width)
    {
        var texel = width / SunMapSize;
        var sun = Vector3.Normalize(air.Sun);
        var look = Matrix4x4.CreateLookAt(sun * 30, Vector3.Zero, Vector3.UnitY);
        // Whole texels, or the shadows' edges would crawl while the camera moves.
        var seen = Vector3.Transform(middle, look);
        look.Translation -= new Vector3(MathF.Round(seen.X / texel) * texel, MathF.Round(seen.Y / texel) * texel, seen.Z + 30);
        var toMap = look * Matrix4x4.CreateOrthographic(width, width, 1, 60) * View.CardDepth;

        sunMap.Fit(SunMapSize, SunMapSize);
        sunMap.Begin();
        Rlgl.DisableScissorTest();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        PlaceMeshes(view, view.Lit * toMap, width);
        if (meshes.Count > 0)
        {
            stageDepth.Use();
            stageDepth.Set("toPicture", toMap);
            stageDepth.Set("retreat", 0f);
            DrawAll(stageDepth, Pass.Sun);
        }
        if (figures.Count > 0)
        {
            figureDepth.Use();
            figureDepth.Set("toPicture", toMap);
            figureDepth.Set("hull", 0f);
            foreach (var actor in figures) DrawFigure(actor, figureDepth, view);
        }
        Rlgl.ColorMask(true, true, true, true);
        return toMap;
    }

    /// <summary>Light and air, the same for all shaders that stand in them.</summary>
    private void SetLight(ShaderProgram shader, in View view, Air air, in Matrix4x4 sunView, float light)
    {
        shader.Use();
        shader.Set("toPicture", view.ToPicture);
        shader.Set("eye", view.Eye);
        shader.Set("sun", Vector3.Normalize(air.Sun));
        shader.Set("sunTint", air.SunTint * light);
        shader.Set("shadeTint", air.Shade * light);
        shader.Set("haze", air.Haze * air.Light);
        // A camera that steps back takes the haze with it.
        var back = MathF.Max(0, view.Eye.Z - view.LaneMiddle.Z - 5.2f);
        shader.Set("hazeRange", DrawWorld.Fog ? air.Reach + new Vector2(back) : new Vector2(1e6f, 2e6f));
        shader.Set("sunView", sunView);
        shader.Set("time", Time.Now);
        Texture(shader, "sunDepth", 3, sunMap.Depth);
    }

    /// <summary>Draws only how far away everything is, so that nothing is lit behind something else.</summary>
    private void DrawDepth(in View view)
    {
        Rlgl.ColorMask(false, false, false, false);
        stageDepth.Use();
        stageDepth.Set("toPicture", view.ToPicture);
        stageDepth.Set("retreat", view.Retreat);
        DrawAll(stageDepth, Pass.Depth);
        figureDepth.Use();
        figureDepth.Set("toPicture", view.ToPicture);
        foreach (var actor in figures)
        {
            if (actor.material is not { Color.A: < 1 }) DrawFigure(actor, figureDepth, view);
        }
        Rlgl.ColorMask(true, true, true, true);
    }

    private void DrawMeshes(in View view, Air air, in Matrix4x4 sunView)
    {
        if (meshes.Count == 0) return;
        // The plain ones stand at the end.
        if (DrawList.IsPlain((MeshRenderer)meshes[meshes.Count - 1].Renderer)) SetLight(plain, view, air, sunView, air.Light);
        var city = StageFor(air);
        SetLight(city, view, air, sunView, air.Light);
        city.Set("lamps", air.Lamps);
        city.Set("retreat", view.Retreat);
        city.Set("stageTint", air.Back);
        city.Set("feet", Feet(view));
        city.Set("lantern", Lantern(view, air));
        DrawAll(city, Pass.Look);
    }

    /// <summary>Where a place has lost its light, the hero lights what is around him; the last number tells how much.</summary>
    private Vector4 Lantern(in View view, Air air)
    {
        foreach (var actor in figures)
        {
            if (actor.staysSeen) return new Vector4(Vector3.Transform(actor.Drawn.Translation + Vector3.UnitY, view.Lit), 1 - air.Light);
        }
        return Vector4.Zero;
    }

    private ShaderProgram StageFor(Air air)
    {
        var kind = air.Sky == SkyKind.Water ? 1 : 0;
        foreach (ref var mesh in placed.AsSpan(0, meshes.Count)) kind |= mesh.Copy is { HasFire: true } ? 2 : 0;
        return kind == 0 ? stage : rareStages[kind] ??= new ShaderProgram("stage.vs", "stage.fs", kind);
    }

    private ReadOnlySpan<Vector3> Feet(in View view)
    {
        Array.Clear(feet);
        var count = 0;
        for (var i = 0; i < BlobShadow.Live.Count && count < feet.Length; i++)
        {
            var shadow = BlobShadow.Live[i];
            var place = Vector3.Transform(shadow.Drawn, view.Lit);
            if (MathF.Abs(place.X - view.LaneMiddle.X) < view.LaneHeight * 2) feet[count++] = new Vector3(place.X, place.Z, shadow.radius);
        }
        return feet;
    }

    /// <summary>Finds out once for the sun's view and the camera's what the meshes look like and where.</summary>
    private void PlaceMeshes(in View view, in Matrix4x4 toMap, float mapWidth)
    {
        if (placed.Length < meshes.Count) placed = new PlacedMesh[meshes.Count * 2];
        if (meshes.Count < placedCount) Array.Clear(placed, meshes.Count, placedCount - meshes.Count);
        placedCount = meshes.Count;
        MeshRenderer? last = null;
        for (var i = 0; i < meshes.Count; i++)
        {
            var (renderer, part) = meshes[i];
            var seen = (MeshRenderer)renderer;
            ref var mesh = ref placed[i];
            mesh.Copy = seen.material is { Color.A: <= 0 } ? null : DeviceMesh.Of(seen.MeshAt(part));
            if (mesh.Copy == null) continue;
            mesh.In = Pass.Look;
            if (seen.material is not { Color.A: < 1 } && !DrawList.IsPlain(seen)) mesh.In |= Pass.Depth;
            // Most of what is seen is a city that stands where it stood in the picture before.
            var version = seen.IsMoving ? -1 : seen.Transform.Version;
            if (mesh.Of != seen || mesh.Version != version || version < 0 || mesh.IsScreen != view.IsScreen)
            {
                var place = seen.Drawn;
                (mesh.Of, mesh.Version, mesh.IsScreen) = (seen, version, view.IsScreen);
                mesh.Place = place * view.Lit;
                mesh.IsMirrored = IsMirrored(place);
            }
            mesh.Look = last != null && seen.LooksLike(last) ? null : seen;
            var (middle, radius) = seen.Bounds;
            var onMap = Vector3.Abs(Vector3.Transform(middle, toMap));
            if (MathF.Max(onMap.X, onMap.Y) < 1 + radius * 2 / mapWidth) mesh.In |= Pass.Sun;
            last = seen;
        }
    }

    /// <summary>Neighbours that show the same mesh in the same light are drawn in one go.</summary>
    private void DrawAll(ShaderProgram city, Pass pass)
    {
        var shader = city;
        DeviceMesh? bound = null;
        var isMirrored = false;
        var count = 0;
        foreach (ref var mesh in placed.AsSpan(0, meshes.Count))
        {
            if (mesh.Copy is not { } copy || (mesh.In & pass) == 0) continue;
            var look = pass == Pass.Look ? mesh.Look : null;
            if (copy != bound || look != null || mesh.IsMirrored != isMirrored || count == together.Length)
            {
                DrawTogether(shader, bound, ref count);
                if (copy != bound) copy.Bind();
                bound = copy;
                Mirror(ref isMirrored, mesh.IsMirrored);
                if (look != null)
                {
                    shader = DrawList.IsPlain(look) ? plain : city;
                    shader.Use();
                    SetLook(shader, look);
                }
            }
            together[count++] = mesh.Place;
        }
        DrawTogether(shader, bound, ref count);
        Mirror(ref isMirrored, false);
        Rlgl.DisableVertexArray();
    }

    private void DrawTogether(ShaderProgram shader, DeviceMesh? mesh, ref int count)
    {
        if (count == 0) return;
        ShaderProgram.Set(shader.ToWorld, together.AsSpan(0, count));
        mesh!.Draw(count);
        count = 0;
    }

    /// <summary>What is drawn of the meshes: what the sun sees, how far away they are, how they look.</summary>
    [Flags]
    private enum Pass { Sun = 1, Depth = 2, Look = 4 }

    private struct PlacedMesh
    {
        /// <summary>Nothing is seen of a mesh without one.</summary>
        public DeviceMesh? Copy;
        /// <summary>Whose material and light it shows; null for those of the mesh before.</summary>
        public MeshRenderer? Look;
        /// <summary>Whose place it is, and when and for which view it was found.</summary>
        public MeshRenderer? Of;
        public int Version;
        public bool IsScreen;
        /// <summary>In the space of the light.</summary>
        public Matrix4x4 Place;
        public bool IsMirrored;
        /// <summary>Most of a city stands beyond what the sun's view covers, and what has holes doesn't hide all behind it.</summary>
        public Pass In;
    }

    private void SetLook(ShaderProgram shader, MeshRenderer seen)
    {
        var colour = seen.material?.Color ?? Color.White;
        shader.Set("paint", new Vector4(colour.R, colour.G, colour.B, colour.A));
        if (shader == plain)
        {
            var picture = seen.material?.Picture;
            Texture(plain, "picture", 2, picture == null ? Rlgl.GetTextureIdDefault() : Pictures.Of(picture));
            plain.Set("pictureAt", new Vector4(seen.material!.Scale, seen.material.Offset.X, seen.material.Offset.Y));
            return;
        }
        var maps = DrawWorld.LightMaps;
        var map = seen.lightMap >= 0 && seen.lightMap < maps.Count ? Pictures.Of(maps[seen.lightMap]) : 0;
        shader.Set("mapped", map != 0 ? 1f : 0f);
        if (map == 0) return;
        Texture(shader, "lightMap", 1, map);
        shader.Set("lightPlace", seen.lightMapPlace);
    }

    private void DrawFigures(in View view, Air air, in Matrix4x4 sunView)
    {
        if (figures.Count == 0) return;
        SetLight(figure, view, air, sunView, float.Lerp(FigureLight, 1, air.Light));
        figure.Set("rimTint", air.Rim);
        figure.Set("ground", air.Cover > 0 ? 0f : -99f);
        figure.Set("flatHull", view.FlatHull);
        shownLook = default;
        foreach (var actor in figures)
        {
            if (!actor.staysSeen) DrawFigure(actor, figure, view, withLook: true);
        }
        foreach (var actor in figures)
        {
            if (!actor.staysSeen) continue;
            if (actor.material is not { Color.A: < 1 }) DrawThrough(actor, view);
            DrawFigure(actor, figure, view, withLook: true);
        }
    }

    /// <summary>Draws his lines over all that is there. Where nothing hides him he himself covers them next.</summary>
    private void DrawThrough(Figure actor, in View view)
    {
        Rlgl.DisableDepthTest();
        figure.Set("through", 1f);
        DrawFigure(actor, figure, view);
        figure.Set("through", 0f);
        Rlgl.EnableDepthTest();
    }

    private void DrawFigure(Figure actor, ShaderProgram shader, in View view, bool withLook = false)
    {
        if (actor.model == null || actor.SkinMatrices.Length == 0 || actor.material is { Color.A: <= 0 }) return;
        var place = actor.Stance * actor.Drawn;
        ShaderProgram.Set(shader.ToWorld, place * view.Lit);
        ShaderProgram.Set(shader.Joints, actor.DrawnSkin);
        var isMirrored = IsMirrored(place);
        if (isMirrored) Rlgl.SetCullFace(0);
        var halo = withLook ? SetLook(shader, actor) : default;
        for (var i = 0; i < actor.model.Meshes.Count; i++)
        {
            var copy = DeviceMesh.Of(actor.model.Meshes[i]);
            copy.Bind();
            copy.Draw();
            if (!withLook) continue;
            // Once more inside out and a little larger: only its rim shows.
            Rlgl.SetCullFace(isMirrored ? 1 : 0);
            if (actor.outline > 0)
            {
                ShaderProgram.Set(shader.Hull, OutlineWidth * actor.outline);
                copy.Draw();
            }
            if (halo.A > 0)
            {
                DrawHalo(halo, 4.5f * halo.A);
                // On pale ground a pale line is none.
                if (actor.staysSeen) DrawHalo(Night, 4.5f * halo.A + 1.2f);
                shader.Set("halo", Vector4.Zero);
            }
            ShaderProgram.Set(shader.Hull, 0);
            Rlgl.SetCullFace(isMirrored ? 0 : 1);

            void DrawHalo(Color tone, float width)
            {
                shader.Set("halo", new Vector4(tone.R, tone.G, tone.B, 1));
                // On a coarse picture lines this thin would break up into dots.
                ShaderProgram.Set(shader.Hull, OutlineWidth * width * MathF.Max(1, FineEnough / (Display.Height * Scale)));
                copy.Draw();
            }
        }
        if (isMirrored) Rlgl.SetCullFace(1);
    }

    /// <summary>Returns the halo, which is drawn by itself.</summary>
    private Color SetLook(ShaderProgram shader, Figure actor)
    {
        var (coat, halo, flash) = actor.Shown;
        var paint = actor.material?.Color ?? Color.White;
        // Most figures look like the one before them.
        if (shownLook == (actor.power, flash, actor.matte, coat, paint)) return halo;
        shownLook = (actor.power, flash, actor.matte, coat, paint);
        shader.Set("power", actor.power);
        shader.Set("flash", flash);
        shader.Set("matte", actor.matte);
        shader.Set("coat", new Vector4(coat.R, coat.G, coat.B, coat.A));
        shader.Set("paint", new Vector4(paint.R, paint.G, paint.B, paint.A));
        return halo;
    }

    private static bool IsMirrored(in Matrix4x4 place)
        => Vector3.Dot(Vector3.Cross(place.X.AsVector3(), place.Y.AsVector3()), place.Z.AsVector3()) < 0;

    private static void Mirror(ref bool isMirrored, bool wanted)
    {
        if (isMirrored == wanted) return;
        isMirrored = wanted;
        Rlgl.SetCullFace(wanted ? 0 : 1);
    }
}
