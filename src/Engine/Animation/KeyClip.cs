using System.Diagnostics.CodeAnalysis;
using System.Xml.Linq;

namespace Engine;

/// <summary>An animation of fields, such as position, scale and colour, of the objects below an animator.</summary>
public sealed class KeyClip : Clip
{
    internal KeyTrack[] Tracks { get; }

    [SetsRequiredMembers]
    private KeyClip(string name, float length, KeyTrack[] tracks) => (Name, Length, Tracks) = (name, length, tracks);

    internal static KeyClip? Read(XElement element, Action<XElement, string> tell)
    {
        var tracks = element.Elements("Keys").Select(keys => KeyTrack.Read(keys, tell)).ToArray();
        var length = tracks.Length == 0 ? 0 : tracks.Max(track => track.Length);
        if (element.Attribute("length") is { } given && !FieldText.TryParseNumber(given.Value, out length))
        {
            tell(element, $"\"{given.Value}\" is no number");
        }
        if (element.Attribute("name") is { } name) return new KeyClip(name.Value, length, tracks);
        tell(element, "a clip needs a name");
        return null;
    }
}
