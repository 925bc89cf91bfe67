namespace Engine;

/// <summary>At which side of its rectangle a text stands. <see cref="Auto"/> is the side on which the rectangle itself hangs.</summary>
public enum HorizontalAlign { Auto, Left, Center, Right }
