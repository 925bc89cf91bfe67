using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Whoever strikes means somebody: a foe who stands a little too far off is reached before the blow lands, and if there are none but behind
/// him, the hero turns, unless the player steers.
/// </summary>
public sealed class AimedBlow : Component
{
    /// <summary>Above or below him nobody is meant.</summary>
    private const float SameHeight = 1;

    /// <summary>So far off somebody can be meant; 0 for blows that aim at nobody.</summary>
    public float sees;
    /// <summary>From here the blow meets.</summary>
    public float armsLength = 1.4f;
    /// <summary>Until the blow lands, in seconds.</summary>
    public float lasts;

    private Player? hero;
    private float until;

    protected override void OnCreated() => hero = GetInParents<Player>(true);

    protected override void OnEnabled()
    {
        until = Time.Now + lasts;
        if (hero is not { roleBaseType: RoleBaseType.Player, InputMoveDir: 0 }) return;
        var isRight = hero.IsLookRight;
        if (Nearest(hero, isRight) > sees && Nearest(hero, !isRight) <= sees) hero.ChangeRotation(!isRight);
    }

    protected override void Update()
    {
        if (Time.Now >= until || hero is not { roleBaseType: RoleBaseType.Player, CtlPlayer: true, IsGround: true }) return;
        var away = Nearest(hero, hero.IsLookRight);
        if (away <= armsLength || away > sees) return;
        hero.MoveOnly(Vector3.UnitZ * ((away - armsLength) / Math.Max(until - Time.Now, Time.Step)));
    }

    /// <summary>How far away the next one on that side is.</summary>
    private static float Nearest(Player hero, bool isRight)
    {
        var nearest = float.MaxValue;
        foreach (var enemy in GameControl.Instance!.enemysBorned)
        {
            var to = enemy.Transform.Position - hero.Transform.Position;
            if (enemy.curHp > 0 && MathF.Abs(to.Y) < SameHeight && to.Z > 0 == isRight) nearest = Math.Min(nearest, MathF.Abs(to.Z));
        }
        return nearest;
    }
}
