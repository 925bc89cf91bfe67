namespace Game.Screens;

/// <summary>A mark or bubble that goes with the next release of the mouse, unless a hint points at something.</summary>
public sealed class CardSelected : Component
{
    protected override void Update()
    {
        if (Input.Released(Key.MouseLeft) && !UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) Object.Hide();
    }
}
