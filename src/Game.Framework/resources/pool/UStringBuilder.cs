using System.Globalization;
using System.Text;

namespace Game.Framework;

/// <summary>A reusable buffer for building texts, which grows if necessary.</summary>
public sealed class UStringBuilder(int len)
{
    private readonly StringBuilder builder = new(len);

    public void Clear() => builder.Clear();
    public void Append(string text) => builder.Append(text);
    public void Append(int value) => builder.Append(CultureInfo.InvariantCulture, $"{value}");
    public void AppendToStart(string text) => builder.Insert(0, text);
    public void AppendFormat(string format, params ReadOnlySpan<object?> values)
        => builder.AppendFormat(CultureInfo.InvariantCulture, format, values);

    /// <summary>Writes the digits into an array; returns their number.</summary>
    public static int ToCharArray(uint value, char[] destination, int start)
    {
        value.TryFormat(destination.AsSpan(start), out var count, provider: CultureInfo.InvariantCulture);
        return count;
    }

    /// <summary>The text since the last <see cref="Clear"/>, trimmed.</summary>
    public override string ToString() => builder.ToString().Trim();

    public void SetText(Text element) => element.text = ToString();
}
