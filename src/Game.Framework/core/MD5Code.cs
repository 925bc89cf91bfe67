using System.Text;

namespace Game.Framework;

/// <summary>
/// Encodes texts as plain characters, six bits per character, and decodes them. This hides saved values from a casual look; it is neither a hash nor
/// a protection.
/// </summary>
public static class MD5Code
{
    private const int FirstCharacter = '0';

    public static string Encode(string source)
    {
        var bytes = Encoding.UTF8.GetBytes(source);
        return string.Create((4 * bytes.Length + 2) / 3, bytes, static (text, bytes) =>
        {
            for (var i = 0; i < text.Length; i++)
            {
                var bitIndex = i * 6;
                var twoBytes = bytes[bitIndex / 8] << 8 | (bitIndex / 8 + 1 < bytes.Length ? bytes[bitIndex / 8 + 1] : 0);
                text[i] = (char)(FirstCharacter + (twoBytes >> 10 - bitIndex % 8 & 63));
            }
        });
    }

    public static string Decode(string source)
    {
        var codes = Encoding.UTF8.GetBytes(source);
        for (var i = 0; i < codes.Length; i++) codes[i] -= FirstCharacter;
        var bytes = new byte[3 * codes.Length / 4];
        for (var i = 0; i < bytes.Length; i++)
        {
            var codeIndex = i * 8 / 6;
            var usedBits = i * 8 % 6;
            bytes[i] = (byte)(codes[codeIndex] << 2 + usedBits | codes[codeIndex + 1] >> 4 - usedBits);
        }
        return Encoding.UTF8.GetString(bytes);
    }
}
