using System.Numerics;

namespace Game.Data;

internal static class DropTarget
{
    /// <summary>The slot on which a dragged item is dropped: the nearest one within <paramref name="reach"/>, or -1.</summary>
    public static int Find<T>(List<T>? slots, Func<T, int> number, Func<T, Vector2> place, Vector2 drop, float reach)
    {
        if (slots is not { Count: > 0 }) return -1;
        var nearest = slots.MinBy(slot => Vector2.Distance(place(slot), drop))!;
        return Vector2.Distance(place(nearest), drop) <= reach ? number(nearest) : -1;
    }
}
