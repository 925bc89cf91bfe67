namespace Game.Battle;

/// <summary>A boss that uses all of its skills in both phases, one after the other.</summary>
public sealed class ZorTobrak : Boss;
