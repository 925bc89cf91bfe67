namespace Engine;

/// <summary>How an image is cut when its fill amount is below 1. Radial runs clockwise from the top.</summary>
public enum FillKind { None, Horizontal, Vertical, Radial }
