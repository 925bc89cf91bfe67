namespace Game.Screens;

/// <summary>The two stores whose goods change. Save keys hold the names.</summary>
public enum MedalType { medalItem, pieceItem }
