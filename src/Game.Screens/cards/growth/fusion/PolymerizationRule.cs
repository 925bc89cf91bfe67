namespace Game.Screens;

/// <summary>A recipe: four certain cards that become another one. Its hint is shown once some of them are placed.</summary>
public sealed class PolymerizationRule
{
    public int[] needCardIds = [];
    public int getCardId;
    public string hint = "";
}
