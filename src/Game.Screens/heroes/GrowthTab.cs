namespace Game.Screens;

/// <summary>The ways in which a hero grows.</summary>
public enum GrowthTab
{
    Info, Skills, Gene, Skins,
}
