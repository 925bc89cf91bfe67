using System.Diagnostics.CodeAnalysis;
using System.Xml.Linq;

namespace Engine;

/// <summary>An animation of fields, such as position, scale and color, of the objects below an animator.</summary>
public sealed class KeyClip : Clip
{
    internal KeyTrack[] Tracks { get; }

    [SetsRequiredMembers]
    private KeyClip(string name, float length, KeyTrack[] tracks) => (Name, Length, Tracks) = (name, length, tracks);

    internal static KeyClip? Read(XElement element, Action<XElement, string> reportError)
    {
        var tracks = element.Elements("Keys").Select(keys => KeyTrack.Read(keys, reportError)).ToArray();
        var length = tracks.Length == 0 ? 0 : tracks.Max(track => track.Length);
        // A length that is given replaces that of the tracks.
        if (element.Attribute("length") is { } lengthAttribute && !FieldText.TryParseNumber(lengthAttribute.Value, out length))
        {
            reportError(element, $"\"{lengthAttribute.Value}\" is no number");
        }
        if (element.Attribute("name") is { } name) return new KeyClip(name.Value, length, tracks);
        reportError(element, "a clip needs a name");
        return null;
    }
}
