using System.Numerics;

namespace Game.Data;

/// <summary>Marks an object that belongs to a pool. Restores its scale when it is hidden, as its last user may have changed it.</summary>
public sealed class PoolSign : Component
{
    public Transform? spawnParentTF;
    public Vector3 localScale = Vector3.One;

    protected override void OnDisabled() => Transform.LocalScale = localScale;
}
