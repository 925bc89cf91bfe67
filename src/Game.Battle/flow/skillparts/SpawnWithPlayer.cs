using System.Numerics;

namespace Game.Battle;

/// <summary>Strikes where the target stood.</summary>
public sealed class SpawnWithPlayer : TelegraphedStrike
{
    private Transform? effect;
    private Vector3 playerPos;

    protected override void Mark()
    {
        playerPos = roleTarget == null ? Transform.Position : RoleBase.GroundBelow(roleTarget.Transform.Position);
        effect = Warn(effectPrefab, playerPos, delay);
    }

    protected override void Strike() => Bind(Launch(attackPrefab, playerPos));

    protected override void OnDisabled() => Take(ref effect);
}
