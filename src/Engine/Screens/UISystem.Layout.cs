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
            if (i < ScrollView.Live.Count) ScrollView.Live[i].Settle();
        }
        RefreshControls();
    }

    /// <summary>Updates all layouts at once, for code that needs positions before the end of the step.</summary>
    public static void Arrange()
    {
        foreach (var element in LayoutElement.Live) element.Refresh();
        var isMoving = true;
        for (var round = 0; isMoving && round < MaxLayoutPasses; round++)
        {
            isMoving = false;
            // Backwards, because inner layouts were activated last and have to be updated first.
            for (var i = Fitters.Count - 1; i >= 0; i--) isMoving |= Fitters[i].Refresh();
            for (var i = Layouts.Count - 1; i >= 0; i--) isMoving |= Layouts[i].Refresh();
        }
    }
}
