namespace Game.Screens;

/// <summary>How strictly a hint guides the player.</summary>
public enum GuideType { 强制引导 = 0, 半强制引导 = 1, 诱导式引导 = 2, 软引导 = 3 }
