namespace Game.Screens;

/// <summary>Leads from a page that costs money to what diamonds buy.</summary>
public sealed class ShopDoor : Component
{
    public void Go() => ShopPanel.Show(ShopPanel.Packs);
}
