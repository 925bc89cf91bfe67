using System.Numerics;

namespace Engine;

/// <summary>Changes up to four numbers.</summary>
internal sealed class ValueTween(object? target, Func<Vector4> get, Action<Vector4> set, Vector4 endValue, float seconds) : Tween(target, seconds)
{
    private Vector4 startValue;

    /// <summary>Whether the given value is added to the one found at the start, instead of replacing it.</summary>
    public bool IsRelative { get; init; }

    private protected override float Begin()
    {
        startValue = get();
        if (IsRelative) endValue += startValue;
        return (endValue - startValue).Length();
    }

    private protected override void Apply(float progress, int previousRounds)
    {
        // The formula could miss the end value by a rounding error.
        var isAtEnd = progress == 1 && previousRounds == 0;
        set(isAtEnd ? endValue : startValue + (endValue - startValue) * (progress + previousRounds));
    }
}
