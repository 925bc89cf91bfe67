using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The passes of one world camera: shadow map, depth, meshes, figures with their outlines, sky, then transparent renderers.</summary>
internal sealed unsafe partial class Painter
{
    private const int SunMapSize = 2048;
    /// <summary>The width that the shadow map covers: at least this, and this much for each unit of height that is visible at the lane.</summary>
    private const float MinSunMapWidth = 9, SunMapWidthPerLaneHeight = 2.8f;
    /// <summary>The center of the shadow map lies above the ground and behind the lane, where most of the scenery stands.</summary>
    private const float SunMapCenterHeight = 0.8f, SunMapCenterDepth = 1.5f;
    /// <summary>From the camera to the lane. When a camera steps back farther, the haze moves with it.</summary>
    private const float UsualLaneDistance = 5.2f;

    private readonly ShaderProgram stageShader = new("stage.vs", "stage.fs");
    /// <summary>Stage shaders for scenery under water (1), with fire (2) or with both (3).</summary>
    private readonly ShaderProgram?[] stageShaderVariants = new ShaderProgram?[4];
    private readonly ShaderProgram stageDepthShader = new("stage.vs", "depth.fs");
    private readonly ShaderProgram?[] skyShaders = new ShaderProgram?[Enum.GetValues<SkyKind>().Length];
    private readonly RenderTarget sunMap = new(withDepth: true, withColor: false);
    private readonly Vector3[] shadows = new Vector3[8];
    private readonly MeshBatch meshes;
    private readonly DrawList transparentRenderers = new();

    private void DrawCamera(Camera camera)
    {
        var view = new View(camera, isScreen: false);
        var atmosphere = DrawWorld.Atmosphere;
        Collect(view);
        var sunMapCenter = view.LaneCenter with { Y = SunMapCenterHeight, Z = view.LaneCenter.Z - SunMapCenterDepth };
        var sunMapWidth = MathF.Max(MinSunMapWidth, view.LaneHeight * SunMapWidthPerLaneHeight);
        var sunView = DrawSunMap(view, atmosphere, sunMapCenter, sunMapWidth);

        sceneTarget.Begin();
        SetViewport(camera, sceneTarget.Width, sceneTarget.Height);
        ClearTarget(camera);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        DrawDepth(view);
        DrawMeshes(view, atmosphere, sunView);
        DrawFigures(view, atmosphere, sunView);
        if (camera.clear == CameraClear.Sky) DrawSky(view, atmosphere);
        BeginBlend();
        DrawTransparent(view, atmosphere);
        EndBlend();
        Rlgl.DisableScissorTest();
    }

    /// <summary>Collects everything that this camera sees.</summary>
    private void Collect(in View view)
    {
        figures.Clear();
        meshes.Clear();
        transparentRenderers.Clear();
        foreach (var renderer in DrawWorld.Renderers)
        {
            if (renderer.Transform.IsInUI) continue;
            var (center, radius) = renderer.Bounds;
            if (radius == 0) continue;
            // Renderers with a negative radius are always drawn.
            if (radius > 0 && !view.Sees(center, radius)) continue;
            switch (renderer)
            {
                case Figure figure: figures.Add(figure); break;
                case MeshRenderer meshRenderer: meshes.Add(meshRenderer); break;
                default:
                    var distance = Vector3.Distance(center, view.WorldEye);
                    transparentRenderers.Add(DrawList.DistanceKey(renderer, distance), renderer);
                    break;
            }
        }
        meshes.Sort();
        transparentRenderers.Sort();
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
        var color = camera.background;
        var clearsColor = camera.clear == CameraClear.Color;
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(clearsColor, clearsColor, clearsColor, clearsColor);
        Rlgl.ClearColor((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>Drawn after all solid objects, so that only its visible parts are painted.</summary>
    private void DrawSky(in View view, Atmosphere atmosphere)
    {
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        var shader = skyShaders[(int)atmosphere.Sky] ??= new ShaderProgram("far.vs", "sky.fs", (int)atmosphere.Sky);
        shader.Use();
        shader.Set("top", atmosphere.SkyColor * atmosphere.Light);
        shader.Set("haze", atmosphere.FogColor * atmosphere.Light);
        shader.Set("sunTint", atmosphere.SunTint);
        shader.Set("accent", atmosphere.AccentColor);
        var sun = atmosphere.SunDirection;
        // A plain sky has no sun disc: it lies above the frame.
        var isPlain = atmosphere.CloudStrength <= 0;
        shader.Set("sunPosition", isPlain ? new Vector2(0.5f, 2) : new Vector2(0.5f + sun.X * 0.5f, 0.26f + sun.Y * 0.62f));
        shader.Set("relativeWidth", Display.Aspect / Display.DesignAspect);
        shader.Set("time", DrawWorld.Now);
        shader.Set("cloudStrength", atmosphere.CloudStrength);
        shader.Set("cloudHeight", atmosphere.CloudHeight);
        shader.Set("horizon", isPlain ? -0.2f : view.Horizon);
        FillTarget();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Draws the shadow map: the scene as the sun sees it, in a square around a point.</summary>
    private Matrix4x4 DrawSunMap(in View view, Atmosphere atmosphere, Vector3 center, float width)
    {
        const float sunDistance = 30;
        var texel = width / SunMapSize;
        var sun = Vector3.Normalize(atmosphere.SunDirection);
        var toSun = Matrix4x4.CreateLookAt(sun * sunDistance, Vector3.Zero, Vector3.UnitY);
        // Snap to whole texels, or the shadows' edges would shimmer while the camera moves.
        var sunPoint = Vector3.Transform(center, toSun);
        toSun.Translation -= new Vector3(
            MathF.Round(sunPoint.X / texel) * texel, MathF.Round(sunPoint.Y / texel) * texel, sunPoint.Z + sunDistance);
        var toMap = toSun * Matrix4x4.CreateOrthographic(width, width, 1, sunDistance * 2) * View.OpenGLDepth;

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
            stageDepthShader.Use();
            stageDepthShader.Set("toClip", toMap);
            stageDepthShader.Set("retreat", 0f);
            meshes.Draw(stageDepthShader, MeshBatch.Pass.Shadow);
        }
        if (figures.Count > 0)
        {
            figureDepthShader.Use();
            figureDepthShader.Set("toClip", toMap);
            figureDepthShader.Set("hull", 0f);
            foreach (var figure in figures) DrawFigure(figure, figureDepthShader, view);
        }
        Rlgl.ColorMask(true, true, true, true);
        return toMap;
    }

    /// <summary>Sets the uniforms for light and haze, which are the same in all lit shaders.</summary>
    private void SetLight(ShaderProgram shader, in View view, Atmosphere atmosphere, in Matrix4x4 sunView, float light)
    {
        shader.Use();
        shader.Set("toClip", view.ToClip);
        shader.Set("eye", view.Eye);
        shader.Set("sun", Vector3.Normalize(atmosphere.SunDirection));
        shader.Set("sunTint", atmosphere.SunTint * light);
        shader.Set("shadeTint", atmosphere.ShadeTint * light);
        shader.Set("haze", atmosphere.FogColor * atmosphere.Light);
        var extraDistance = MathF.Max(0, view.Eye.Z - view.LaneCenter.Z - UsualLaneDistance);
        shader.Set("hazeRange", DrawWorld.Fog ? atmosphere.FogRange + new Vector2(extraDistance) : new Vector2(1e6f, 2e6f));
        shader.Set("sunView", sunView);
        shader.Set("time", DrawWorld.Now);
        shader.SetTexture("sunDepth", 3, sunMap.DepthTexture);
    }

    /// <summary>
    /// Writes only the depth of the surroundings, so that their hidden surfaces are never lit. Figures are too small for that to pay.
    /// </summary>
    private void DrawDepth(in View view)
    {
        Rlgl.ColorMask(false, false, false, false);
        stageDepthShader.Use();
        stageDepthShader.Set("toClip", view.ToClip);
        stageDepthShader.Set("retreat", view.Retreat);
        meshes.Draw(stageDepthShader, MeshBatch.Pass.Depth);
        Rlgl.ColorMask(true, true, true, true);
    }

    private void DrawMeshes(in View view, Atmosphere atmosphere, in Matrix4x4 sunView)
    {
        if (meshes.Count == 0) return;
        if (meshes.HasPlain) SetLight(meshes.Plain, view, atmosphere, sunView, atmosphere.Light);
        var shader = StageShaderFor(atmosphere);
        SetLight(shader, view, atmosphere, sunView, atmosphere.Light);
        shader.Set("litWindows", atmosphere.LitWindows);
        shader.Set("retreat", view.Retreat);
        shader.Set("backgroundTint", atmosphere.BackgroundTint);
        shader.Set("shadows", CollectShadows(view));
        shader.Set("heroLight", HeroLight(view, atmosphere));
        meshes.Draw(shader, MeshBatch.Pass.Color);
    }

    /// <summary>In a place that has lost its light, the hero lights the surroundings; W is the strength.</summary>
    private Vector4 HeroLight(in View view, Atmosphere atmosphere)
    {
        foreach (var figure in figures)
        {
            if (!figure.staysSeen) continue;
            var chest = Vector3.Transform(figure.DrawnToWorld.Translation + Vector3.UnitY, view.ToLightSpace);
            return new Vector4(chest, 1 - atmosphere.Light);
        }
        return Vector4.Zero;
    }

    private ShaderProgram StageShaderFor(Atmosphere atmosphere)
    {
        var variant = (atmosphere.Sky == SkyKind.Water ? 1 : 0) | (meshes.HasFire ? 2 : 0);
        if (variant == 0) return stageShader;
        return stageShaderVariants[variant] ??= new ShaderProgram("stage.vs", "stage.fs", variant);
    }

    private ReadOnlySpan<Vector3> CollectShadows(in View view)
    {
        Array.Clear(shadows);
        var count = 0;
        for (var i = 0; i < BlobShadow.Live.Count && count < shadows.Length; i++)
        {
            var shadow = BlobShadow.Live[i];
            var position = Vector3.Transform(shadow.DrawnPosition, view.ToLightSpace);
            var isInView = MathF.Abs(position.X - view.LaneCenter.X) < view.LaneHeight * 2;
            if (!isInView) continue;
            shadows[count] = new Vector3(position.X, position.Z, shadow.radius);
            count++;
        }
        return shadows;
    }
}
