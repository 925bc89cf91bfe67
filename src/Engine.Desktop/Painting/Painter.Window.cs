using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The picture for the window, and the previous one during a cross-fade.</summary>
internal sealed unsafe partial class Painter
{
    private readonly ShaderProgram window = new("full.vs", "window.fs");
    private RenderTarget page = new(withDepth: false);
    private RenderTarget previousPage = new(withDepth: false);
    private RenderTarget mixed = new(withDepth: false);
    /// <summary>How much of the previous page is still visible, the time when that was computed, and the total seconds of the cross-fade.</summary>
    private float previousPageShare;
    private float lastPageTime;
    private float dissolveSeconds;
    private bool isWaitingForPictures;

    /// <summary>Directs the following draw calls to the window's picture.</summary>
    private void BeginWindow()
    {
        page.Resize(Display.Width, Display.Height);
        page.Begin();
    }

    /// <summary>Begins a requested cross-fade from the last picture, or continues the current one.</summary>
    private void UpdateDissolve()
    {
        var passed = Time.UnscaledNow - lastPageTime;
        // The clock went back, so this is a new world.
        if (passed < 0) previousPageShare = 0;
        if (Display.Dissolve is { } seconds)
        {
            if (previousPageShare > 0)
            {
                mixed.Resize(page.Width, page.Height);
                mixed.Begin();
                MixPages(page.Color);
                (previousPage, mixed) = (mixed, previousPage);
            }
            else (page, previousPage) = (previousPage, page);
            Display.Dissolve = null;
            dissolveSeconds = seconds;
            previousPageShare = 1;
        }
        // The cross-fade waits until the next picture is complete.
        else if (previousPageShare > 0 && !isWaitingForPictures) previousPageShare = MathF.Max(previousPageShare - passed / dissolveSeconds, 0);
        lastPageTime = Time.UnscaledNow;
        isWaitingForPictures = false;
    }

    /// <summary>Ends a cross-fade immediately, for pictures that are taken while no time passes.</summary>
    public void EndDissolve() => (Display.Dissolve, previousPageShare) = (null, 0);

    private void FinishWindow()
    {
        if (previousPageShare <= 0 && onWindow.Count == 0)
        {
            page.CopyToWindow();
            return;
        }
        Rlgl.DisableColorBlend();
        var picture = ApplyImageEffects(onWindow, page.Color, Display.Width, Display.Height);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Display.Width, Display.Height);
        MixPages(picture);
        Rlgl.EnableColorBlend();
    }

    private void MixPages(uint now)
    {
        window.Use();
        window.SetTexture("scene", 0, now);
        window.SetTexture("before", 1, previousPageShare > 0 ? previousPage.Color : now);
        window.Set("share", previousPageShare);
        Fill();
    }
}
