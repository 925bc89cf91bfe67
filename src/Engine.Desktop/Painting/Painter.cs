using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Draws the world after a step, without changing it: first what the world's cameras see, with sun, haze and glow, then all screens with the models
/// and effects between their layers.
/// </summary>
internal sealed unsafe partial class Painter
{
    private const int One = 1, Add = 0x8006, OneMinusSource1Color = 0x88FA, OneMinusSource1Alpha = 0x88FB;

    private const float GlowStrength = 0.8f;

    private readonly ShaderProgram bright = new("full.vs", "bright.fs");
    private readonly ShaderProgram final = new("full.vs", "final.fs");
    private readonly RenderTarget scene = new(withDepth: true);
    private readonly RenderTarget horizontalBlur = new(withDepth: false);
    private readonly RenderTarget glow = new(withDepth: false);
    /// <summary>The visible region while models of a screen are drawn, in display pixels; empty for the whole display.</summary>
    private PixelRect region;
    private readonly uint emptyVertexArray = Rlgl.LoadVertexArray();
    private readonly TriangleBatch triangles = new();
    private readonly EffectBatch effects = new();

    public TextureCache Textures { get; } = new();

    public Painter() => meshes = new MeshBatch(Textures);

    /// <summary>The resolution of the world relative to the window.</summary>
    private static float Scale => Display.DrawnQuality switch { <= 0 => 1, 1 => 1.5f, _ => 2 };

    public void Draw()
    {
        Textures.UploadLoaded(isWaitingForPictures);
        UpdateDissolve();
        CollectImageEffects();
        CollectLayers();
        // While the next page waits for its pictures, the previous one covers it completely.
        if (isWaitingForPictures && previousPageShare == 1) BeginWindow();
        else DrawPage();
        FinishWindow();
        Rlgl.DisableShader();
        Rlgl.DisableTexture();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    private void DrawPage()
    {
        triangles.Begin();
        var any = false;
        var cameras = Camera.Live;
        for (var i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            if (IsOfScreens(camera)) continue;
            if (!any) BeginScene(scene, Scale);
            any = true;
            DrawCamera(camera);
        }
        if (any) Finish();
        else ClearWindow();
        DrawScreens();
    }

    private void BeginScene(RenderTarget target, float fineness)
    {
        target.Resize((int)(Display.Width * fineness), (int)(Display.Height * fineness));
        target.Begin();
        SetScissor(target.Width);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Adds glow and colour grading, and puts the picture into the window.</summary>
    private void Finish()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        BlurGlow(scene);
        var picture = ApplyImageEffects(onWorld, scene.Color, scene.Width, scene.Height);
        BeginWindow();
        final.Use();
        final.SetTexture("scene", 0, picture);
        final.SetTexture("bloom", 1, glow.Color);
        final.Set("strength", GlowStrength);
        final.Set("waves", waves);
        final.Set("ink", ink ? 1f : 0f);
        Fill();
        Rlgl.EnableColorBlend();
    }

    /// <summary>Blurs the glowing parts of the scene into a target of half the window's size.</summary>
    private void BlurGlow(RenderTarget from)
    {
        Blur(horizontalBlur, from.Color, new Vector2(2.2f / Display.Width, 0), 1);
        Blur(glow, horizontalBlur.Color, new Vector2(0, 2.2f / Display.Height), 0);
    }

    private void Blur(RenderTarget to, uint from, Vector2 step, float first)
    {
        to.Resize(Display.Width / 2, Display.Height / 2);
        to.Begin();
        SetScissor(to.Width);
        bright.Use();
        bright.SetTexture("scene", 0, from);
        bright.Set("step1", step);
        bright.Set("first", first);
        Fill();
    }

    private void ClearWindow()
    {
        BeginWindow();
        Rlgl.EnableDepthMask();
        var colour = UISystem.Camera is { clear: CameraClear.Color } camera ? camera.background : Color.Black;
        Rlgl.ClearColor((byte)(colour.R * 255), (byte)(colour.G * 255), (byte)(colour.B * 255), 255);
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
        var more = scale < 1 ? 1 : 0;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)(region.X * scale), (int)(region.Y * scale), (int)(region.Width * scale) + more, (int)(region.Height * scale) + more);
    }

    /// <summary>Covers the whole target with one triangle, using the current shader.</summary>
    private void Fill()
    {
        Rlgl.EnableVertexArray(emptyVertexArray);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Each shader's alpha controls how much of the background it covers: light covers nothing, paint everything.</summary>
    private static void BeginBlend()
    {
        Rlgl.SetBlendFactorsSeparate(One, OneMinusSource1Color, One, OneMinusSource1Alpha, Add, Add);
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
