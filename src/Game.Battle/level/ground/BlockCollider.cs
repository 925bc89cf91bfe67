namespace Game.Battle;

/// <summary>A barrier that is open while the hero walks, and solid while he does anything else.</summary>
public sealed class BlockCollider : Component
{
    private ContactBox? boxCollider;

    protected override void OnCreated()
    {
        boxCollider = Get<ContactBox>();
        SetBlock(false);
    }

    protected override void OnEnabled() => GameControl.Instance?.AddToColliders(this);
    protected override void OnDisabled() => GameControl.Instance?.RemoveCollider(this);

    public void SetBlock(bool isBlock)
    {
        if (boxCollider != null) boxCollider.Enabled = isBlock;
    }
}
