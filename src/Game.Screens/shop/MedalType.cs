namespace Game.Screens;

/// <summary>The two stores whose goods change. The names are part of save keys, so they must stay.</summary>
public enum MedalType { medalItem, pieceItem }
