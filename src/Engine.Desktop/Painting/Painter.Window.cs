using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The picture that goes into the window, and the one before it while one scene dissolves into the next.</summary>
internal sealed unsafe partial class Painter
{
    private readonly ShaderProgram window = new("full.vs", "window.fs");
    private RenderTarget page = new(withDepth: false);
    private RenderTarget pageBefore = new(withDepth: false);
    private RenderTarget mixed = new(withDepth: false);
    /// <summary>How much is still seen of the page before, the time at which that was, and the seconds it has in all.</summary>
    private float share;
    private float lastPage;
    private float dissolve;
    private bool isWaiting;

    /// <summary>What follows goes into the picture of the window.</summary>
    private void BeginWindow()
    {
        page.Fit(Display.Width, Display.Height);
        page.Begin();
    }

    /// <summary>Keeps what was seen last when something else begins to take its place.</summary>
    private void KeepPage()
    {
        var passed = Time.UnscaledNow - lastPage;
        // The clock went back: it is another world.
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
        // What comes next must be whole before it is seen.
        else if (share > 0 && !isWaiting) share = MathF.Max(share - passed / dissolve, 0);
        lastPage = Time.UnscaledNow;
        isWaiting = false;
    }

    /// <summary>Shows at once what comes next, for pictures that are taken while no time passes.</summary>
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
        window.SetPicture("scene", 0, now);
        window.SetPicture("before", 1, share > 0 ? pageBefore.Color : now);
        window.Set("share", share);
        Fill();
    }
}
