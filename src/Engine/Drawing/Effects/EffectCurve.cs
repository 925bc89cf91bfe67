namespace Engine;

/// <summary>Values over a particle's life: "0 1 .8 0" at even steps, "0 .1:1 .8:1 0" at the shares named.</summary>
public sealed class EffectCurve(params (float At, float Value)[] keys)
{
    public static readonly EffectCurve One = new((0, 1));
    public static readonly EffectCurve None = new((0, 0));

    public float At(float life)
    {
        var next = 0;
        while (next < keys.Length && keys[next].At <= life) next++;
        if (next == 0 || next == keys.Length) return keys[Math.Max(next - 1, 0)].Value;
        var (a, b) = (keys[next - 1], keys[next]);
        return a.Value + (b.Value - a.Value) * (life - a.At) / (b.At - a.At);
    }

    public static EffectCurve Read(string[] words)
    {
        var keys = new (float, float)[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            var colon = words[i].IndexOf(':');
            var at = colon > 0 ? EffectText.Number(words[i][..colon]) : i / MathF.Max(words.Length - 1, 1);
            keys[i] = (at, EffectText.Number(words[i][(colon + 1)..]));
        }
        return new EffectCurve(keys);
    }
}
