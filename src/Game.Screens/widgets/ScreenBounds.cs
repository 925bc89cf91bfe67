using System.Numerics;

namespace Game.Screens;

/// <summary>Keeps boxes on the screen that open beside the pointer or a slot.</summary>
public static class ScreenBounds
{
    /// <summary>The smallest distance of a box's middle from the edges, as a share of the screen.</summary>
    private const float Edge = 0.15f;

    public static void Clamp(Transform box)
    {
        var at = UISystem.WorldToScreen(box.Position);
        var inside = Vector2.Clamp(at, UISystem.ScreenSize * Edge, UISystem.ScreenSize * (1 - Edge));
        if (inside != at) box.Position = UISystem.ScreenToWorld(inside) with { Z = box.Position.Z };
    }

    /// <summary>Mirrors a frame, so that it hangs on the side where there is room. The list in it is mirrored back and stays upright.</summary>
    public static void FlipToFit(Transform frame, Transform list, Vector3 place)
    {
        frame.Position = place;
        frame.LocalPosition = frame.LocalPosition with { Z = 0 };
        frame.LocalScale = list.LocalScale = new Vector3(place.X > 0 ? -1 : 1, place.Y > 0 ? -1 : 1, 1);
    }
}
