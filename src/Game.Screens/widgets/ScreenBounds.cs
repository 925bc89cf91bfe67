using System.Numerics;

namespace Game.Screens;

/// <summary>Keeps boxes on the screen that open beside the pointer or a slot.</summary>
public static class ScreenBounds
{
    /// <summary>The smallest distance of a box's middle from the edges, as a share of the screen.</summary>
    private const float EdgeDistance = 0.15f;

    public static void Clamp(Transform box)
    {
        var position = UISystem.WorldToScreen(box.Position);
        var clampedPosition = Vector2.Clamp(position, UISystem.ScreenSize * EdgeDistance, UISystem.ScreenSize * (1 - EdgeDistance));
        if (clampedPosition != position) box.Position = UISystem.ScreenToWorld(clampedPosition) with { Z = box.Position.Z };
    }

    /// <summary>Mirrors a frame, so that it hangs on the side where there is room. The list in it is mirrored back and stays upright.</summary>
    public static void FlipToFit(Transform frame, Transform list, Vector3 position)
    {
        frame.Position = position;
        frame.LocalPosition = frame.LocalPosition with { Z = 0 };
        frame.LocalScale = list.LocalScale = new Vector3(position.X > 0 ? -1 : 1, position.Y > 0 ? -1 : 1, 1);
    }
}
