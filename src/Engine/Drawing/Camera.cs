using System.Numerics;

namespace Engine;

/// <summary>
/// A view of the world along the object's +z. Shown cameras draw one after the other, by their order. Screen points are pixels from the
/// lower left corner, with the distance from the camera as z.
/// </summary>
public sealed partial class Camera : Component
{
    private static readonly List<Camera> Cameras = [];

    /// <summary>Lower ones draw first.</summary>
    public int order;
    public CameraClear clear = CameraClear.Sky;
    public Color background = Color.Black;
    /// <summary>The vertical field of view in degrees.</summary>
    public float fieldOfView = 60;
    public bool orthographic;
    /// <summary>Half the height of an orthographic view, in units.</summary>
    public float orthographicSize = 5;
    public float near = 0.1f;
    public float far = 400;
    /// <summary>Left, bottom, width and height as fractions of the display.</summary>
    public Vector4 viewport = new(0, 0, 1, 1);

    /// <summary>All shown cameras in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> Live
    {
        get
        {
            // An insertion sort: there are few cameras, and they are nearly always in order already.
            for (var i = 1; i < Cameras.Count; i++)
            {
                for (var k = i; k > 0 && Cameras[k].order < Cameras[k - 1].order; k--)
                {
                    (Cameras[k], Cameras[k - 1]) = (Cameras[k - 1], Cameras[k]);
                }
            }
            return Cameras;
        }
    }

    /// <summary>The first shown camera with the tag "MainCamera".</summary>
    public static Camera? Main
    {
        get
        {
            var cameras = Live;
            for (var i = 0; i < cameras.Count; i++)
            {
                if (cameras[i].Object.Tag == "MainCamera") return cameras[i];
            }
            return null;
        }
    }

    public float Aspect => Display.Aspect * viewport.Z / viewport.W;

    /// <summary>The matrix from the world to the camera: x right, y up, z ahead.</summary>
    public Matrix4x4 View => new CameraPose(Transform.Position, Transform.Rotation, fieldOfView).View;

    internal static void Reset() => Cameras.Clear();

    protected internal override void JoinEngine()
    {
        hasRecordedPose = false;
        isMoving = false;
        Cameras.Add(this);
    }

    protected internal override void LeaveEngine() => Cameras.Remove(this);

    public Vector3 WorldToScreen(Vector3 point)
    {
        var viewPoint = Vector3.Transform(point, View);
        var ratio = ToViewport(viewPoint);
        return new Vector3((viewport.X + ratio.X * viewport.Z) * Display.Width, (viewport.Y + ratio.Y * viewport.W) * Display.Height, viewPoint.Z);
    }

    /// <summary>The point that lies under a screen point, at the distance given in its z.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var x = ((point.X / Display.Width - viewport.X) / viewport.Z * 2 - 1) * Aspect;
        var y = (point.Y / Display.Height - viewport.Y) / viewport.W * 2 - 1;
        var halfHeight = orthographic ? orthographicSize : MathF.Tan(fieldOfView * EulerAngles.DegToRad / 2) * point.Z;
        return Transform.Position + Vector3.Transform(new Vector3(x * halfHeight, y * halfHeight, point.Z), Transform.Rotation);
    }

    /// <summary>The position in the viewport, 0 to 1 from the lower left. Points behind the camera come out mirrored.</summary>
    private Vector2 ToViewport(Vector3 point)
    {
        var halfHeight = orthographic ? orthographicSize : MathF.Tan(fieldOfView * EulerAngles.DegToRad / 2) * (point.Z == 0 ? 1e-6f : point.Z);
        return new Vector2(point.X / (halfHeight * Aspect), point.Y / halfHeight) / 2 + new Vector2(0.5f);
    }
}
