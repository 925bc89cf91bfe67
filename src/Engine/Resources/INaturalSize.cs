using System.Numerics;

namespace Engine;

/// <summary>A component that knows how large its rectangle is when a template gives no width or height.</summary>
public interface INaturalSize
{
    /// <summary>In layout pixels; null when it has nothing to show yet.</summary>
    Vector2? NaturalSize { get; }
}
