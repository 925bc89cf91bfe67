namespace Game.Screens;

/// <summary>All recipes of the fusion room.</summary>
public sealed class CardRecipes : Component
{
    public PolymerizationRule[] speciualRules = [];
}
