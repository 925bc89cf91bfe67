using System.Numerics;

namespace Engine;

/// <summary>Where a graphic can be hit, when that is not its whole rectangle. Put it on the graphic's object.</summary>
public interface IHitArea
{
    /// <summary>A point in the object's own space, in layout pixels from its pivot.</summary>
    bool Holds(Vector2 point);
}
