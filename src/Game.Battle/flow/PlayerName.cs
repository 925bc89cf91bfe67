namespace Game;

/// <summary>Names the model of a hero or of a skin, below "Models/Heroes/".</summary>
public sealed class PlayerName
{
    public int itemId;
    public string prefabName = "";
}
