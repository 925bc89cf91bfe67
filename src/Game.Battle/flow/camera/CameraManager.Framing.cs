using System.Numerics;

namespace Game.Battle;

/// <summary>What must fit into the picture: the way he runs, and in a fight the foes around him, thrown up ones too.</summary>
public sealed partial class CameraManager
{
    private const float OverHeads = 0.3f;
    private const float UnderFeet = 0.1f;
    private const float LongestStep = 0.6f;
    private const float Nearly = 0.97f;
    private const float BesideHero = 1.4f;
    private const float LeastBesideHero = 1.1f;
    private const float OverJump = 0.8f;
    /// <summary>From so many times the usual distance the picture would show where the ground ends.</summary>
    private const float GroundFills = 2;

    /// <summary>Shows more of the way he runs, so many units; and how quickly that comes.</summary>
    public float lead;
    public float leadSpeed = 1;
    /// <summary>How many times its usual distance it may step back, how far a foe still counts, and what stays free beside the fighters.</summary>
    public float roomiest = 1;
    public float watches = 6;
    public float border = 0.8f;
    public float stepsBackIn = 0.35f;
    /// <summary>The hero jumps quickly, and his foes stay below.</summary>
    public float stepsBackInJump = 0.18f;
    public float comesCloserIn = 1.2f;
    /// <summary>So long it stays back in a fight, or it would go to and fro with each of his jumps.</summary>
    public float staysBack = 1.5f;
    /// <summary>After so many blows in a row it comes closer than usual, to this share of its distance.</summary>
    public int longCombo = 12;
    public float closest = 0.92f;
    /// <summary>
    /// A boss is large and keeps away, and so does a rival in a duel: how far off he counts, how quickly the camera looks from the hero to
    /// him, and how far it steps back.
    /// </summary>
    public float watchesBoss = 20;
    public float leadSpeedToBoss = 6;
    public float roomiestToBoss = 2.4f;

    private readonly FightersInView fighters = new();
    private float ahead;
    private float room = 1;
    private Vector3 steppedBack;
    private float comesCloserFrom;
    private float lastFeet;

    /// <summary>Looks ahead the way the hero runs, or between him and his foes.</summary>
    private float Lead(Transform goal)
    {
        if (lead == 0 || GameControl.Instance?.curPlayer is not { } hero) return 0;
        fighters.Look(this, goal.Position);
        var most = fighters.KeepsAway ? Math.Max(HalfView(goal) - BesideHero, 0) : lead;
        var wanted = fighters.AreThere ? Math.Clamp((fighters.Low + fighters.High) / 2, -most, most)
            : hero.isRun ? hero.IsLookRight ? lead : -lead : Math.Clamp(ahead, -lead, lead);
        var step = (fighters.KeepsAway ? leadSpeedToBoss : leadSpeed) * Time.Step;
        ahead += Math.Clamp(wanted - ahead, -step, step);
        needMoveZ |= hero.isRun || fighters.AreThere;
        MakeRoom(Math.Max(fighters.High - ahead, ahead - fighters.Low) + border, fighters.Top + OverHeads);
        return ahead;
    }

    /// <summary>Whoever a boss or a rival throws away flies faster than the rig follows.</summary>
    private Vector3 KeepHero(Vector3 place, Transform goal)
    {
        var most = HalfView(goal) - LeastBesideHero;
        return !fighters.KeepsAway || most <= 0 ? place : place with { Z = Math.Clamp(place.Z, goal.Position.Z - most, goal.Position.Z + most) };
    }

    /// <summary>He jumps and falls faster than the rig follows, and moves on in this step after it.</summary>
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
    /// While the hero is in the air above his foes, it rises only so far that the ground below them stays in the picture, unless he would
    /// leave it.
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

    /// <summary>How much is seen above the rig, for each unit of distance.</summary>
    private static float SeenAbove(Camera camera) => MathF.Tan((camera.fieldOfView / 2 - camera.Transform.LocalAngles.X) * Tool.angleToRadianConstant);
    private static float SeenBelow(Camera camera) => MathF.Tan((camera.fieldOfView / 2 + camera.Transform.LocalAngles.X) * Tool.angleToRadianConstant);

    private void MakeRoom(float half, float top)
    {
        if (mainCamera is not { } camera || tempDistance <= 0) return;
        var slope = MathF.Tan(camera.fieldOfView * Tool.angleToRadianConstant / 2);
        var needed = Math.Max(half / (slope * camera.Aspect), (top - Transform.Position.Y) / SeenAbove(camera)) / tempDistance;
        if (fighters.Floor is { } ground) needed = Math.Max(needed, (top - ground) / (SeenAbove(camera) + SeenBelow(camera)) / tempDistance);
        var nearest = GameControl.Instance?.curPlayerCombo >= longCombo ? closest : 1;
        // A narrower window shows as much of the lane only from further away.
        var narrow = Math.Max(Display.UsualAspect / camera.Aspect, 1);
        var wanted = Math.Clamp(needed, nearest, narrow * (fighters.KeepsAway ? roomiestToBoss : roomiest));
        // A grab runs in slow motion, and is to be seen from near.
        var step = Time.Scale > 0 ? Time.UnscaledStep : 0;
        if (wanted > room * Nearly) comesCloserFrom = Time.UnscaledNow + staysBack;
        else if (Time.UnscaledNow < comesCloserFrom) return;
        var isInAir = fighters.Floor != null && GameControl.Instance?.curPlayer is { IsGround: false };
        room += (wanted - room) * Math.Min(1, step / (wanted <= room ? comesCloserIn : isInAir ? stepsBackInJump : stepsBackIn));
    }

    /// <summary>To its usual distance, for the close view.</summary>
    private void ComeCloser() => room += (1 - room) * Math.Min(1, Time.UnscaledStep / stepsBackIn);

    /// <summary>The rig moves as if it stood at its usual distance; only then it steps back, and far away it rises.</summary>
    private Vector3 StepBack(Vector3 place)
    {
        var rise = mainCamera is { } camera ? SeenBelow(camera) * Math.Max(room - GroundFills, 0) : 0;
        steppedBack = tempDistance * new Vector3(room - 1, rise, 0);
        return place + steppedBack;
    }

    private Vector3 UsualPlace() => Transform.Position - steppedBack;
}
