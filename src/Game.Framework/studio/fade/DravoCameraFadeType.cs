namespace Dravo.Aid;

/// <summary>Whether the cover appears or disappears.</summary>
public enum DravoCameraFadeType { In = 1, Out }
