namespace Game.Screens;

/// <summary>What a hero of the menus does; the numbers are the values of his animator's "StateI".</summary>
public enum ModelAnimType
{
    UiIdle,
    /// <summary>He arrives.</summary>
    UiCome,
    /// <summary>He shows himself off.</summary>
    UiShow,
}
