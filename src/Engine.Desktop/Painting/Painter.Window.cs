using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The page: a whole frame, which the window shows when it is complete. During a cross-fade the previous one fades out.</summary>
internal sealed unsafe partial class Painter
{
    private readonly ShaderProgram windowShader = new("full.vs", "window.fs");
    private RenderTarget page = new(withDepth: false);
    private RenderTarget previousPage = new(withDepth: false);
    private RenderTarget mixedPage = new(withDepth: false);
    /// <summary>How much of the previous page is still visible during a cross-fade; 0 outside of it.</summary>
    private float previousPageOpacity;
    /// <summary>When <see cref="previousPageOpacity"/> was last updated.</summary>
    private float lastPageTime;
    private float dissolveSeconds;
    private bool isWaitingForPictures;

    /// <summary>Directs the following draw calls to the page.</summary>
    private void BeginPage()
    {
        page.Resize(Display.Width, Display.Height);
        page.Begin();
    }

    /// <summary>Begins a requested cross-fade from the last frame, or continues the current one.</summary>
    private void UpdateDissolve()
    {
        var elapsed = Time.UnscaledNow - lastPageTime;
        // The clock went back, so this is a new world.
        if (elapsed < 0) previousPageOpacity = 0;
        if (Display.DissolveSeconds is { } seconds)
        {
            if (previousPageOpacity > 0)
            {
                // Another cross-fade is still running: begin with what it shows.
                mixedPage.Resize(page.Width, page.Height);
                mixedPage.Begin();
                MixPages(page.ColorTexture);
                (previousPage, mixedPage) = (mixedPage, previousPage);
            }
            else
            {
                (page, previousPage) = (previousPage, page);
            }
            Display.DissolveSeconds = null;
            dissolveSeconds = seconds;
            previousPageOpacity = 1;
        }
        else if (previousPageOpacity > 0 && !isWaitingForPictures)
        {
            // While the next page is incomplete, the cross-fade waits.
            previousPageOpacity = MathF.Max(previousPageOpacity - elapsed / dissolveSeconds, 0);
        }
        lastPageTime = Time.UnscaledNow;
        isWaitingForPictures = false;
    }

    /// <summary>Ends a cross-fade immediately, for screenshots that are taken while no time passes.</summary>
    public void EndDissolve()
    {
        Display.DissolveSeconds = null;
        previousPageOpacity = 0;
    }

    private void ShowPage()
    {
        if (previousPageOpacity <= 0 && pageEffects.Count == 0)
        {
            page.CopyToWindow();
            return;
        }
        Rlgl.DisableColorBlend();
        var frame = ApplyImageEffects(pageEffects, page.ColorTexture, Display.Width, Display.Height);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Display.Width, Display.Height);
        MixPages(frame);
        Rlgl.EnableColorBlend();
    }

    private void MixPages(uint currentPage)
    {
        windowShader.Use();
        windowShader.SetTexture("scene", 0, currentPage);
        windowShader.SetTexture("previousPage", 1, previousPageOpacity > 0 ? previousPage.ColorTexture : currentPage);
        windowShader.Set("previousPageOpacity", previousPageOpacity);
        FillTarget();
    }
}
