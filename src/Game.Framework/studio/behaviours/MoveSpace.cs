namespace Game.Framework;

/// <summary>The axes for movement and rotation.</summary>
public enum MoveSpace { Own, World }
