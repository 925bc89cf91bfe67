using System.Numerics;

namespace Engine;

/// <summary>A part of an atlas picture, found by name. Sizes are layout pixels.</summary>
public sealed class Sprite
{
    public required string Name { get; init; }
    public required Picture Picture { get; init; }
    /// <summary>Left, top, width and height in picture pixels.</summary>
    public required Vector4 Source { get; init; }
    public required Vector2 Size { get; init; }
    /// <summary>Left, top, right and bottom borders that keep their size; null when the picture only scales as a whole.</summary>
    public Vector4? Borders { get; init; }
    /// <summary>How far the picture reaches beyond the widget's rectangle on every side.</summary>
    public float Padding { get; init; }

    public override string ToString() => Name;
}

/// <summary>A picture file. The window keeps its own copy of the pixels under <see cref="DeviceData"/>.</summary>
public sealed class Picture(string path, int width, int height)
{
    public string Path { get; } = path;
    public int Width { get; } = width;
    public int Height { get; } = height;
    public object? DeviceData { get; set; }
    /// <summary>For pictures that are created at run time: one byte of opacity per pixel, the top row first.</summary>
    public byte[]? Pixels { get; init; }
    /// <summary>Raised by one whenever <see cref="Pixels"/> changed.</summary>
    public int Version { get; internal set; }

    /// <summary>Set by the window: reads a picture before it is first drawn.</summary>
    public static Action<Picture>? Reader { get; set; }

    public void ReadAhead() => Reader?.Invoke(this);
}
