using System.Numerics;

namespace Engine;

/// <summary>A graphic as the window draws it.</summary>
public readonly struct DrawnGraphic
{
    public required Graphic Graphic { get; init; }
    /// <summary>
    /// The transform to draw with. For texts it can differ from their object's, because they are moved onto whole pixels.
    /// </summary>
    public required Matrix4x4 ToWorld { get; init; }
    /// <summary>The combined alpha of the canvas groups above the graphic.</summary>
    public required float Alpha { get; init; }
    /// <summary>The clipping area; no limit if its width is 0.</summary>
    public required PixelRect Clip { get; init; }

    public UIMesh Mesh => Graphic.Mesh;
    public Picture? Picture => Graphic.Picture;
    /// <summary>Above 0, the graphic is drawn a second time at this strength, added as light.</summary>
    public float Light => Graphic.Light;
}
