namespace Engine;

/// <summary>At which height of its rectangle a text stands. <see cref="Auto"/> is the side on which the rectangle itself hangs.</summary>
public enum VerticalAlign { Auto, Top, Middle, Bottom }
