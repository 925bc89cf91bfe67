using System.Numerics;

namespace Game.Battle;

/// <summary>Keeps in view the way ahead of the running hero, and in a fight the enemies around him, including those in the air.</summary>
public sealed partial class CameraManager
{
    private const float OverHeads = 0.3f;
    private const float UnderFeet = 0.1f;
    private const float LongestStep = 0.6f;
    private const float Nearly = 0.97f;
    private const float BesideHero = 1.4f;
    private const float LeastBesideHero = 1.1f;
    private const float OverJump = 0.8f;
    /// <summary>Beyond this multiple of the usual distance the camera also rises, or it would show where the ground ends.</summary>
    private const float GroundFills = 2;

    /// <summary>How far the camera looks ahead in the running direction, in units, and how fast it shifts there.</summary>
    public float lead;
    public float leadSpeed = 1;
    /// <summary>Maximum distance as a multiple of the usual one, range in which enemies count, and free space beside the fighters.</summary>
    public float maxZoomOut = 1;
    public float watches = 6;
    public float border = 0.8f;
    public float zoomOutTime = 0.35f;
    /// <summary>Faster than zoomOutTime: the hero jumps quickly, while his enemies stay on the ground.</summary>
    public float zoomOutTimeInJump = 0.18f;
    public float zoomInTime = 1.2f;
    /// <summary>Seconds before the camera comes closer again in a fight, so that it doesn't move back and forth with each jump.</summary>
    public float zoomInDelay = 1.5f;
    /// <summary>From this many hits in a row on the camera may come closer than usual, down to this share of its distance.</summary>
    public int longCombo = 12;
    public float closest = 0.92f;
    /// <summary>
    /// A boss is large and keeps its distance, and so does a rival in a duel. Range in which they
    /// count, speed at which the view shifts between hero and opponent, and maximum distance.
    /// </summary>
    public float watchesBoss = 20;
    public float leadSpeedToBoss = 6;
    public float maxZoomOutToBoss = 2.4f;

    private readonly FightersInView fighters = new();
    private float ahead;
    private float room = 1;
    private Vector3 steppedBack;
    private float zoomInFrom;
    private float lastFeet;

    /// <summary>Offset of the view along the lane: ahead of the running hero, or to the middle of the fighters.</summary>
    private float Lead(Transform goal)
    {
        if (lead == 0 || GameControl.Instance?.curPlayer is not { } hero) return 0;
        fighters.Look(this, goal.Position);
        var most = fighters.KeepsAway ? Math.Max(HalfView(goal) - BesideHero, 0) : lead;
        var wanted = fighters.HasEnemies ? Math.Clamp((fighters.Low + fighters.High) / 2, -most, most)
            : hero.isRun ? hero.IsLookRight ? lead : -lead : Math.Clamp(ahead, -lead, lead);
        var step = (fighters.KeepsAway ? leadSpeedToBoss : leadSpeed) * Time.Step;
        ahead += Math.Clamp(wanted - ahead, -step, step);
        needMoveZ |= hero.isRun || fighters.HasEnemies;
        MakeRoom(Math.Max(fighters.High - ahead, ahead - fighters.Low) + border, fighters.Top + OverHeads);
        return ahead;
    }

    /// <summary>A hero thrown by a boss or a rival flies faster than the camera follows: keep him in view.</summary>
    private Vector3 KeepHero(Vector3 place, Transform goal)
    {
        var most = HalfView(goal) - LeastBesideHero;
        return !fighters.KeepsAway || most <= 0 ? place : place with { Z = Math.Clamp(place.Z, goal.Position.Z - most, goal.Position.Z + most) };
    }

    /// <summary>The hero jumps and falls faster than the camera follows, and moves after it in this frame: keep him in view.</summary>
    private Vector3 KeepHeight(Vector3 place, float distance)
    {
        if (mainCamera is not { } camera || GameControl.Instance?.curPlayer is not { } hero || !hero.head.Exists()) return place;
        var feet = hero.Transform.Position.Y;
        var moves = hero.IsGround ? 0 : Math.Clamp(feet - lastFeet, -LongestStep, LongestStep);
        lastFeet = feet;
        var most = feet + Math.Min(moves, 0) - UnderFeet + SeenBelow(camera) * distance;
        var least = hero.head.Position.Y + Math.Max(moves, 0) + OverHeads - SeenAbove(camera) * distance;
        return place with { Y = Math.Max(Math.Min(place.Y, most), least) };
    }

    /// <summary>
    /// While the hero is in the air above his enemies, the camera rises only so far that
    /// the ground below them stays in view, unless the hero would leave the picture.
    /// </summary>
    private float HeightOverGround(float usual)
    {
        if (fighters.Floor is not { } ground || mainCamera is not { } camera || GameControl.Instance?.curPlayer?.head is not { } head) return usual;
        var distance = tempDistance * room;
        var least = head.Position.Y + OverJump - SeenAbove(camera) * distance;
        var most = ground + SeenBelow(camera) * distance;
        if (most >= usual) return usual;
        NeedMoveY = true;
        return Math.Min(usual, Math.Max(least, most));
    }

    /// <summary>Height that is visible above the rig, per unit of distance.</summary>
    private static float SeenAbove(Camera camera) => MathF.Tan((camera.fieldOfView / 2 - camera.Transform.LocalAngles.X) * Tool.angleToRadianConstant);
    private static float SeenBelow(Camera camera) => MathF.Tan((camera.fieldOfView / 2 + camera.Transform.LocalAngles.X) * Tool.angleToRadianConstant);

    private void MakeRoom(float half, float top)
    {
        if (mainCamera is not { } camera || tempDistance <= 0) return;
        var slope = MathF.Tan(camera.fieldOfView * Tool.angleToRadianConstant / 2);
        var needed = Math.Max(half / (slope * camera.Aspect), (top - Transform.Position.Y) / SeenAbove(camera)) / tempDistance;
        if (fighters.Floor is { } ground) needed = Math.Max(needed, (top - ground) / (SeenAbove(camera) + SeenBelow(camera)) / tempDistance);
        var nearest = GameControl.Instance?.curPlayerCombo >= longCombo ? closest : 1;
        // A narrower window has to be further away to show as much of the lane.
        var narrow = Math.Max(Display.UsualAspect / camera.Aspect, 1);
        var wanted = Math.Clamp(needed, nearest, narrow * (fighters.KeepsAway ? maxZoomOutToBoss : maxZoomOut));
        // Real time, so that the camera also closes in during the slow motion of a grab.
        var step = Time.Scale > 0 ? Time.UnscaledStep : 0;
        if (wanted > room * Nearly) zoomInFrom = Time.UnscaledNow + zoomInDelay;
        else if (Time.UnscaledNow < zoomInFrom) return;
        var isInAir = fighters.Floor != null && GameControl.Instance?.curPlayer is { IsGround: false };
        room += (wanted - room) * Math.Min(1, step / (wanted <= room ? zoomInTime : isInAir ? zoomOutTimeInJump : zoomOutTime));
    }

    /// <summary>Returns to the usual distance for a close-up.</summary>
    private void ComeCloser() => room += (1 - room) * Math.Min(1, Time.UnscaledStep / zoomOutTime);

    /// <summary>Everything else is computed at the usual distance. The extra distance is added last, with some height when it is large.</summary>
    private Vector3 StepBack(Vector3 place)
    {
        var rise = mainCamera is { } camera ? SeenBelow(camera) * Math.Max(room - GroundFills, 0) : 0;
        steppedBack = tempDistance * new Vector3(room - 1, rise, 0);
        return place + steppedBack;
    }

    private Vector3 UsualPlace() => Transform.Position - steppedBack;
}
