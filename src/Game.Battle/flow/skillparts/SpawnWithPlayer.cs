using System.Numerics;

namespace Game.Battle;

/// <summary>Strikes where the target stood.</summary>
public sealed class SpawnWithPlayer : TelegraphedStrike
{
    private Transform? effect;
    private Vector3 playerPos;

    protected override void MarkTargets()
    {
        playerPos = roleTarget == null ? Transform.Position : RoleBase.GroundBelow(roleTarget.Transform.Position);
        effect = ShowWarning(effectPrefab, playerPos, delay);
    }

    protected override void Strike() => InitLaunched(Launch(attackPrefab, playerPos));

    protected override void OnDisabled() => HideWarning(ref effect);
}
