namespace Engine;

/// <summary>Pointer events and layout of all screens.</summary>
public static partial class UISystem
{
    internal static void Reset() { }
    internal static void RunPointer() { }
    internal static void RunLayout() { }
}
