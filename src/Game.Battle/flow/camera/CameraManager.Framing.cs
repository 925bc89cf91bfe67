using System.Numerics;

namespace Game.Battle;

/// <summary>Keeps in view the way ahead of the running hero, and in a fight the enemies around him, including those in the air.</summary>
public sealed partial class CameraManager
{
    private const float OverHeads = 0.3f;
    private const float UnderFeet = 0.1f;
    private const float MaxHeightChange = 0.6f;
    private const float ZoomInThreshold = 0.97f;
    private const float HeroMargin = 1.4f;
    private const float MinHeroMargin = 1.1f;
    private const float OverJump = 0.8f;
    /// <summary>Beyond this multiple of the usual distance the camera also rises, or it would show where the ground ends.</summary>
    private const float MaxZoomWithoutRise = 2;

    /// <summary>How far the camera looks ahead in the running direction, in units, and how fast it shifts there.</summary>
    public float lead;
    public float leadSpeed = 1;
    /// <summary>Maximum distance of the camera, as a multiple of the usual one.</summary>
    public float maxZoomOut = 1;
    /// <summary>Enemies within this distance of the hero are kept in view, with some free space beside them.</summary>
    public float enemyRange = 6;
    public float sideMargin = 0.8f;
    public float zoomOutTime = 0.35f;
    /// <summary>Faster than zoomOutTime: the hero jumps quickly, while his enemies stay on the ground.</summary>
    public float zoomOutTimeInJump = 0.18f;
    public float zoomInTime = 1.2f;
    /// <summary>Seconds before the camera comes closer again in a fight, so that it doesn't move back and forth with each jump.</summary>
    public float zoomInDelay = 1.5f;
    /// <summary>From this many hits in a row on the camera may come closer than usual, down to this share of its distance.</summary>
    public int longCombo = 12;
    public float minZoomOut = 0.92f;
    /// <summary>
    /// A boss is large and keeps its distance, and so does a rival in a duel. Range in which they
    /// count, speed at which the view shifts between hero and opponent, and maximum distance.
    /// </summary>
    public float bossRange = 20;
    public float leadSpeedToBoss = 6;
    public float maxZoomOutToBoss = 2.4f;

    private readonly FightersInView fighters = new();
    private float ahead;
    /// <summary>Distance of the camera as a multiple of the usual one.</summary>
    private float zoomOut = 1;
    private Vector3 zoomOffset;
    private float zoomInFrom;
    private float lastFeet;

    /// <summary>Offset of the view along the lane: ahead of the running hero, or to the middle of the fighters.</summary>
    private float Lead(Transform goal)
    {
        if (lead == 0 || GameControl.Instance?.curPlayer is not { } hero) return 0;
        fighters.Look(this, goal.Position);
        var most = fighters.HasBossOrRival ? Math.Max(HalfView(goal) - HeroMargin, 0) : lead;
        var wanted = fighters.HasEnemies ? Math.Clamp((fighters.Low + fighters.High) / 2, -most, most)
            : hero.isRun ? hero.IsLookRight ? lead : -lead : Math.Clamp(ahead, -lead, lead);
        var step = (fighters.HasBossOrRival ? leadSpeedToBoss : leadSpeed) * Time.Step;
        ahead += Math.Clamp(wanted - ahead, -step, step);
        needMoveZ |= hero.isRun || fighters.HasEnemies;
        UpdateZoom(Math.Max(fighters.High - ahead, ahead - fighters.Low) + sideMargin, fighters.Top + OverHeads);
        return ahead;
    }

    /// <summary>A hero thrown by a boss or a rival flies faster than the camera follows: keep him in view.</summary>
    private Vector3 KeepHeroInWidth(Vector3 place, Transform goal)
    {
        var most = HalfView(goal) - MinHeroMargin;
        return !fighters.HasBossOrRival || most <= 0 ? place : place with { Z = Math.Clamp(place.Z, goal.Position.Z - most, goal.Position.Z + most) };
    }

    /// <summary>The hero jumps and falls faster than the camera follows, and moves after it in this frame: keep him in view.</summary>
    private Vector3 KeepHeroInHeight(Vector3 place, float distance)
    {
        if (mainCamera is not { } camera || GameControl.Instance?.curPlayer is not { } hero || !hero.head.Exists()) return place;
        var feet = hero.Transform.Position.Y;
        var moves = hero.IsGround ? 0 : Math.Clamp(feet - lastFeet, -MaxHeightChange, MaxHeightChange);
        lastFeet = feet;
        var most = feet + Math.Min(moves, 0) - UnderFeet + SeenBelow(camera) * distance;
        var least = hero.head.Position.Y + Math.Max(moves, 0) + OverHeads - SeenAbove(camera) * distance;
        return place with { Y = Math.Max(Math.Min(place.Y, most), least) };
    }

    /// <summary>
    /// While the hero is in the air above his enemies, the camera rises only so far that
    /// the ground below them stays in view, unless the hero would leave the picture.
    /// </summary>
    private float KeepGroundInView(float usual)
    {
        if (fighters.Floor is not { } ground || mainCamera is not { } camera || GameControl.Instance?.curPlayer?.head is not { } head) return usual;
        var distance = tempDistance * zoomOut;
        var least = head.Position.Y + OverJump - SeenAbove(camera) * distance;
        var most = ground + SeenBelow(camera) * distance;
        if (most >= usual) return usual;
        NeedMoveY = true;
        return Math.Min(usual, Math.Max(least, most));
    }

    /// <summary>Height that is visible above the rig, per unit of distance.</summary>
    private static float SeenAbove(Camera camera) => MathF.Tan((camera.fieldOfView / 2 - camera.Transform.LocalAngles.X) * Tool.angleToRadianConstant);
    private static float SeenBelow(Camera camera) => MathF.Tan((camera.fieldOfView / 2 + camera.Transform.LocalAngles.X) * Tool.angleToRadianConstant);

    private void UpdateZoom(float halfWidth, float top)
    {
        if (mainCamera is not { } camera || tempDistance <= 0) return;
        var slope = MathF.Tan(camera.fieldOfView * Tool.angleToRadianConstant / 2);
        var needed = Math.Max(halfWidth / (slope * camera.Aspect), (top - Transform.Position.Y) / SeenAbove(camera)) / tempDistance;
        if (fighters.Floor is { } ground) needed = Math.Max(needed, (top - ground) / (SeenAbove(camera) + SeenBelow(camera)) / tempDistance);
        var nearest = GameControl.Instance?.curPlayerCombo >= longCombo ? minZoomOut : 1;
        // A narrower window has to be further away to show as much of the lane.
        var narrow = Math.Max(Display.DesignAspect / camera.Aspect, 1);
        var wanted = Math.Clamp(needed, nearest, narrow * (fighters.HasBossOrRival ? maxZoomOutToBoss : maxZoomOut));
        // Real time, so that the camera also closes in during the slow motion of a grab.
        var step = Time.Scale > 0 ? Time.UnscaledStep : 0;
        if (wanted > zoomOut * ZoomInThreshold) zoomInFrom = Time.UnscaledNow + zoomInDelay;
        else if (Time.UnscaledNow < zoomInFrom) return;
        var isInAir = fighters.Floor != null && GameControl.Instance?.curPlayer is { IsGround: false };
        zoomOut += (wanted - zoomOut) * Math.Min(1, step / (wanted <= zoomOut ? zoomInTime : isInAir ? zoomOutTimeInJump : zoomOutTime));
    }

    /// <summary>Returns to the usual distance for a close-up.</summary>
    private void ReturnToUsualZoom() => zoomOut += (1 - zoomOut) * Math.Min(1, Time.UnscaledStep / zoomOutTime);

    /// <summary>Everything else is computed at the usual distance. The extra distance is added last, with some height when it is large.</summary>
    private Vector3 ApplyZoom(Vector3 place)
    {
        var rise = mainCamera is { } camera ? SeenBelow(camera) * Math.Max(zoomOut - MaxZoomWithoutRise, 0) : 0;
        zoomOffset = tempDistance * new Vector3(zoomOut - 1, rise, 0);
        return place + zoomOffset;
    }

    private Vector3 PositionWithoutZoom() => Transform.Position - zoomOffset;
}
