using System.Numerics;

namespace Engine.Desktop;

/// <summary>A camera in light space, see <see cref="ToLightSpace"/>.</summary>
internal readonly struct View
{
    /// <summary>
    /// An orthographic view has the outlines of a perspective one that sees the same height from this distance, in halves of that height.
    /// </summary>
    private const float OutlineDistanceFactor = 3.3f;
    /// <summary>The distance of a point that stands for the horizon.</summary>
    private const float HorizonDistance = 300;
    /// <summary>The near edge of a place on the z axis. It stays there unless the frame shows ground in front of it.</summary>
    private const float NearEdge = 2.2f;
    private const float MaxRetreat = 4;
    /// <summary>In radians. If the lower border of the frame points down by less, it meets no ground near the camera.</summary>
    private const float MinDownAngle = 0.02f;

    /// <summary>Converts depth from 0..1 to -1..1, as OpenGL expects it.</summary>
    public static readonly Matrix4x4 OpenGLDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// <summary>
    /// Light space in the world: x along the lane, y up, z towards the camera. All lighting is computed here. Swapping the two axes also
    /// converts the left-handed world to a right-handed one, and only here.
    /// </summary>
    public static Matrix4x4 WorldLightSpace { get; } = new(0, 0, 1, 0, 0, 1, 0, 0, 1, 0, 0, 0, 0, 0, 0, 1);
    /// <summary>Light space for screens, which are viewed along +z.</summary>
    public static Matrix4x4 ScreenLightSpace { get; } = Matrix4x4.CreateScale(1, 1, -1);

    // The edges of the view: half its size at the camera, its growth with distance, and the factor for a sphere's radius.
    private readonly Vector2 edge, slope, radiusFactor;
    // From world space to the camera: x to the side, y up, z ahead.
    private readonly Matrix4x4 toCamera;

    /// <summary>Converts between world space and light space; the matrix is its own inverse.</summary>
    public Matrix4x4 ToLightSpace { get; }
    public bool IsScreen { get; }
    public Vector3 WorldEye { get; }
    public Vector3 Eye { get; }
    public Vector3 Forward { get; }
    public Vector3 Up { get; }
    /// <summary>From light space to clip space.</summary>
    public Matrix4x4 ToClip { get; }
    /// <summary>Where the center of the view meets the lane.</summary>
    public Vector3 LaneCenter { get; }
    /// <summary>The visible height at the lane.</summary>
    public float LaneHeight { get; }
    /// <summary>For orthographic views, the distance at which outlines have their usual width; 0 with perspective.</summary>
    public float OutlineDistance { get; }
    public bool IsOrthographic => OutlineDistance > 0;
    /// <summary>Height of the horizon in the frame, 0 to 1.</summary>
    public float Horizon { get; }
    /// <summary>How far the near edge of a place must move towards the camera to stay at the lower border of the frame.</summary>
    public float Retreat { get; }

    public View(Camera camera, bool isScreen) : this(camera, camera.DrawnPose, isScreen) { }

    private View(Camera camera, in CameraPose pose, bool isScreen)
        : this(pose.Position, pose.Rotation, pose.View * camera.ProjectionOf(pose.FieldOfView), isScreen,
            camera.orthographic ? camera.orthographicSize : 0, pose.FieldOfView * EulerAngles.DegToRad / 2, camera.Aspect)
    { }

    /// <summary>
    /// The view of the screens while the game has no camera for them: the origin is in the center, with 72 layout pixels to a unit.
    /// </summary>
    public static View OfScreens
    {
        get
        {
            const float height = UISystem.HeightInUnits;
            var eye = new Vector3(0, 0, -UISystem.EyeDistance);
            var viewProjection = Matrix4x4.CreateTranslation(-eye)
                * Matrix4x4.CreateOrthographicLeftHanded(height * Display.Aspect, height, 0.1f, UISystem.EyeDistance * 2);
            return new View(eye, Quaternion.Identity, viewProjection, isScreen: true, height / 2, halfAngle: 0, Display.Aspect);
        }
    }

    /// <summary><paramref name="flatHalfHeight"/> is half the visible height of an orthographic view, and 0 with perspective.</summary>
    private View(Vector3 eye, Quaternion rotation, in Matrix4x4 viewProjection, bool isScreen, float flatHalfHeight, float halfAngle, float aspect)
    {
        IsScreen = isScreen;
        ToLightSpace = isScreen ? ScreenLightSpace : WorldLightSpace;
        WorldEye = eye;
        Eye = Vector3.Transform(eye, ToLightSpace);
        Forward = Vector3.TransformNormal(Vector3.Transform(Vector3.UnitZ, rotation), ToLightSpace);
        Up = Vector3.TransformNormal(Vector3.Transform(Vector3.UnitY, rotation), ToLightSpace);
        toCamera = new CameraPose(eye, rotation, 0).View;
        ToClip = ToLightSpace * viewProjection * OpenGLDepth;
        edge = new Vector2(flatHalfHeight * aspect, flatHalfHeight);
        slope = flatHalfHeight > 0 ? default : new Vector2(aspect, 1) * MathF.Tan(halfAngle);
        radiusFactor = Vector2.SquareRoot(Vector2.One + slope * slope);

        var distance = Forward.Z < -0.1f ? Math.Clamp(-Eye.Z / Forward.Z, 1, 30) : 5;
        LaneCenter = Eye + Forward * distance;
        LaneHeight = flatHalfHeight > 0 ? flatHalfHeight * 2 : MathF.Tan(halfAngle) * distance * 2;
        OutlineDistance = flatHalfHeight * OutlineDistanceFactor;

        var levelDirection = Vector3.Normalize(Forward * new Vector3(1, 0, 1) + new Vector3(0, 0, -1e-5f));
        Horizon = ToFrame(Eye + levelDirection * HorizonDistance).Y;

        var downAngle = halfAngle - MathF.Asin(Math.Clamp(Forward.Y, -1, 1));
        Retreat = downAngle <= MinDownAngle ? 0 : Math.Clamp(Eye.Z - Eye.Y / MathF.Tan(downAngle) - NearEdge, 0, MaxRetreat);
    }

    /// <summary>Whether a sphere in the world is at least partly in view.</summary>
    public bool Sees(Vector3 center, float radius)
    {
        var position = Vector3.Transform(center, toCamera);
        if (position.Z + radius < 0) return false;
        var viewEdge = edge + radiusFactor * radius + slope * position.Z;
        return MathF.Abs(position.X) <= viewEdge.X && MathF.Abs(position.Y) <= viewEdge.Y;
    }

    /// <summary>The position of a point in the frame, 0 to 1 from the lower left.</summary>
    public Vector2 ToFrame(Vector3 point)
    {
        var clipPoint = Vector4.Transform(new Vector4(point, 1), ToClip);
        return new Vector2(clipPoint.X, clipPoint.Y) / clipPoint.W / 2 + new Vector2(0.5f);
    }
}
