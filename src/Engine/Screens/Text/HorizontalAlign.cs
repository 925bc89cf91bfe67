namespace Engine;

/// <summary>
/// The horizontal alignment in a rectangle. For a text, <see cref="Auto"/> is the side at which its rectangle is anchored.
/// </summary>
public enum HorizontalAlign { Auto, Left, Center, Right }
