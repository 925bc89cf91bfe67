namespace Game.Framework;

/// <summary>Along which axes something moves or turns.</summary>
public enum MoveSpace { Own, World }
