namespace Game.Battle;

/// <summary>Holds back whoever is in an action, and lets him through who walks.</summary>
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
