using System.Text;

namespace Game.Battle;

public static class StringUtil
{
    private static readonly StringBuilder builder = new();

    public static string EncodeTo64(byte[] bytes) => Convert.ToBase64String(bytes);
    public static byte[]? DecodeFrom64ToByteArray(string? text) => text == null ? null : Convert.FromBase64String(text);

    /// <summary>"maxEnemyCount" as "Max Enemy Count".</summary>
    public static string NiceFieldName(string name)
    {
        builder.Clear();
        foreach (var letter in name)
        {
            if (builder.Length > 0 && char.IsUpper(letter)) builder.Append(' ');
            builder.Append(builder.Length == 0 ? char.ToUpperInvariant(letter) : letter);
        }
        return builder.ToString();
    }
}
