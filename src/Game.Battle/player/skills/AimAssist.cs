using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Aims the hits of a combo. The hero moves up to an enemy who is slightly out of reach, and turns if there are
/// enemies only behind him, unless the player steers. The rush keeps the direction of the dodge, but also moves up to the enemy.
/// In duels both sides turn, but only the rush moves up, so that the hits of both reach equally far.
/// </summary>
public sealed class AimAssist : Component
{
    /// <summary>Maximum height difference to a target.</summary>
    private const float SameHeight = 1;
    /// <summary>Maximum distance to a target of the rush. The dodge before it leads 2 units away.</summary>
    private const float RushSees = 4;
    /// <summary>Without it, a target that comes close enough just before the hit would be reached in a single frame.</summary>
    private const float TopSpeed = 20;

    /// <summary>Maximum distance to a target.</summary>
    public float sees;
    /// <summary>Distance from which the hit reaches the target.</summary>
    public float armsLength = 1.4f;
    /// <summary>Seconds until the hit lands.</summary>
    public float lasts;

    private Player? hero;
    private float reach;
    private float until;

    protected override void OnCreated() => (hero, reach) = (GetInParents<Player>(true), Get<NormalSkill>()?.skillRadius ?? 0);

    protected override void OnEnabled()
    {
        until = Time.Now + lasts;
        if (hero is not { roleBaseType: RoleBaseType.Player or RoleBaseType.PVPPlayer, StateType: PlayerStateType.Attack }) return;
        if (hero is not { InputMoveDir: 0, BeChangeAttackDir: false }) return;
        var isRight = hero.IsLookRight;
        if (Nearest(hero, isRight) > sees && Nearest(hero, !isRight) <= sees && !Smashes(hero)) hero.ChangeRotation(!isRight);
    }

    protected override void Update()
    {
        if (Time.Now >= until) return;
        if (hero is not { roleBaseType: RoleBaseType.Player, CtlPlayer: true, IsGround: true }) return;
        if (hero.StateType is not (PlayerStateType.Attack or PlayerStateType.RushAttack)) return;
        var isRush = hero.StateType == PlayerStateType.RushAttack;
        if (!isRush && DataManager.Instance.GetIsPVP) return;
        var (near, far) = isRush ? (reach, RushSees) : (armsLength, sees);
        var away = Nearest(hero, hero.IsLookRight);
        if (away <= near || away > far) return;
        var speed = Math.Min((away - near) / Math.Max(until - Time.Now, Time.Step), TopSpeed);
        if (hero.HasGroundAhead(speed * Time.Step)) hero.MoveOnly(Vector3.UnitZ * speed);
    }

    /// <summary>Distance to the nearest enemy on one side. In duels that is the rival.</summary>
    private static float Nearest(Player hero, bool isRight)
    {
        var nearest = float.MaxValue;
        if (hero.IsUser)
        {
            foreach (var enemy in GameControl.Instance!.enemysBorned) Consider(enemy.PartToStrike(hero));
        }
        if (Reach.Rival(hero) is { } rival) Consider(rival);
        return nearest;

        void Consider(RoleBase foe)
        {
            var to = foe.Transform.Position - hero.Transform.Position;
            if (foe.curHp > 0 && MathF.Abs(to.Y) < SameHeight && to.Z > 0 == isRight) nearest = Math.Min(nearest, MathF.Abs(to.Z));
        }
    }

    /// <summary>Whether the hero is about to hit a crystal or a wall.</summary>
    private bool Smashes(Player hero)
    {
        var battle = GameControl.Instance!;
        foreach (var enemy in battle.LevelEnemys)
        {
            if (enemy is Crystal && hero.CheckAttackTarget(enemy, reach, false)) return true;
        }
        foreach (var wall in battle.blockBuilds)
        {
            if (hero.CheckAttackTarget(wall, reach + wall.width, false)) return true;
        }
        return false;
    }
}
