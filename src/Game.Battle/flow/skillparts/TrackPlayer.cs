using System.Numerics;

namespace Game.Battle;

/// <summary>A strike whose mark follows the hero. A hero who is in the air at that moment dodges it.</summary>
public sealed class TrackPlayer : TelegraphedStrike
{
    private Transform? effect;

    private static Vector3 PositionOnGround(RoleBase? fighter) => fighter == null ? default : fighter.Transform.Position with { Y = 0 };

    protected override void MarkTargets() => effect = ShowWarning(effectPrefab, PositionOnGround(roleTarget), delay);

    protected override void FollowTarget()
    {
        if (effect.Exists()) effect.Position = PositionOnGround(GameControl.Instance?.curPlayer);
    }

    protected override void Strike()
    {
        if (roleTarget is { } victim && roleSelf is { } owner && damagePoint != null)
        {
            var hero = victim as Player;
            hero?.SetDodge(isStart: false, owner, dodgeRadius: 0);
            var isHit = hero is not { IsGround: false };
            if (isHit) victim.ReceiveAttack(null, owner.AnimaPoint2AttackParam(damagePoint, victim));
            hero?.SetDodgeSuccess(!isHit, owner);
        }
        Launch(attackPrefab, effect.Exists() ? effect.Position : Transform.Position);
    }

    protected override void OnDisabled() => HideWarning(ref effect);
}
