using System.Numerics;

namespace Game.Battle;

/// <summary>Keeps in view the way ahead of the running hero, and in a fight the enemies around him, including those in the air.</summary>
public sealed partial class CameraManager
{
    private const float HeadMargin = 0.3f;
    private const float FeetMargin = 0.1f;
    private const float MaxHeightChange = 0.6f;
    private const float ZoomInThreshold = 0.97f;
    private const float HeroMargin = 1.4f;
    private const float MinHeroMargin = 1.1f;
    private const float JumpMargin = 0.8f;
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
    private float currentLead;
    /// <summary>Distance of the camera as a multiple of the usual one.</summary>
    private float zoomOut = 1;
    private Vector3 zoomOffset;
    private float nextZoomInTime;
    private float lastFeetHeight;

    /// <summary>Offset of the view along the lane: ahead of the running hero, or to the middle of the fighters.</summary>
    private float UpdateLead(Transform goal)
    {
        if (lead == 0 || GameControl.Instance?.curPlayer is not { } hero) return 0;
        fighters.FindFighters(this, goal.Position);
        var maxLead = fighters.HasBossOrRival ? Math.Max(HalfView(goal) - HeroMargin, 0) : lead;
        float targetLead;
        if (fighters.HasEnemies) targetLead = Math.Clamp((fighters.MinOffset + fighters.MaxOffset) / 2, -maxLead, maxLead);
        else if (hero.isRun) targetLead = hero.IsLookRight ? lead : -lead;
        else targetLead = Math.Clamp(currentLead, -lead, lead);
        var maxChange = (fighters.HasBossOrRival ? leadSpeedToBoss : leadSpeed) * Time.Step;
        currentLead += Math.Clamp(targetLead - currentLead, -maxChange, maxChange);
        needMoveZ |= hero.isRun || fighters.HasEnemies;
        UpdateZoom(Math.Max(fighters.MaxOffset - currentLead, currentLead - fighters.MinOffset) + sideMargin, fighters.Top + HeadMargin);
        return currentLead;
    }

    /// <summary>A hero thrown by a boss or a rival flies faster than the camera follows: keep him in view.</summary>
    private Vector3 KeepHeroInWidth(Vector3 position, Transform goal)
    {
        var range = HalfView(goal) - MinHeroMargin;
        if (!fighters.HasBossOrRival || range <= 0) return position;
        return position with { Z = Math.Clamp(position.Z, goal.Position.Z - range, goal.Position.Z + range) };
    }

    /// <summary>The hero jumps and falls faster than the camera follows, and moves after it in this frame: keep him in view.</summary>
    private Vector3 KeepHeroInHeight(Vector3 position, float distance)
    {
        if (mainCamera is not { } camera || GameControl.Instance?.curPlayer is not { } hero || !hero.head.Exists()) return position;
        var feetHeight = hero.Transform.Position.Y;
        var heightChange = hero.IsGround ? 0 : Math.Clamp(feetHeight - lastFeetHeight, -MaxHeightChange, MaxHeightChange);
        lastFeetHeight = feetHeight;
        var maxHeight = feetHeight + Math.Min(heightChange, 0) - FeetMargin + VisibleBelow(camera) * distance;
        var minHeight = hero.head.Position.Y + Math.Max(heightChange, 0) + HeadMargin - VisibleAbove(camera) * distance;
        return position with { Y = Math.Max(Math.Min(position.Y, maxHeight), minHeight) };
    }

    /// <summary>
    /// While the hero is in the air above his enemies, the camera rises only so far that
    /// the ground below them stays in view, unless the hero would leave the picture.
    /// </summary>
    private float KeepGroundInView(float usualHeight)
    {
        if (fighters.Floor is not { } ground || mainCamera is not { } camera) return usualHeight;
        if (GameControl.Instance?.curPlayer?.head is not { } head) return usualHeight;
        var distance = tempDistance * zoomOut;
        var minHeight = head.Position.Y + JumpMargin - VisibleAbove(camera) * distance;
        var maxHeight = ground + VisibleBelow(camera) * distance;
        if (maxHeight >= usualHeight) return usualHeight;
        NeedMoveY = true;
        return Math.Min(usualHeight, Math.Max(minHeight, maxHeight));
    }

    /// <summary>Height that is visible above the rig, per unit of distance.</summary>
    private static float VisibleAbove(Camera camera)
        => MathF.Tan((camera.fieldOfView / 2 - camera.Transform.LocalAngles.X) * Tool.angleToRadianConstant);

    /// <summary>Height that is visible below the rig, per unit of distance.</summary>
    private static float VisibleBelow(Camera camera)
        => MathF.Tan((camera.fieldOfView / 2 + camera.Transform.LocalAngles.X) * Tool.angleToRadianConstant);

    private void UpdateZoom(float halfWidth, float top)
    {
        if (mainCamera is not { } camera || tempDistance <= 0) return;
        var slope = MathF.Tan(camera.fieldOfView * Tool.angleToRadianConstant / 2);
        var neededZoom = Math.Max(halfWidth / (slope * camera.Aspect), (top - Transform.Position.Y) / VisibleAbove(camera)) / tempDistance;
        if (fighters.Floor is { } ground)
        {
            var visibleHeight = VisibleAbove(camera) + VisibleBelow(camera);
            neededZoom = Math.Max(neededZoom, (top - ground) / visibleHeight / tempDistance);
        }
        var minZoom = GameControl.Instance?.curPlayerCombo >= longCombo ? minZoomOut : 1;
        // A narrower window has to be further away to show as much of the lane.
        var aspectFactor = Math.Max(Display.DesignAspect / camera.Aspect, 1);
        var targetZoom = Math.Clamp(neededZoom, minZoom, aspectFactor * (fighters.HasBossOrRival ? maxZoomOutToBoss : maxZoomOut));
        // Real time, so that the camera also closes in during the slow motion of a grab.
        var step = Time.Scale > 0 ? Time.UnscaledStep : 0;
        if (targetZoom > zoomOut * ZoomInThreshold) nextZoomInTime = Time.UnscaledNow + zoomInDelay;
        else if (Time.UnscaledNow < nextZoomInTime) return;
        var isInAir = fighters.Floor != null && GameControl.Instance?.curPlayer is { IsGround: false };
        var currentZoomOutTime = isInAir ? zoomOutTimeInJump : zoomOutTime;
        var zoomTime = targetZoom <= zoomOut ? zoomInTime : currentZoomOutTime;
        zoomOut += (targetZoom - zoomOut) * Math.Min(1, step / zoomTime);
    }

    /// <summary>Returns to the usual distance for a close-up.</summary>
    private void ReturnToUsualZoom() => zoomOut += (1 - zoomOut) * Math.Min(1, Time.UnscaledStep / zoomOutTime);

    /// <summary>Everything else is computed at the usual distance. The extra distance is added last, with some height when it is large.</summary>
    private Vector3 ApplyZoom(Vector3 position)
    {
        var rise = mainCamera is { } camera ? VisibleBelow(camera) * Math.Max(zoomOut - MaxZoomWithoutRise, 0) : 0;
        zoomOffset = tempDistance * new Vector3(zoomOut - 1, rise, 0);
        return position + zoomOffset;
    }

    private Vector3 PositionWithoutZoom() => Transform.Position - zoomOffset;
}
