namespace Game.Battle;

/// <summary>Marks scenery that never moves.</summary>
public sealed class StaticCombine : Component;
