using System.Numerics;

namespace Game.Battle;

/// <summary>A wall that any hit breaks.</summary>
public sealed class BlockBuild : RoleBase
{
    private const float MaxWallDistance = 0.5f;

    private ContactBox? boxCollider;

    public bool isDead { get; private set; }
    /// <summary>Half its thickness along the lane.</summary>
    public float width => Transform.LocalScale.Z * (boxCollider?.size.Z ?? 0) * 0.5f;

    /// <summary>Whether a wall stands directly in front of a fighter. The type is checked, because monster springs are on the same layer.</summary>
    public static bool IsInFrontOf(RoleBase fighter, Transform feet)
    {
        var rayStart = feet.Position + new Vector3(0, Enemy.FeetRayHeight, 0);
        var rayLength = fighter.characterControllerRadius + MaxWallDistance;
        var hasHit = Contacts.Ray(rayStart, fighter.Transform.Forward, out var hit, rayLength, ConstData.PlayerAndEnemyMask);
        return hasHit && hit.Object.Get<BlockBuild>() != null;
    }

    protected override void OnCreated()
    {
        curTransform = Transform;
        animator = GetInChildren<Animator>(true)!;
        boxCollider = Get<ContactBox>();
    }

    /// <summary>The pool may reuse a broken wall: repair it.</summary>
    protected override void OnEnabled()
    {
        isDead = false;
        if (boxCollider != null) boxCollider.Enabled = true;
        GameControl.Instance?.RegisterBlockBuild(this);
    }

    protected override void OnDisabled() => GameControl.Instance?.UnregisterBlockBuild(this);

    public override void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam)
    {
        if (isDead) return;
        isDead = true;
        animator?.Play("Broken");
        if (boxCollider != null) boxCollider.Enabled = false;
        GameControl.Instance?.UnregisterBlockBuild(this);
    }
}
