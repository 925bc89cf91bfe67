using System.Numerics;

namespace Game.Battle;

/// <summary>A UI element that is shown over a fighter.</summary>
[RequiresRect]
public abstract class FighterMark : Component
{
    private const float Depth = 1;
    /// <summary>Keeps a rounding error from prolonging the time by a frame.</summary>
    private const float RoundingTolerance = 0.001f;

    private float hideTm = float.MaxValue;

    /// <summary>Whether the fight is seen as usual, not through the camera of a skill.</summary>
    protected static bool IsUsualView => CameraManager.Instance is { IsUsualView: true };

    /// <summary>Places the element over a point of the world, as seen by the camera.</summary>
    protected void PlaceOver(Vector3 point)
    {
        var rig = CameraManager.Instance;
        var camera = rig is { IsUsualView: false, tempCamera: { } skillCamera } ? skillCamera : rig?.mainCamera;
        if (camera == null) return;
        var pixel = camera.WorldToScreen(point);
        Transform.Position = UISystem.ScreenToWorld(new Vector2(pixel.X, pixel.Y)) with { Z = Depth };
    }

    protected void HideAfter(float seconds) => hideTm = Time.Now + seconds - RoundingTolerance;

    protected override void Update()
    {
        if (Time.Now >= hideTm) Object.Hide();
    }

    protected static float BodyHeight(RoleBase fighter, float defaultHeight) => fighter.moveControl?.height ?? defaultHeight;
}
