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
    /// <summary>His leaps carry him higher than the place that he stands at.</summary>
    private const float OverLeap = 0.45f;
    private const float LegsUp = 0.45f;
    /// <summary>From so many times the usual distance the picture would show where the ground ends.</summary>
    private const float GroundFills = 2;
    private const float WideScreen = 16f / 9;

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

    private float ahead;
    private float room = 1;
    private Vector3 steppedBack;
    private float comesCloserFrom;
    /// <summary>Against a boss, and in a duel, whose other half jumps back and shoots.</summary>
    private bool keepsAway;
    /// <summary>The lowest ground below him and those he fights.</summary>
    private float? floor;
    private float lastFeet;

    /// <summary>Looks ahead the way the hero runs, or between him and his foes.</summary>
    private float Lead(Transform goal)
    {
        if (lead == 0 || GameControl.Instance?.curPlayer is not { } hero) return 0;
        var (low, high, top) = Fighters(goal.Position);
        var isFighting = low < 0 || high > 0;
        var most = !keepsAway ? lead : Math.Max(HalfView(goal) - BesideHero, 0);
        var wanted = isFighting ? Math.Clamp((low + high) / 2, -most, most) : hero.isRun ? hero.IsLookRight ? lead : -lead : Math.Clamp(ahead, -lead, lead);
        var step = (!keepsAway ? leadSpeed : leadSpeedToBoss) * Time.Step;
        ahead += Math.Clamp(wanted - ahead, -step, step);
        needMoveZ |= hero.isRun || isFighting;
        MakeRoom(Math.Max(high - ahead, ahead - low) + border, top + OverHeads);
        return ahead;
    }

    /// <summary>Whoever a boss or a rival throws away flies faster than the rig follows.</summary>
    private Vector3 KeepHero(Vector3 place, Transform goal)
    {
        var most = HalfView(goal) - LeastBesideHero;
        return !keepsAway || most <= 0 ? place : place with { Z = Math.Clamp(place.Z, goal.Position.Z - most, goal.Position.Z + most) };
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

    /// <summary>From the hero to the last foe on each side, and the highest head.</summary>
    private (float Low, float High, float Top) Fighters(Vector3 hero)
    {
        var battle = GameControl.Instance!;
        var (low, high, top) = (0f, 0f, hero.Y);
        (floor, keepsAway) = (null, false);
        foreach (var enemy in battle.LevelEnemys)
        {
            // A ring gathers above the picture and comes down into it.
            if (enemy is FlyEnemy { isToFormation: true, curStateType: not Enemy.StateType.Formation }) continue;
            // A boss until his end is over: it is a show.
            if (enemy.Exists() && (enemy.curHp > 0 || enemy is Boss { isDead: false })) Take(enemy, enemy.head);
        }
        if (battle.curPVPPlayer is { curHp: > 0 } rival) Take(rival, rival.head);
        // They triumph together.
        if (battle is { CurGameState: GameState.Win, aidPlayer: { curHp: > 0 } friend }) Take(friend, friend.head);
        if (battle.curPlayer is not { } own) return (low, high, top);
        // He and those he has thrown up come down again; without the road below him a jump looks like floating.
        if (own.shadowTf.Exists()) floor = Math.Min(floor ?? float.MaxValue, own.IsGround ? hero.Y : own.shadowTf.Position.Y);
        if (own.head.Exists()) top = Math.Max(top, own.head.Position.Y + (own.IsGround ? 0 : OverLeap));
        return (low, high, top);

        void Take(Component fighter, Transform? head)
        {
            var away = fighter.Transform.Position.Z - hero.Z;
            if (!fighter.Object.ActiveInTree || MathF.Abs(away) > (fighter is Boss or Player ? watchesBoss : watches)) return;
            keepsAway |= fighter is Boss or Player;
            // Who runs away would leave the picture before the camera had stepped back.
            if (fighter is Player { isRun: true } rival && rival.IsLookRight == away > 0) away += MathF.CopySign(lead, away);
            var height = head.Exists() ? head.Position.Y - fighter.Transform.Position.Y : 0;
            // He is about as long as he is high.
            var half = fighter is Boss ? height / 2 : 0;
            (low, high) = (Math.Min(low, away - half), Math.Max(high, away + half));
            if (fighter is not Enemy { IsBorned: false }) floor = Math.Min(floor ?? float.MaxValue, fighter.Transform.Position.Y);
            if (head.Exists()) top = Math.Max(top, head.Position.Y + ((fighter as Boss)?.overHead ?? 0) + StillRises(fighter, height));
        }
    }

    /// <summary>
    /// How much higher he comes. Who is thrown up would leave the picture before the camera had stepped back, unless it begins with the blow;
    /// and in the air he turns over, legs up.
    /// </summary>
    private static float StillRises(Component fighter, float height)
    {
        if (fighter is not Enemy { IsBorned: true, IsGround: false, gravity: > 0 } thrown) return 0;
        var speed = Math.Max(thrown.curSpeedY, 0);
        return speed * speed / (2 * thrown.gravity) + (thrown.curStateType == Enemy.StateType.Floating ? height * LegsUp : 0);
    }

    /// <summary>
    /// While the hero is in the air above his foes, it rises only so far that the ground below them stays in the picture, unless he would
    /// leave it.
    /// </summary>
    private float HeightOverGround(float usual)
    {
        if (floor is not { } ground || mainCamera is not { } camera || GameControl.Instance?.curPlayer?.head is not { } head) return usual;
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
        if (floor is { } ground) needed = Math.Max(needed, (top - ground) / (SeenAbove(camera) + SeenBelow(camera)) / tempDistance);
        var nearest = GameControl.Instance?.curPlayerCombo >= longCombo ? closest : 1;
        // A narrower window shows as much of the lane only from further away.
        var narrow = Math.Max(WideScreen / camera.Aspect, 1);
        var wanted = Math.Clamp(needed, nearest, narrow * (keepsAway ? roomiestToBoss : roomiest));
        // A grab runs in slow motion, and is to be seen from near.
        var step = Time.Scale > 0 ? Time.UnscaledStep : 0;
        if (wanted > room * Nearly) comesCloserFrom = Time.UnscaledNow + staysBack;
        else if (Time.UnscaledNow < comesCloserFrom) return;
        var isInAir = floor != null && GameControl.Instance?.curPlayer is { IsGround: false };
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
