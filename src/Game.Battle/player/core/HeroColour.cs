namespace Game.Battle;

/// <summary>Gives all effects of a hero his own color, except those that already have one.</summary>
public sealed class HeroColour : Component
{
    /// <summary>An element, or a color like "#ffb52e".</summary>
    public string colour = "";

    protected override void OnCreated()
    {
        foreach (var effect in Object.GetAllInChildren<Effect>(true))
        {
            if (effect.colour == "") effect.colour = colour;
        }
    }
}
