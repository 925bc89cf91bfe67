namespace Engine;

/// <summary>
/// A value over time, defined by keys. Templates write "0:0 0.4:1.2 1:1" (time:value, joined by straight lines). A key may add its slope,
/// "0.4:1.2:0", or the slopes before and after it, "0.4:1.2:0:3". Before the first and after the last key, the value stays constant.
/// </summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    public IReadOnlyList<CurveKey> Keys => keys;
    /// <summary>The time of the last key.</summary>
    public float Length => keys.Length == 0 ? 0 : keys[^1].Time;

    /// <summary>From (0, 0) straight to (1, 1).</summary>
    public static Curve Linear { get; } = new(new(0, 0), new(1, 1));

    /// <summary>The keys in the order of their times.</summary>
    public Curve(params CurveKey[] keys) => this.keys = keys;

    public float Evaluate(float time)
    {
        if (keys.Length == 0) return 0;
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        if (next == keys.Length) return keys[^1].Value;

        ref readonly var a = ref keys[next - 1];
        ref readonly var b = ref keys[next];
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        var rise = b.Value - a.Value;
        if (a.SlopeAfter == null && b.SlopeBefore == null) return a.Value + rise * t;
        // How far the slope at each end deviates from the straight line.
        var startDeviation = (a.SlopeAfter ?? rise / span) * span - rise;
        var endDeviation = (b.SlopeBefore ?? rise / span) * span - rise;
        return a.Value + rise * t + t * (1 - t) * (startDeviation * (1 - t) - endDeviation * t);
    }

    public static bool TryParse(string text, out Curve curve)
    {
        curve = Linear;
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var keys = new CurveKey[words.Length];
        Span<float> numbers = stackalloc float[4];
        for (var i = 0; i < words.Length; i++)
        {
            var parts = words[i].Split(':');
            if (parts.Length is < 2 or > 4) return false;
            for (var p = 0; p < parts.Length; p++)
            {
                if (!FieldText.TryParseNumber(parts[p], out numbers[p])) return false;
            }
            // A single slope applies both before and after the key.
            float? slopeBefore = parts.Length > 2 ? numbers[2] : null;
            float? slopeAfter = parts.Length > 2 ? numbers[parts.Length - 1] : null;
            keys[i] = new CurveKey(numbers[0], numbers[1], slopeBefore, slopeAfter);
            if (i > 0 && keys[i].Time <= keys[i - 1].Time) return false;
        }
        if (keys.Length == 0) return false;
        curve = new Curve(keys);
        return true;
    }
}
