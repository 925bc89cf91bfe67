using System.Xml.Linq;

namespace Engine;

/// <summary>What a <see cref="KeyClip"/> does to one object, by its path below the animator ("." is the animator's own).</summary>
internal sealed class KeyTrack
{
    private static readonly int ChannelCount = Enum.GetValues<KeyChannel>().Length;

    public string TargetPath { get; }
    public Curve?[] Curves { get; } = new Curve?[ChannelCount];
    public (float Time, bool Value)[] VisibilityKeys { get; private set; } = [];
    public (float Time, Sprite? Value)[] SpriteKeys { get; private set; } = [];
    public float Length { get; private set; }

    private KeyTrack(string targetPath) => TargetPath = targetPath;

    public static KeyTrack Read(XElement element, Action<XElement, string> reportError)
    {
        var track = new KeyTrack(element.Attribute("on")?.Value ?? ".");
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (name != "on" && !track.TryRead(name, attribute.Value)) reportError(element, $"{name}=\"{attribute.Value}\" is no movement");
        }
        return track;
    }

    /// <summary>The value of the last key at or before a time; earlier than all keys, that of the first one.</summary>
    public static T ValueAt<T>((float Time, T Value)[] keys, float time)
    {
        var i = keys.Length - 1;
        while (i > 0 && keys[i].Time > time) i--;
        return keys[i].Value;
    }

    private bool TryRead(string name, string text)
    {
        switch (name)
        {
            case "shown":
                VisibilityKeys = ReadKeys(text, word => word == "true");
                return ExtendLength(VisibilityKeys);
            case "sprite":
                SpriteKeys = ReadKeys(text, Content.Sprite);
                return ExtendLength(SpriteKeys);
            case "color":
                var colors = ReadKeys(text, word => Color.TryParse(word, out var color) ? color : default);
                Curves[(int)KeyChannel.Red] = ComponentCurve(colors, color => color.R);
                Curves[(int)KeyChannel.Green] = ComponentCurve(colors, color => color.G);
                Curves[(int)KeyChannel.Blue] = ComponentCurve(colors, color => color.B);
                return ExtendLength(colors);
        }
        // "scale" stands for both axes.
        var isUniformScale = name == "scale";
        var channelName = isUniformScale ? nameof(KeyChannel.ScaleX) : name;
        if (!Enum.TryParse<KeyChannel>(channelName, ignoreCase: true, out var channel)) return false;
        if (!Curve.TryParse(text, out var curve)) return false;
        Curves[(int)channel] = curve;
        if (isUniformScale) Curves[(int)KeyChannel.ScaleY] = curve;
        Length = MathF.Max(Length, curve.Length);
        return true;
    }

    /// <summary>Reads keys without interpolation, such as "0:star_1 0.2:star_2". Returns none if any is wrong.</summary>
    private static (float Time, T Value)[] ReadKeys<T>(string text, Func<string, T> parseValue)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var keys = new (float, T)[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            var colon = words[i].IndexOf(':');
            if (colon < 0 || !FieldText.TryParseNumber(words[i].AsSpan(0, colon), out var time)) return [];
            keys[i] = (time, parseValue(words[i][(colon + 1)..]));
        }
        return keys;
    }

    private static Curve ComponentCurve(IEnumerable<(float Time, Color Value)> colors, Func<Color, float> selectComponent)
        => new([.. colors.Select(key => new CurveKey(key.Time, selectComponent(key.Value)))]);

    /// <summary>Makes the track last until the last of these keys. Returns false if there are none.</summary>
    private bool ExtendLength<T>((float Time, T Value)[] keys)
    {
        if (keys.Length > 0) Length = MathF.Max(Length, keys[^1].Time);
        return keys.Length > 0;
    }
}
