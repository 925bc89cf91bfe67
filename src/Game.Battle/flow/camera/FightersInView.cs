using System.Numerics;

namespace Game.Battle;

/// <summary>Finds the fighters that the camera has to keep in view, relative to the player's hero.</summary>
internal sealed class FightersInView
{
    /// <summary>In a jump the animation lifts the hero's body above his position.</summary>
    private const float JumpLift = 0.45f;
    private const float LegHeightFraction = 0.45f;

    /// <summary>Offsets of the outermost fighters from the hero: MinOffset is 0 or less, MaxOffset is 0 or more.</summary>
    public float MinOffset { get; private set; }
    public float MaxOffset { get; private set; }
    /// <summary>Height of the highest head.</summary>
    public float Top { get; private set; }
    /// <summary>The lowest ground below the hero and his enemies.</summary>
    public float? Floor { get; private set; }
    /// <summary>Whether there is an opponent that tends to keep its distance: a boss, or the rival in a duel.</summary>
    public bool HasBossOrRival { get; private set; }

    public bool HasEnemies => MinOffset < 0 || MaxOffset > 0;

    public void FindFighters(CameraManager rig, Vector3 heroPosition)
    {
        var battle = GameControl.Instance!;
        MinOffset = 0;
        MaxOffset = 0;
        Top = heroPosition.Y;
        Floor = null;
        HasBossOrRival = false;
        foreach (var enemy in battle.LevelEnemys)
        {
            // Flying monsters gather above the picture before they come down in formation.
            if (enemy is FlyEnemy { isToFormation: true, curStateType: not Enemy.StateType.Formation }) continue;
            // A boss counts until the end of its death animation.
            if (enemy.Exists() && (enemy.curHp > 0 || enemy is Boss { isDead: false })) IncludeFighter(rig, heroPosition, enemy, enemy.head);
        }
        if (battle.curPVPPlayer is { curHp: > 0 } rival) IncludeFighter(rig, heroPosition, rival, rival.head);
        // After a victory the ally stays in view too.
        if (battle is { CurGameState: GameState.Win, aidPlayer: { curHp: > 0 } ally }) IncludeFighter(rig, heroPosition, ally, ally.head);
        if (battle.curPlayer is not { } hero) return;
        // Include the ground below the hero: without it a jump looks like floating.
        if (hero.shadowTf.Exists()) IncludeGround(hero.IsGround ? heroPosition.Y : hero.shadowTf.Position.Y);
        if (hero.head.Exists()) Top = Math.Max(Top, hero.head.Position.Y + (hero.IsGround ? 0 : JumpLift));
    }

    private void IncludeFighter(CameraManager rig, Vector3 heroPosition, RoleBase fighter, Transform? head)
    {
        var isLarge = fighter is Boss or Player;
        var offset = fighter.Transform.Position.Z - heroPosition.Z;
        if (!fighter.Object.ActiveInTree || MathF.Abs(offset) > (isLarge ? rig.bossRange : rig.enemyRange)) return;
        HasBossOrRival |= isLarge;
        // A rival who runs away would leave the picture before the camera has moved back.
        if (fighter is Player { isRun: true } rival && rival.IsLookRight == offset > 0) offset += MathF.CopySign(rig.lead, offset);
        var height = head.Exists() ? head.Position.Y - fighter.Transform.Position.Y : 0;
        // A boss is about as long as it is high.
        var halfLength = fighter is Boss ? height / 2 : 0;
        MinOffset = Math.Min(MinOffset, offset - halfLength);
        MaxOffset = Math.Max(MaxOffset, offset + halfLength);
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
        if (fighter is not Enemy { IsBorned: true, IsGround: false, gravity: > 0 } enemy) return 0;
        var speed = Math.Max(enemy.curSpeedY, 0);
        var legHeight = enemy.curStateType == Enemy.StateType.Floating ? height * LegHeightFraction : 0;
        return speed * speed / (2 * enemy.gravity) + legHeight;
    }
}
