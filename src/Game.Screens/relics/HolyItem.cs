namespace Game.Screens;

/// <summary>The nodes of one relic.</summary>
public sealed class HolyItem : Component
{
    public ItemIdEnum holyItem;
    public HolyItemPoint[] holyPoints = [];
}
