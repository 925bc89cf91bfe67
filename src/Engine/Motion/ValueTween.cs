using System.Numerics;

namespace Engine;

/// <summary>Changes up to four numbers.</summary>
internal sealed class ValueTween(object? target, Func<Vector4> get, Action<Vector4> set, Vector4 to, float seconds) : Tween(target, seconds)
{
    private Vector4 from;

    /// <summary>Whether the given value is added to the one found at the start, instead of replacing it.</summary>
    public bool IsAdded { get; init; }

    private protected override float Begin()
    {
        from = get();
        if (IsAdded) to += from;
        return (to - from).Length();
    }

    private protected override void Show(float share, int waysBefore)
        => set(share == 1 && waysBefore == 0 ? to : from + (to - from) * (share + waysBefore));
}
