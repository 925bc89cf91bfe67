namespace Game.Screens;

/// <summary>Hides a selection mark or a bubble when the mouse button is released, unless a hint is open.</summary>
public sealed class CardSelected : Component
{
    protected override void Update()
    {
        if (Input.Released(Key.MouseLeft) && !UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) Object.Hide();
    }
}
