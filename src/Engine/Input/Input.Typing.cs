using System.Numerics;

namespace Engine;

public static partial class Input
{
    /// <summary>Whether the player is typing into a text field; the window then turns on the input method.</summary>
    public static bool WantsText => InputField.Current != null;

    /// <summary>Where the typed text appears, in pixels from the lower left.</summary>
    public static Vector2 CaretPixel => InputField.Current?.CaretPixel ?? default;
}
