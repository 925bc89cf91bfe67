using System.Text;

namespace Game.Framework;

/// <summary>
/// Encodes texts as plain characters, six bits per character, and decodes them. This hides saved values from a casual look; it is neither a hash nor
/// a protection.
/// </summary>
public static class MD5Code
{
    private const int FirstCharacter = '0';
    private const int BitsPerCharacter = 6;

    public static string Encode(string source)
    {
        var bytes = Encoding.UTF8.GetBytes(source);
        return string.Create((4 * bytes.Length + 2) / 3, bytes, static (text, bytes) =>
        {
            for (var i = 0; i < text.Length; i++)
            {
                var byteIndex = i * BitsPerCharacter / 8;
                var usedBits = i * BitsPerCharacter % 8;
                var nextByte = byteIndex + 1 < bytes.Length ? bytes[byteIndex + 1] : 0;
                var twoBytes = (bytes[byteIndex] << 8) | nextByte;
                var sixBits = (twoBytes >> (16 - BitsPerCharacter - usedBits)) & 0b111111;
                text[i] = (char)(FirstCharacter + sixBits);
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
            var codeIndex = i * 8 / BitsPerCharacter;
            var usedBits = i * 8 % BitsPerCharacter;
            // The byte begins with the unused bits of one code, and ends with the first bits of the next.
            bytes[i] = (byte)((codes[codeIndex] << (2 + usedBits)) | (codes[codeIndex + 1] >> (4 - usedBits)));
        }
        return Encoding.UTF8.GetString(bytes);
    }
}
