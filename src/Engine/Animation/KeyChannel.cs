namespace Engine;

/// <summary>What a <see cref="KeyClip"/> can change about an object, one number each.</summary>
internal enum KeyChannel
{
    /// <summary>Added to the template's position.</summary>
    X, Y, Z,
    /// <summary>Multiplied with the template's scale.</summary>
    ScaleX, ScaleY,
    /// <summary>Degrees about z, added to the template's rotation.</summary>
    Angle,
    Alpha, Red, Green, Blue, Fill,
    /// <summary>The phase of a <see cref="PlacePart"/>: 0 at rest, 1 done.</summary>
    Phase,
}
