using System.Numerics;

namespace Game.Data;

/// <summary>Marks what belongs to a pool. Whoever lent it may have scaled it; the next one gets it as it was.</summary>
public sealed class PoolSign : Component
{
    public Transform? spawnParentTF;
    public Vector3 localScale = Vector3.One;

    protected override void OnDisabled() => Transform.LocalScale = localScale;
}
