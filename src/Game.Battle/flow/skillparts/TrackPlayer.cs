using System.Numerics;

namespace Game.Battle;

/// <summary>A strike whose mark follows the hero. A hero who is in the air at that moment dodges it.</summary>
public sealed class TrackPlayer : TelegraphedStrike
{
    private Transform? effect;

    private static Vector3 Under(RoleBase? who) => who == null ? default : who.Transform.Position with { Y = 0 };

    protected override void Mark() => effect = Warn(effectPrefab, Under(roleTarget), delay);

    protected override void Follow()
    {
        if (effect.Exists()) effect.Position = Under(GameControl.Instance?.curPlayer);
    }

    protected override void Strike()
    {
        if (roleTarget is { } victim && roleSelf is { } owner && damagePoint != null)
        {
            var hero = victim as Player;
            hero?.SetDodge(false, owner, 0);
            var hits = hero is not { IsGround: false };
            if (hits) victim.ReceiveAttack(null, owner.AnimaPoint2AttackParam(damagePoint, victim));
            hero?.SetDodgeSuccess(!hits, owner);
        }
        Launch(attackPrefab, effect.Exists() ? effect.Position : Transform.Position);
    }

    protected override void OnDisabled() => Take(ref effect);
}
