namespace Game.Battle;

/// <summary>Lets all effects that belong to a hero shine in his own colour, but those that have one already.</summary>
public sealed class HeroColour : Component
{
    /// <summary>An element, or a colour like "#ffb52e".</summary>
    public string colour = "";

    protected override void OnCreated()
    {
        foreach (var effect in Object.GetAllInChildren<Effect>(true))
        {
            if (effect.colour == "") effect.colour = colour;
        }
    }
}
