using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Draws the world after a step, without changing it: first what the world's cameras see, with sun, haze and glow, then all screens with the
/// models and effects between their layers.
/// </summary>
internal sealed unsafe partial class Painter
{
    // Constants of OpenGL.
    private const int BlendOne = 1, BlendAdd = 0x8006, OneMinusSource1Color = 0x88FA, OneMinusSource1Alpha = 0x88FB;

    private const float GlowStrength = 0.8f;

    private readonly ShaderProgram brightShader = new("full.vs", "bright.fs");
    private readonly ShaderProgram finalShader = new("full.vs", "final.fs");
    private readonly RenderTarget sceneTarget = new(withDepth: true);
    private readonly RenderTarget horizontalBlurTarget = new(withDepth: false);
    private readonly RenderTarget glowTarget = new(withDepth: false);
    /// <summary>The visible region while models of a screen are drawn, in display pixels; empty for the whole display.</summary>
    private PixelRect region;
    private readonly uint emptyVertexArray = Rlgl.LoadVertexArray();
    private readonly TriangleBatch triangles = new();
    private readonly EffectBatch effectBatch = new();

    public TextureCache Textures { get; } = new();

    public Painter() => meshes = new MeshBatch(Textures);

    /// <summary>The resolution of the world relative to the window.</summary>
    private static float ResolutionScale => Display.DrawnQuality switch { <= 0 => 1, 1 => 1.5f, _ => 2 };

    public void Draw()
    {
        Textures.UploadLoaded(isWaitingForPictures);
        UpdateDissolve();
        CollectImageEffects();
        CollectLayers();
        // While the next page waits for its pictures, the previous one covers it completely.
        if (isWaitingForPictures && previousPageOpacity == 1) BeginPage();
        else DrawPage();
        ShowPage();
        Rlgl.DisableShader();
        Rlgl.DisableTexture();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    private void DrawPage()
    {
        triangles.Begin();
        var hasWorldCamera = false;
        var cameras = Camera.Live;
        for (var i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            if (IsScreenCamera(camera)) continue;
            if (!hasWorldCamera) BeginScene(sceneTarget, ResolutionScale);
            hasWorldCamera = true;
            DrawCamera(camera);
        }
        if (hasWorldCamera) FinishScene();
        else ClearPage();
        DrawScreens();
    }

    private void BeginScene(RenderTarget target, float resolutionScale)
    {
        target.Resize((int)(Display.Width * resolutionScale), (int)(Display.Height * resolutionScale));
        target.Begin();
        SetScissor(target.Width);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Adds glow and color grading, and puts the scene on the page.</summary>
    private void FinishScene()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        BlurGlow(sceneTarget);
        var frame = ApplyImageEffects(worldEffects, sceneTarget.ColorTexture, sceneTarget.Width, sceneTarget.Height);
        BeginPage();
        finalShader.Use();
        finalShader.SetTexture("scene", 0, frame);
        finalShader.SetTexture("bloom", 1, glowTarget.ColorTexture);
        finalShader.Set("strength", GlowStrength);
        finalShader.Set("waves", waves);
        finalShader.Set("ink", usesTwoTones ? 1f : 0f);
        FillTarget();
        Rlgl.EnableColorBlend();
    }

    /// <summary>Blurs the glowing parts of the scene into a target of half the window's size.</summary>
    private void BlurGlow(RenderTarget source)
    {
        Blur(horizontalBlurTarget, source.ColorTexture, new Vector2(2.2f / Display.Width, 0), isFirstPass: true);
        Blur(glowTarget, horizontalBlurTarget.ColorTexture, new Vector2(0, 2.2f / Display.Height), isFirstPass: false);
    }

    private void Blur(RenderTarget target, uint source, Vector2 step, bool isFirstPass)
    {
        target.Resize(Display.Width / 2, Display.Height / 2);
        target.Begin();
        SetScissor(target.Width);
        brightShader.Use();
        brightShader.SetTexture("scene", 0, source);
        brightShader.Set("pixelStep", step);
        brightShader.Set("isFirstPass", isFirstPass ? 1f : 0f);
        FillTarget();
    }

    private void ClearPage()
    {
        BeginPage();
        Rlgl.EnableDepthMask();
        var color = UISystem.Camera is { clear: CameraClear.Color } camera ? camera.background : Color.Black;
        Rlgl.ClearColor((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), 255);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Skips pixels outside the visible region, on a target of the given width.</summary>
    private void SetScissor(int width)
    {
        if (region.Width == 0)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        var scale = (float)width / Display.Width;
        // A smaller target must extend beyond the region's edge; the display itself must not.
        var padding = scale < 1 ? 1 : 0;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)(region.X * scale), (int)(region.Y * scale), (int)(region.Width * scale) + padding, (int)(region.Height * scale) + padding);
    }

    /// <summary>Covers the whole target with one triangle, using the current shader.</summary>
    private void FillTarget()
    {
        Rlgl.EnableVertexArray(emptyVertexArray);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Each shader's alpha controls how much of the background it covers: light covers nothing, paint everything.</summary>
    private static void BeginBlend()
    {
        Rlgl.SetBlendFactorsSeparate(BlendOne, OneMinusSource1Color, BlendOne, OneMinusSource1Alpha, BlendAdd, BlendAdd);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        Rlgl.EnableColorBlend();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
    }

    private static void EndBlend()
    {
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }
}
