namespace Game.Screens;

/// <summary>What a model holder shows. Only heroes have models so far.</summary>
public enum ModelType { Player, Pet, Weapon, Hallow }
