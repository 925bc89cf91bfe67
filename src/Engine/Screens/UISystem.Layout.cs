namespace Engine;

public static partial class UISystem
{
    /// <summary>Sizes and places that depend on each other settle within a few rounds; what goes round in circles is left as it is.</summary>
    private const int MostRounds = 8;

    internal static readonly List<Layout> Layouts = [];
    internal static readonly List<SizeFitter> Fitters = [];

    private static void ResetLayout()
    {
        Layouts.Clear();
        Fitters.Clear();
        LayoutElement.Live.Clear();
        ScrollView.Live.Clear();
        Control.Live.Clear();
        KeyPress.Live.Clear();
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

    /// <summary>Brings all layouts up to date at once: for code that needs places before the end of the step.</summary>
    public static void Arrange()
    {
        foreach (var element in LayoutElement.Live) element.Refresh();
        var isMoving = true;
        for (var round = 0; isMoving && round < MostRounds; round++)
        {
            isMoving = false;
            // The inner ones came to life last and are asked first.
            for (var i = Fitters.Count - 1; i >= 0; i--) isMoving |= Fitters[i].Refresh();
            for (var i = Layouts.Count - 1; i >= 0; i--) isMoving |= Layouts[i].Refresh();
        }
    }
}
