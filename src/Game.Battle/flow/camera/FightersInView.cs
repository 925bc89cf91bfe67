using System.Numerics;

namespace Game.Battle;

/// <summary>Whom the picture has to hold in a fight, measured from the user's hero.</summary>
internal sealed class FightersInView
{
    /// <summary>His leaps carry him higher than the place that he stands at.</summary>
    private const float OverLeap = 0.45f;
    private const float LegsUp = 0.45f;

    /// <summary>How far away the last of them is on each side: 0 or less, and 0 or more.</summary>
    public float Low { get; private set; }
    public float High { get; private set; }
    /// <summary>The highest head.</summary>
    public float Top { get; private set; }
    /// <summary>The lowest ground below him and those he fights.</summary>
    public float? Floor { get; private set; }
    /// <summary>Against a boss, and in a duel, whose other half jumps back and shoots.</summary>
    public bool KeepsAway { get; private set; }

    public bool AreThere => Low < 0 || High > 0;

    public void Look(CameraManager rig, Vector3 hero)
    {
        var battle = GameControl.Instance!;
        (Low, High, Top, Floor, KeepsAway) = (0, 0, hero.Y, null, false);
        foreach (var enemy in battle.LevelEnemys)
        {
            // A ring gathers above the picture and comes down into it.
            if (enemy is FlyEnemy { isToFormation: true, curStateType: not Enemy.StateType.Formation }) continue;
            // A boss until his end is over: it is a show.
            if (enemy.Exists() && (enemy.curHp > 0 || enemy is Boss { isDead: false })) Take(rig, hero, enemy, enemy.head);
        }
        if (battle.curPVPPlayer is { curHp: > 0 } rival) Take(rig, hero, rival, rival.head);
        // They triumph together.
        if (battle is { CurGameState: GameState.Win, aidPlayer: { curHp: > 0 } friend }) Take(rig, hero, friend, friend.head);
        if (battle.curPlayer is not { } own) return;
        // He and those he has thrown up come down again; without the road below him a jump looks like floating.
        if (own.shadowTf.Exists()) Stands(own.IsGround ? hero.Y : own.shadowTf.Position.Y);
        if (own.head.Exists()) Top = Math.Max(Top, own.head.Position.Y + (own.IsGround ? 0 : OverLeap));
    }

    private void Take(CameraManager rig, Vector3 hero, RoleBase fighter, Transform? head)
    {
        var isLarge = fighter is Boss or Player;
        var away = fighter.Transform.Position.Z - hero.Z;
        if (!fighter.Object.ActiveInTree || MathF.Abs(away) > (isLarge ? rig.watchesBoss : rig.watches)) return;
        KeepsAway |= isLarge;
        // Who runs away would leave the picture before the camera had stepped back.
        if (fighter is Player { isRun: true } rival && rival.IsLookRight == away > 0) away += MathF.CopySign(rig.lead, away);
        var height = head.Exists() ? head.Position.Y - fighter.Transform.Position.Y : 0;
        // He is about as long as he is high.
        var half = fighter is Boss ? height / 2 : 0;
        (Low, High) = (Math.Min(Low, away - half), Math.Max(High, away + half));
        if (fighter is not Enemy { IsBorned: false }) Stands(fighter.Transform.Position.Y);
        if (head.Exists()) Top = Math.Max(Top, head.Position.Y + ((fighter as Boss)?.overHead ?? 0) + StillRises(fighter, height));
    }

    private void Stands(float height) => Floor = Math.Min(Floor ?? float.MaxValue, height);

    /// <summary>
    /// How much higher he comes. Who is thrown up would leave the picture before the camera had stepped back, unless it begins with the blow;
    /// and in the air he turns over, legs up.
    /// </summary>
    private static float StillRises(RoleBase fighter, float height)
    {
        if (fighter is not Enemy { IsBorned: true, IsGround: false, gravity: > 0 } thrown) return 0;
        var speed = Math.Max(thrown.curSpeedY, 0);
        return speed * speed / (2 * thrown.gravity) + (thrown.curStateType == Enemy.StateType.Floating ? height * LegsUp : 0);
    }
}
