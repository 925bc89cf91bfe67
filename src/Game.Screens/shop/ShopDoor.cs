namespace Game;

/// <summary>Leads from a page that costs money to what diamonds buy.</summary>
public sealed class ShopDoor : Component
{
    private const int Packs = 1;

    public void Go() => ShopPanel.Show(Packs);
}
