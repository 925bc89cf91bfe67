namespace Game.Battle;

/// <summary>The walking fortress has nothing to hide: all of its skills, one after the other.</summary>
public sealed class ZorTobrak : Boss;
