namespace Engine;

/// <summary>Boxes, controllers and rays: who touches whom.</summary>
public static partial class Contacts
{
    internal static void Reset() { }
    /// <summary>As many physics steps as the frame's game time covers.</summary>
    internal static void Step() { }
}
