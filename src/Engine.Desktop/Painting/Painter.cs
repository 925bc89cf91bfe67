using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Draws the world as it stands after a step, and changes nothing in it. First what the world's cameras see, with sun, haze and glow,
/// then all screens with the models and effects between their layers.
/// </summary>
internal sealed unsafe partial class Painter
{
    private const int One = 1, Add = 0x8006, NotCovered = 0x88FA, NotCoveredAlpha = 0x88FB;

    private const float GlowStrength = 0.8f;

    private readonly ShaderProgram bright = new("full.vs", "bright.fs");
    private readonly ShaderProgram final = new("full.vs", "final.fs");
    private readonly RenderTarget scene = new(withDepth: true);
    private readonly RenderTarget across = new(withDepth: false);
    private readonly RenderTarget glow = new(withDepth: false);
    /// <summary>What counts while models of a screen are drawn, in pixels of the display; empty for all.</summary>
    private PixelRect region;
    private readonly uint nothing = Rlgl.LoadVertexArray();
    private readonly Sheet sheet = new();
    private readonly EffectSheet effects = new();

    public Pictures Pictures { get; } = new();

    public Painter() => meshes = new MeshSheet(Pictures);

    /// <summary>How much finer than the window the world is drawn.</summary>
    private static float Scale => Display.Fineness switch { <= 0 => 1, 1 => 1.5f, _ => 2 };

    public void Draw()
    {
        Pictures.TakeRead();
        KeepPage();
        sheet.Begin();
        CollectImageEffects();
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
        else WipeWindow();
        DrawScreens();
        FinishWindow();
        Rlgl.DisableShader();
        Rlgl.DisableTexture();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    private void BeginScene(RenderTarget target, float fineness)
    {
        target.Fit((int)(Display.Width * fineness), (int)(Display.Height * fineness));
        target.Begin();
        Confine(target.Width);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Lets shine what glows, grades the picture and puts it into the window.</summary>
    private void Finish()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        BlurGlow(scene);
        var picture = Change(onWorld, scene.Color, scene.Width, scene.Height);
        BeginWindow();
        final.Use();
        final.SetPicture("scene", 0, picture);
        final.SetPicture("bloom", 1, glow.Color);
        final.Set("strength", GlowStrength);
        final.Set("waves", waves);
        final.Set("ink", ink ? 1f : 0f);
        Fill();
        Rlgl.EnableColorBlend();
    }

    /// <summary>What glows in the scene, spread over a picture of half the size.</summary>
    private void BlurGlow(RenderTarget from)
    {
        Blur(across, from.Color, new Vector2(2.2f / Display.Width, 0), 1);
        Blur(glow, across.Color, new Vector2(0, 2.2f / Display.Height), 0);
    }

    private void Blur(RenderTarget to, uint from, Vector2 step, float first)
    {
        to.Fit(Display.Width / 2, Display.Height / 2);
        to.Begin();
        Confine(to.Width);
        bright.Use();
        bright.SetPicture("scene", 0, from);
        bright.Set("step1", step);
        bright.Set("first", first);
        Fill();
    }

    private void WipeWindow()
    {
        BeginWindow();
        Rlgl.EnableDepthMask();
        var colour = UISystem.Camera is { clear: CameraClear.Color } camera ? camera.background : Color.Black;
        Rlgl.ClearColor((byte)(colour.R * 255), (byte)(colour.G * 255), (byte)(colour.B * 255), 255);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Saves the work beyond the region that is to be seen, on a picture of that width.</summary>
    private void Confine(int width)
    {
        if (region.Width == 0)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        var scale = (float)width / Display.Width;
        // A smaller picture must reach over the edge of the region, the display itself must not.
        var more = scale < 1 ? 1 : 0;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)(region.X * scale), (int)(region.Y * scale), (int)(region.Width * scale) + more, (int)(region.Height * scale) + more);
    }

    /// <summary>One triangle over all that is drawn to, with the shader in use.</summary>
    private void Fill()
    {
        Rlgl.EnableVertexArray(nothing);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Each shader says itself how much of what is behind stays hidden: light hides nothing, paint all.</summary>
    private static void BeginBlend()
    {
        Rlgl.SetBlendFactorsSeparate(One, NotCovered, One, NotCoveredAlpha, Add, Add);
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
