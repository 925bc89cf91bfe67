using System.Globalization;

namespace Preview;

/// <summary>What is to be drawn, as the command line says it.</summary>
internal sealed record Options
{
    public const string Usage = """
        preview [TEMPLATE] OUT.png [options]        draws a template, a screen of the game, or what the options name
          --language en                             of a screen (zh_Hans)
          --model PATH --clip NAME                  a model ("Models/Heroes/volt") in a movement
          --effect NAME                             an effect from content/Effects
          --place NAME --level 0                    a level of a place
          --at SECONDS                              how long it runs before the picture is taken (0.5)
          --size 1280x720   --yaw DEGREES   --x UNITS along the lane
        """;

    public string? Template { get; private set; }
    public string Out { get; private set; } = "";
    public string Language { get; private set; } = "zh_Hans";
    public string? Model { get; private set; }
    public string Clip { get; private set; } = "idle";
    public string? Effect { get; private set; }
    public string? Place { get; private set; }
    public int Level { get; private set; }
    public float At { get; private set; } = 0.5f;
    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;
    public float Yaw { get; private set; } = 75;
    public float X { get; private set; } = 6;

    /// <summary>Null when the words make no sense.</summary>
    public static Options? Read(string[] words)
    {
        var options = new Options();
        var plain = new List<string>();
        try
        {
            for (var i = 0; i < words.Length; i++)
            {
                if (words[i].StartsWith("--")) options.Set(words[i][2..], words[++i]);
                else plain.Add(words[i]);
            }
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
        {
            return null;
        }
        if (plain.Count is < 1 or > 2) return null;
        options.Out = Path.GetFullPath(plain[^1]);
        if (plain.Count == 2) options.Template = plain[0];
        return plain.Count == 2 || options is not { Model: null, Effect: null, Place: null } ? options : null;
    }

    private void Set(string name, string value)
    {
        switch (name)
        {
            case "language": Language = value; break;
            case "model": Model = value; break;
            case "clip": Clip = value; break;
            case "effect": Effect = value; break;
            case "place": Place = value; break;
            case "level": Level = int.Parse(value, CultureInfo.InvariantCulture); break;
            case "at": At = float.Parse(value, CultureInfo.InvariantCulture); break;
            case "yaw": Yaw = float.Parse(value, CultureInfo.InvariantCulture); break;
            case "x": X = float.Parse(value, CultureInfo.InvariantCulture); break;
            case "size":
                var sides = value.Split('x');
                (Width, Height) = (int.Parse(sides[0], CultureInfo.InvariantCulture), int.Parse(sides[1], CultureInfo.InvariantCulture));
                break;
            default: throw new FormatException();
        }
    }
}
