namespace Game.Screens;

/// <summary>The animations of a hero in the menus. The numbers are the values of the animator's "StateI".</summary>
public enum ModelAnimType
{
    UiIdle,
    /// <summary>The entrance.</summary>
    UiCome,
    /// <summary>One of the hero's two show moves.</summary>
    UiShow,
}
