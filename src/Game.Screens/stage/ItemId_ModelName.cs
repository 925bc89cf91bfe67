namespace Game.Screens;

/// <summary>Names the template of a hero or of a skin, below "UIPlayer/".</summary>
public sealed class ItemId_ModelName
{
    public int itemId;
    public string modelName = "";
}
