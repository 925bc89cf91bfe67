namespace Engine;

public static partial class UISystem
{
    /// <summary>
    /// The most layout rounds per step. Sizes that depend on each other settle within a few; circular dependencies are cut off.
    /// </summary>
    private const int MaxLayoutPasses = 8;

    internal static readonly List<Layout> Layouts = [];
    internal static readonly List<SizeFitter> Fitters = [];

    private static void ResetLayout()
    {
        Layouts.Clear();
        Fitters.Clear();
        LayoutElement.Live.Clear();
        ScrollView.Live.Clear();
        Control.Live.Clear();
        Hotkey.Live.Clear();
    }

    internal static void RunLayout()
    {
        Overlay.EndFrame();
        FitCanvases();
        Arrange();
        for (var i = ScrollView.Live.Count - 1; i >= 0; i--)
        {
            if (i < ScrollView.Live.Count) ScrollView.Live[i].UpdateScrolling();
        }
        RefreshControls();
    }

    /// <summary>Updates all layouts at once, for code that needs positions before the end of the step.</summary>
    public static void Arrange()
    {
        foreach (var element in LayoutElement.Live) element.Refresh();
        var hasChanged = true;
        for (var pass = 0; hasChanged && pass < MaxLayoutPasses; pass++)
        {
            hasChanged = false;
            // Backwards, because inner layouts were activated last and have to be updated first.
            for (var i = Fitters.Count - 1; i >= 0; i--) hasChanged |= Fitters[i].Refresh();
            for (var i = Layouts.Count - 1; i >= 0; i--) hasChanged |= Layouts[i].Refresh();
        }
    }
}
