using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Reads the words of effect recipes.</summary>
internal static class EffectParser
{
    public static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    public static Vector4 Color(string hex)
    {
        var bits = Convert.ToInt32(hex.TrimStart('#'), 16);
        return new Vector4(bits >> 16, (bits >> 8) & 255, bits & 255, 255) / 255;
    }

    /// <summary>Values over a particle's life: "0 1 .8 0" at even steps, "0 .1:1 .8:1 0" at the given fractions.</summary>
    public static Curve Curve(string[] words)
    {
        var keys = new CurveKey[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            var colon = words[i].IndexOf(':');
            var time = colon > 0 ? Number(words[i][..colon]) : i / MathF.Max(words.Length - 1, 1);
            keys[i] = new CurveKey(time, Number(words[i][(colon + 1)..]));
        }
        return new Curve(keys);
    }

    /// <summary>The words of each line without comments, by the line's number; the first word is empty when the line is indented.</summary>
    public static IEnumerable<(int Number, string[] Words)> Lines(string text)
    {
        var lineNumber = 0;
        foreach (var line in text.Split('\n'))
        {
            lineNumber++;
            var comment = line.IndexOf("//", StringComparison.Ordinal);
            var content = (comment < 0 ? line : line[..comment]).TrimEnd();
            if (content == "") continue;
            var words = content.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            yield return (lineNumber, content[0] == ' ' ? ["", .. words] : words);
        }
    }
}
