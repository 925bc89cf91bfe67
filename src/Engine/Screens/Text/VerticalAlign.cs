namespace Engine;

/// <summary>The vertical alignment in a rectangle. For a text, <see cref="Auto"/> is the side at which its rectangle is anchored.</summary>
public enum VerticalAlign { Auto, Top, Middle, Bottom }
