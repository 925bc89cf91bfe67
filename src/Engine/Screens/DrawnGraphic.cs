using System.Numerics;

namespace Engine;

/// <summary>A graphic as the window draws it.</summary>
public readonly struct DrawnGraphic
{
    public required Graphic Graphic { get; init; }
    /// <summary>Texts are moved onto whole pixels, so this is not always the place of their object.</summary>
    public required Matrix4x4 ToWorld { get; init; }
    /// <summary>What the groups above leave of its colour.</summary>
    public required float Alpha { get; init; }
    /// <summary>Nothing beyond it is seen; one without width is no limit.</summary>
    public required PixelRect Clip { get; init; }

    public UIMesh Mesh => Graphic.Mesh;
    public Picture? Picture => Graphic.Picture;
    /// <summary>Drawn once more as pure light of this strength.</summary>
    public float Light => Graphic.Light;
}
