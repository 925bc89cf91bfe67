namespace Game.Screens;

/// <summary>The tabs of a hero's upgrade screen.</summary>
public enum GrowthTab
{
    Info, Skills, Gene, Skins,
}
