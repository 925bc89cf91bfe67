using System.Text;

namespace Game.Framework;

/// <summary>
/// Encodes texts as plain characters, six bits per character, and decodes them. This hides saved values from a casual look; it is neither a hash nor
/// a protection.
/// </summary>
public static class MD5Code
{
    private const int Offset = '0';

    public static string Encode(string source)
    {
        var bytes = Encoding.UTF8.GetBytes(source);
        return string.Create((4 * bytes.Length + 2) / 3, bytes, static (text, bytes) =>
        {
            for (var i = 0; i < text.Length; i++)
            {
                var bit = i * 6;
                var pair = bytes[bit / 8] << 8 | (bit / 8 + 1 < bytes.Length ? bytes[bit / 8 + 1] : 0);
                text[i] = (char)(Offset + (pair >> 10 - bit % 8 & 63));
            }
        });
    }

    public static string Decode(string source)
    {
        var codes = Encoding.UTF8.GetBytes(source);
        for (var i = 0; i < codes.Length; i++) codes[i] -= Offset;
        var bytes = new byte[3 * codes.Length / 4];
        for (var i = 0; i < bytes.Length; i++)
        {
            var first = i * 8 / 6;
            var used = i * 8 % 6;
            bytes[i] = (byte)(codes[first] << 2 + used | codes[first + 1] >> 4 - used);
        }
        return Encoding.UTF8.GetString(bytes);
    }
}
