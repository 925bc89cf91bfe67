using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Fighters and other skinned figures, with their dark outlines and halos.</summary>
internal sealed unsafe partial class Painter
{
    /// <summary>Relative to the distance to the camera, so that it looks the same everywhere.</summary>
    private const float OutlineWidth = 0.0011f;
    /// <summary>The frame height in pixels from which halos have their normal width.</summary>
    private const float HaloReferenceHeight = 1080;
    /// <summary>The light that figures keep in a place without any light.</summary>
    private const float MinFigureLight = 0.4f;
    private static readonly Color DarkHalo = new(0.05f, 0.08f, 0.2f);

    private readonly ShaderProgram figureShader = new("actor.vs", "actor.fs");
    private readonly ShaderProgram figureDepthShader = new("actor.vs", "depth.fs");
    private readonly List<Figure> figures = [];
    private (float Power, float Flash, float Matte, Color Coat, Color Paint)? currentLook;

    private void DrawFigures(in View view, Atmosphere atmosphere, in Matrix4x4 sunView)
    {
        if (figures.Count == 0) return;
        SetLight(figureShader, view, atmosphere, sunView, float.Lerp(MinFigureLight, 1, atmosphere.Light));
        figureShader.Set("rimTint", atmosphere.RimTint);
        figureShader.Set("ground", atmosphere.CloudStrength > 0 ? 0f : -99f);
        figureShader.Set("flatHull", view.OutlineDistance);
        currentLook = null;
        foreach (var figure in figures)
        {
            if (!figure.staysSeen) DrawFigure(figure, figureShader, view, withLook: true);
        }
        foreach (var figure in figures)
        {
            if (!figure.staysSeen) continue;
            if (figure.material is not { Color.A: < 1 }) DrawHiddenOutline(figure, view);
            DrawFigure(figure, figureShader, view, withLook: true);
        }
    }

    /// <summary>
    /// Draws the hero's outline on top of everything, so that it shows where something hides him. The hero himself is drawn over it next.
    /// </summary>
    private void DrawHiddenOutline(Figure figure, in View view)
    {
        Rlgl.DisableDepthTest();
        figureShader.Set("through", 1f);
        DrawFigure(figure, figureShader, view);
        figureShader.Set("through", 0f);
        Rlgl.EnableDepthTest();
    }

    private void DrawFigure(Figure figure, ShaderProgram shader, in View view, bool withLook = false)
    {
        if (figure.model == null || figure.SkinMatrices.Length == 0 || figure.material is { Color.A: <= 0 }) return;
        var matrix = figure.DrawnModelToObject * figure.DrawnToWorld;
        ShaderProgram.Set(shader.ToWorldLocation, matrix * view.ToLightSpace);
        ShaderProgram.Set(shader.JointsLocation, figure.DrawnSkin);
        var isMirrored = MeshBatch.IsMirrored(matrix);
        if (isMirrored) Rlgl.SetCullFace(MeshBatch.Front);
        var halo = withLook ? SetLook(shader, figure) : default;
        for (var i = 0; i < figure.model.Meshes.Count; i++)
        {
            var gpuMesh = GpuMesh.Of(figure.model.Meshes[i]);
            gpuMesh.Bind();
            gpuMesh.Draw();
            if (withLook) DrawRim(shader, figure, gpuMesh, halo, isMirrored);
        }
        if (isMirrored) Rlgl.SetCullFace(MeshBatch.Back);
    }

    /// <summary>Draws the figure inside out and slightly larger, so that only its rim is visible.</summary>
    private static void DrawRim(ShaderProgram shader, Figure figure, GpuMesh gpuMesh, Color halo, bool isMirrored)
    {
        Rlgl.SetCullFace(isMirrored ? MeshBatch.Back : MeshBatch.Front);
        if (figure.outline > 0)
        {
            ShaderProgram.Set(shader.HullLocation, OutlineWidth * figure.outline);
            gpuMesh.Draw();
        }
        if (halo.A > 0)
        {
            var haloWidth = 4.5f * halo.A;
            DrawHalo(halo, haloWidth);
            // A pale halo needs a dark one around it to be visible on pale ground.
            if (figure.staysSeen) DrawHalo(DarkHalo, haloWidth + 1.2f);
            shader.Set("halo", Vector4.Zero);
        }
        ShaderProgram.Set(shader.HullLocation, 0);
        Rlgl.SetCullFace(isMirrored ? MeshBatch.Front : MeshBatch.Back);

        void DrawHalo(Color color, float width)
        {
            shader.Set("halo", new Vector4(color.R, color.G, color.B, 1));
            // At low resolution, lines this thin would break up into dots.
            ShaderProgram.Set(shader.HullLocation, OutlineWidth * width * MathF.Max(1, HaloReferenceHeight / (Display.Height * ResolutionScale)));
            gpuMesh.Draw();
        }
    }

    /// <summary>Sets the figure's look, and returns its halo, which is drawn separately.</summary>
    private Color SetLook(ShaderProgram shader, Figure figure)
    {
        var (coat, halo, flash) = figure.DrawnLook;
        var paint = figure.material?.Color ?? Color.White;
        // Most figures look like the previous one: the shader already has their values.
        var look = (figure.power, flash, figure.matte, coat, paint);
        if (currentLook == look) return halo;
        currentLook = look;
        shader.Set("power", figure.power);
        shader.Set("flash", flash);
        shader.Set("matte", figure.matte);
        shader.Set("coat", new Vector4(coat.R, coat.G, coat.B, coat.A));
        shader.Set("paint", new Vector4(paint.R, paint.G, paint.B, paint.A));
        return halo;
    }
}
