using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Places the list of candidates of a Chinese input method beside the text field. Only Windows asks the window for that position.</summary>
internal static unsafe partial class InputMethod
{
    /// <summary>Selects a point as the position; the rectangle is ignored.</summary>
    private const uint PointStyle = 2;

    private static Vector2 shownPosition;

    [StructLayout(LayoutKind.Sequential)]
    private struct CompositionForm
    {
        public uint Style;
        public int X, Y;
        public int Left, Top, Right, Bottom;
    }

    /// <summary>Follows the caret, whose position the game gives in pixels from the bottom.</summary>
    public static void Update()
    {
        if (!OperatingSystem.IsWindows() || !Input.WantsText || Input.CaretPixel == shownPosition) return;
        shownPosition = Input.CaretPixel;
        var window = (nint)Raylib.GetWindowHandle();
        var context = ImmGetContext(window);
        if (context == 0) return;
        var form = new CompositionForm { Style = PointStyle, X = (int)shownPosition.X, Y = (int)(Display.Height - shownPosition.Y) };
        ImmSetCompositionWindow(context, &form);
        ImmReleaseContext(window, context);
    }

    [LibraryImport("imm32.dll")]
    private static partial nint ImmGetContext(nint window);

    [LibraryImport("imm32.dll")]
    private static partial int ImmSetCompositionWindow(nint context, CompositionForm* form);

    [LibraryImport("imm32.dll")]
    private static partial int ImmReleaseContext(nint window, nint context);
}
