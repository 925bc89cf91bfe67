namespace Game.Screens;

/// <summary>A button that leads from a page with prices in money to the packs for diamonds.</summary>
public sealed class DiamondPacksLink : Component
{
    public void Go() => ShopPanel.Show(ShopPanel.Packs);
}
