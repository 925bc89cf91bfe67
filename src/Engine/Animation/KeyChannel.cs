namespace Engine;

/// <summary>What a <see cref="KeyClip"/> can change about an object, one number each.</summary>
internal enum KeyChannel
{
    /// <summary>Added to the place that the template gave.</summary>
    X, Y, Z,
    /// <summary>Times the size that the template gave.</summary>
    ScaleX, ScaleY,
    /// <summary>Degrees about z, added.</summary>
    Angle,
    Alpha, Red, Green, Blue, Fill,
    /// <summary>How far a <see cref="PlacePart"/> has come: 0 at rest, 1 done.</summary>
    Phase,
}
