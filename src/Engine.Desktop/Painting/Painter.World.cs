using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The passes of one world camera: shadow map, depth, meshes, figures with their outlines, sky, then transparent renderers.</summary>
internal sealed unsafe partial class Painter
{
    private const int SunMapSize = 2048;

    private readonly ShaderProgram stage = new("stage.vs", "stage.fs");
    /// <summary>Stage shaders for places with light nets (1), with fire (2) or with both.</summary>
    private readonly ShaderProgram?[] stageVariants = new ShaderProgram?[4];
    private readonly ShaderProgram stageDepth = new("stage.vs", "depth.fs");
    private readonly ShaderProgram?[] skies = new ShaderProgram?[Enum.GetValues<SkyKind>().Length];
    private readonly RenderTarget sunMap = new(withDepth: true, withColour: false);
    private readonly Vector3[] shadows = new Vector3[8];
    private readonly MeshBatch meshes;
    private readonly DrawList transparent = new();

    private void DrawCamera(Camera camera)
    {
        var view = new View(camera, isScreen: false);
        var air = DrawWorld.Atmosphere;
        Collect(view);
        var lane = view.LaneMiddle with { Y = 0.8f, Z = view.LaneMiddle.Z - 1.5f };
        var sunView = DrawSunMap(view, air, lane, MathF.Max(9, view.LaneHeight * 2.8f));

        scene.Begin();
        SetViewport(camera, scene.Width, scene.Height);
        ClearTarget(camera);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        DrawDepth(view);
        DrawMeshes(view, air, sunView);
        DrawFigures(view, air, sunView);
        if (camera.clear == CameraClear.Sky) DrawSky(view, air);
        BeginBlend();
        DrawTransparent(view, air);
        EndBlend();
        Rlgl.DisableScissorTest();
    }

    /// <summary>Collects everything that this camera sees.</summary>
    private void Collect(in View view)
    {
        figures.Clear();
        meshes.Clear();
        transparent.Clear();
        foreach (var renderer in DrawWorld.Renderers)
        {
            if (renderer.Transform.IsInUI) continue;
            var (middle, radius) = renderer.Bounds;
            if (radius == 0 || radius > 0 && !view.Sees(middle, radius)) continue;
            switch (renderer)
            {
                case Figure seen: figures.Add(seen); break;
                case MeshRenderer seen: meshes.Add(seen); break;
                default: transparent.Add(DrawList.ByDistance(renderer, Vector3.Distance(middle, view.WorldEye)), renderer); break;
            }
        }
        meshes.Sort();
        transparent.Sort();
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

    private static void ClearTarget(Camera camera)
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

    /// <summary>Drawn after all solid objects, so that only its visible parts are painted.</summary>
    private void DrawSky(in View view, Atmosphere air)
    {
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        var sky = skies[(int)air.Sky] ??= new ShaderProgram("far.vs", "sky.fs", (int)air.Sky);
        sky.Use();
        sky.Set("top", air.SkyColour * air.Light);
        sky.Set("haze", air.FogColour * air.Light);
        sky.Set("sunTint", air.SunTint);
        sky.Set("accent", air.Accent);
        var sun = air.SunDirection;
        sky.Set("sunAt", air.CloudStrength > 0 ? new Vector2(0.5f + sun.X * 0.5f, 0.26f + sun.Y * 0.62f) : new Vector2(0.5f, 2));
        sky.Set("wide", Display.Aspect / Display.DesignAspect);
        sky.Set("time", DrawWorld.Now);
        sky.Set("cover", air.CloudStrength);
        sky.Set("heap", air.CloudHeight);
        sky.Set("horizon", air.CloudStrength > 0 ? view.Horizon : -0.2f);
        Fill();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Draws the shadow map: the scene as the sun sees it, in a square around a point.</summary>
    private Matrix4x4 DrawSunMap(in View view, Atmosphere air, Vector3 middle, float width)
    {
        var texel = width / SunMapSize;
        var sun = Vector3.Normalize(air.SunDirection);
        var look = Matrix4x4.CreateLookAt(sun * 30, Vector3.Zero, Vector3.UnitY);
        // Snap to whole texels, or the shadows' edges would shimmer while the camera moves.
        var seen = Vector3.Transform(middle, look);
        look.Translation -= new Vector3(MathF.Round(seen.X / texel) * texel, MathF.Round(seen.Y / texel) * texel, seen.Z + 30);
        var toMap = look * Matrix4x4.CreateOrthographic(width, width, 1, 60) * View.OpenGLDepth;

        sunMap.Resize(SunMapSize, SunMapSize);
        sunMap.Begin();
        Rlgl.DisableScissorTest();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        meshes.Prepare(view, view.ToLightSpace * toMap, width);
        if (meshes.Count > 0)
        {
            stageDepth.Use();
            stageDepth.Set("toPicture", toMap);
            stageDepth.Set("retreat", 0f);
            meshes.Draw(stageDepth, MeshBatch.Pass.Shadow);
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

    /// <summary>Sets the uniforms for light and haze, which are the same in all lit shaders.</summary>
    private void SetLight(ShaderProgram shader, in View view, Atmosphere air, in Matrix4x4 sunView, float light)
    {
        shader.Use();
        shader.Set("toPicture", view.ToClip);
        shader.Set("eye", view.Eye);
        shader.Set("sun", Vector3.Normalize(air.SunDirection));
        shader.Set("sunTint", air.SunTint * light);
        shader.Set("shadeTint", air.ShadeTint * light);
        shader.Set("haze", air.FogColour * air.Light);
        // The haze moves with a camera that steps back.
        var back = MathF.Max(0, view.Eye.Z - view.LaneMiddle.Z - 5.2f);
        shader.Set("hazeRange", DrawWorld.Fog ? air.FogRange + new Vector2(back) : new Vector2(1e6f, 2e6f));
        shader.Set("sunView", sunView);
        shader.Set("time", DrawWorld.Now);
        shader.SetTexture("sunDepth", 3, sunMap.Depth);
    }

    /// <summary>Writes only the depth of the surroundings, so that their hidden surfaces are never lit. Figures are too small for that to pay.</summary>
    private void DrawDepth(in View view)
    {
        Rlgl.ColorMask(false, false, false, false);
        stageDepth.Use();
        stageDepth.Set("toPicture", view.ToClip);
        stageDepth.Set("retreat", view.Retreat);
        meshes.Draw(stageDepth, MeshBatch.Pass.Depth);
        Rlgl.ColorMask(true, true, true, true);
    }

    private void DrawMeshes(in View view, Atmosphere air, in Matrix4x4 sunView)
    {
        if (meshes.Count == 0) return;
        if (meshes.HasPlain) SetLight(meshes.Plain, view, air, sunView, air.Light);
        var shader = StageFor(air);
        SetLight(shader, view, air, sunView, air.Light);
        shader.Set("lamps", air.LitWindows);
        shader.Set("retreat", view.Retreat);
        shader.Set("stageTint", air.BackgroundTint);
        shader.Set("feet", CollectShadows(view));
        shader.Set("lantern", HeroLight(view, air));
        meshes.Draw(shader, MeshBatch.Pass.Colour);
    }

    /// <summary>In a place that has lost its light, the hero lights the surroundings; W is the strength.</summary>
    private Vector4 HeroLight(in View view, Atmosphere air)
    {
        foreach (var actor in figures)
        {
            if (actor.staysSeen) return new Vector4(Vector3.Transform(actor.Drawn.Translation + Vector3.UnitY, view.ToLightSpace), 1 - air.Light);
        }
        return Vector4.Zero;
    }

    private ShaderProgram StageFor(Atmosphere air)
    {
        var kind = (air.Sky == SkyKind.Water ? 1 : 0) | (meshes.HasFire ? 2 : 0);
        return kind == 0 ? stage : stageVariants[kind] ??= new ShaderProgram("stage.vs", "stage.fs", kind);
    }

    private ReadOnlySpan<Vector3> CollectShadows(in View view)
    {
        Array.Clear(shadows);
        var count = 0;
        for (var i = 0; i < BlobShadow.Live.Count && count < shadows.Length; i++)
        {
            var shadow = BlobShadow.Live[i];
            var position = Vector3.Transform(shadow.Drawn, view.ToLightSpace);
            var isInView = MathF.Abs(position.X - view.LaneMiddle.X) < view.LaneHeight * 2;
            if (isInView) shadows[count++] = new Vector3(position.X, position.Z, shadow.radius);
        }
        return shadows;
    }
}
