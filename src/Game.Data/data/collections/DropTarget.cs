using System.Numerics;

namespace Game.Data;

internal static class DropTarget
{
    /// <summary>The slot on which a dragged item is dropped: the nearest one within <paramref name="maxDistance"/>, or -1.</summary>
    public static int Find<T>(List<T>? slots, Func<T, int> getIndex, Func<T, Vector2> getPosition, Vector2 dropPosition, float maxDistance)
    {
        if (slots is not { Count: > 0 }) return -1;
        var nearest = slots.MinBy(slot => Vector2.Distance(getPosition(slot), dropPosition))!;
        return Vector2.Distance(getPosition(nearest), dropPosition) <= maxDistance ? getIndex(nearest) : -1;
    }
}
