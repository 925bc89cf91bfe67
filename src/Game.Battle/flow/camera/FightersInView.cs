using System.Numerics;

namespace Game.Battle;

/// <summary>Finds the fighters that the camera has to keep in view, relative to the player's hero.</summary>
internal sealed class FightersInView
{
    /// <summary>In a jump the animation lifts the hero's body above his position.</summary>
    private const float JumpLift = 0.45f;
    private const float LegShare = 0.45f;

    /// <summary>Distance to the outermost fighter on each side: Low is 0 or less, High is 0 or more.</summary>
    public float Low { get; private set; }
    public float High { get; private set; }
    /// <summary>Height of the highest head.</summary>
    public float Top { get; private set; }
    /// <summary>The lowest ground below the hero and his enemies.</summary>
    public float? Floor { get; private set; }
    /// <summary>Whether there is an opponent that tends to keep its distance: a boss, or the rival in a duel.</summary>
    public bool HasBossOrRival { get; private set; }

    public bool HasEnemies => Low < 0 || High > 0;

    public void Look(CameraManager rig, Vector3 hero)
    {
        var battle = GameControl.Instance!;
        Low = 0;
        High = 0;
        Top = hero.Y;
        Floor = null;
        HasBossOrRival = false;
        foreach (var enemy in battle.LevelEnemys)
        {
            // Flying monsters gather above the picture before they come down in formation.
            if (enemy is FlyEnemy { isToFormation: true, curStateType: not Enemy.StateType.Formation }) continue;
            // A boss counts until the end of its death animation.
            if (enemy.Exists() && (enemy.curHp > 0 || enemy is Boss { isDead: false })) Include(rig, hero, enemy, enemy.head);
        }
        if (battle.curPVPPlayer is { curHp: > 0 } rival) Include(rig, hero, rival, rival.head);
        // After a victory the ally stays in view too.
        if (battle is { CurGameState: GameState.Win, aidPlayer: { curHp: > 0 } friend }) Include(rig, hero, friend, friend.head);
        if (battle.curPlayer is not { } own) return;
        // Include the ground below the hero: without it a jump looks like floating.
        if (own.shadowTf.Exists()) IncludeGround(own.IsGround ? hero.Y : own.shadowTf.Position.Y);
        if (own.head.Exists()) Top = Math.Max(Top, own.head.Position.Y + (own.IsGround ? 0 : JumpLift));
    }

    private void Include(CameraManager rig, Vector3 hero, RoleBase fighter, Transform? head)
    {
        var isLarge = fighter is Boss or Player;
        var away = fighter.Transform.Position.Z - hero.Z;
        if (!fighter.Object.ActiveInTree || MathF.Abs(away) > (isLarge ? rig.bossRange : rig.enemyRange)) return;
        HasBossOrRival |= isLarge;
        // A rival who runs away would leave the picture before the camera has moved back.
        if (fighter is Player { isRun: true } rival && rival.IsLookRight == away > 0) away += MathF.CopySign(rig.lead, away);
        var height = head.Exists() ? head.Position.Y - fighter.Transform.Position.Y : 0;
        // A boss is about as long as it is high.
        var half = fighter is Boss ? height / 2 : 0;
        Low = Math.Min(Low, away - half);
        High = Math.Max(High, away + half);
        if (fighter is not Enemy { IsBorned: false }) IncludeGround(fighter.Transform.Position.Y);
        if (head.Exists()) Top = Math.Max(Top, head.Position.Y + ((fighter as Boss)?.overHead ?? 0) + RemainingRise(fighter, height));
    }

    private void IncludeGround(float height) => Floor = Math.Min(Floor ?? float.MaxValue, height);

    /// <summary>
    /// How much higher a thrown monster will rise. The camera has to move back as soon as it
    /// is hit, or it would leave the picture. In the air the monster also turns over, legs up.
    /// </summary>
    private static float RemainingRise(RoleBase fighter, float height)
    {
        if (fighter is not Enemy { IsBorned: true, IsGround: false, gravity: > 0 } thrown) return 0;
        var speed = Math.Max(thrown.curSpeedY, 0);
        return speed * speed / (2 * thrown.gravity) + (thrown.curStateType == Enemy.StateType.Floating ? height * LegShare : 0);
    }
}
