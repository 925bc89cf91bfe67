namespace Game.Screens;

/// <summary>A screen, or a part of one, with a list of heroes to choose from. The icons of the heroes find it among their parents.</summary>
public interface IHeroChoice
{
    /// <summary>The list, which scrolls to its beginning when a hint points at a second hero; null if there is no such hint.</summary>
    ScrollView? List { get; }

    /// <summary>Whether a hero can be chosen today without being owned.</summary>
    bool IsOnTrial(int hero) => false;

    /// <summary>Whether the icon of a hero is marked.</summary>
    bool IsSelected(int hero) => LineUp.IsMarked(hero);

    /// <summary>Whether a hero is already in another slot. Such a hero can be chosen, but isn't suggested.</summary>
    bool IsInOtherSlot(int hero) => LineUp.IsInOtherSlot(hero);

    /// <summary>Called when a hero was pressed, who is the current one by then.</summary>
    void SelectHero(int hero);

    /// <summary>Called when a hero was pressed who can't be chosen. Some lists close then.</summary>
    void Close() { }
}
