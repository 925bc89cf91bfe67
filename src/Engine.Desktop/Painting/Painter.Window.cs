using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The picture for the window, and the previous one during a cross-fade.</summary>
internal sealed unsafe partial class Painter
{
    private readonly ShaderProgram window = new("full.vs", "window.fs");
    private RenderTarget page = new(withDepth: false);
    private RenderTarget pageBefore = new(withDepth: false);
    private RenderTarget mixed = new(withDepth: false);
    /// <summary>How much of the previous page is still visible, the time when that was computed, and the total seconds of the cross-fade.</summary>
    private float share;
    private float lastPage;
    private float dissolve;
    private bool isWaiting;

    /// <summary>Directs the following draw calls to the window's picture.</summary>
    private void BeginWindow()
    {
        page.Fit(Display.Width, Display.Height);
        page.Begin();
    }

    /// <summary>Keeps the last picture when a cross-fade begins.</summary>
    private void KeepPage()
    {
        var passed = Time.UnscaledNow - lastPage;
        // The clock went back, so this is a new world.
        if (passed < 0) share = 0;
        if (Display.Dissolve is { } seconds)
        {
            if (share > 0)
            {
                mixed.Fit(page.Width, page.Height);
                mixed.Begin();
                MixPages(page.Color);
                (pageBefore, mixed) = (mixed, pageBefore);
            }
            else (page, pageBefore) = (pageBefore, page);
            (Display.Dissolve, dissolve, share) = (null, seconds, 1);
        }
        // The cross-fade waits until the next picture is complete.
        else if (share > 0 && !isWaiting) share = MathF.Max(share - passed / dissolve, 0);
        lastPage = Time.UnscaledNow;
        isWaiting = false;
    }

    /// <summary>Ends a cross-fade immediately, for pictures that are taken while no time passes.</summary>
    public void EndDissolve() => (Display.Dissolve, share) = (null, 0);

    private void FinishWindow()
    {
        if (share <= 0 && onWindow.Count == 0)
        {
            page.CopyToWindow();
            return;
        }
        Rlgl.DisableColorBlend();
        var picture = Change(onWindow, page.Color, Display.Width, Display.Height);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Display.Width, Display.Height);
        MixPages(picture);
        Rlgl.EnableColorBlend();
    }

    private void MixPages(uint now)
    {
        window.Use();
        window.SetTexture("scene", 0, now);
        window.SetTexture("before", 1, share > 0 ? pageBefore.Color : now);
        window.Set("share", share);
        Fill();
    }
}
