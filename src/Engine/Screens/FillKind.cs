namespace Engine;

/// <summary>How an image is cut while it is not full. Radial: clockwise from the top.</summary>
public enum FillKind { None, Horizontal, Vertical, Radial }
