using System.Numerics;

namespace Engine;

/// <summary>
/// Manages all screens: their view, drawing order, pointer events and layout. The standard view is orthographic and ten units high, with
/// the origin in the middle of the display.
/// </summary>
public static partial class UISystem
{
    /// <summary>Height of the view in units. At the reference size that makes 72 layout pixels to a unit.</summary>
    public const float HeightInUnits = 10;

    /// <summary>The distance of the eye from the screens in the standard view.</summary>
    public const float EyeDistance = 100;

    /// <summary>Size of the display in pixels.</summary>
    public static Vector2 ScreenSize
    {
        get => new(Display.Width, Display.Height);
        set => Display.Resize((int)value.X, (int)value.Y);
    }

    /// <summary>The active camera on the object "UICamera"; null while the standard view is used.</summary>
    public static Camera? Camera
    {
        get
        {
            var cameras = Engine.Camera.Live;
            for (var i = cameras.Count - 1; i >= 0; i--)
            {
                if (cameras[i].Object.Name == "UICamera") return cameras[i];
            }
            return null;
        }
    }

    internal static void Reset()
    {
        Input.Reset();
        Text.Translate = null;
        ResetTree();
        ResetPointer();
        ResetLayout();
        Overlay.Reset();
    }

    /// <summary>Where a point of a screen is on the display, in pixels from the lower left.</summary>
    public static Vector2 WorldToScreen(Vector3 point)
    {
        if (Camera is { } camera)
        {
            var screenPoint = camera.WorldToScreen(point);
            return new Vector2(screenPoint.X, screenPoint.Y);
        }
        return new Vector2(point.X, point.Y) * (Display.Height / HeightInUnits) + ScreenSize / 2;
    }

    /// <summary>The point under a pixel of the display, at the depth of the screens.</summary>
    public static Vector3 ScreenToWorld(Vector2 pixel)
    {
        var (eye, direction) = RayThrough(pixel);
        return direction.Z == 0 ? eye : eye - direction * (eye.Z / direction.Z);
    }

    internal static (Vector3 Origin, Vector3 Direction) RayThrough(Vector2 pixel)
    {
        if (Camera is { } camera)
        {
            var eye = camera.ScreenToWorld(new Vector3(pixel, 0));
            return (eye, camera.ScreenToWorld(new Vector3(pixel, 1)) - eye);
        }
        var position = (pixel - ScreenSize / 2) * (HeightInUnits / Display.Height);
        return (new Vector3(position, -EyeDistance), Vector3.UnitZ);
    }

    internal static void FitCanvases()
    {
        RefreshTree();
        for (var i = 0; i < RootCanvases.Count; i++) RootCanvases[i].FitToDisplay();
    }
}
