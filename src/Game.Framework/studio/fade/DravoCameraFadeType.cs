namespace Dravo.Aid;

/// <summary>The cover comes, or it goes.</summary>
public enum DravoCameraFadeType { In = 1, Out }
