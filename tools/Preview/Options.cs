using System.Globalization;

namespace Preview;

/// <summary>The command line options.</summary>
internal sealed record Options
{
    public const string Usage = """
        preview SHOTS.json                          draws all pictures that the file describes (see Shot.cs)
        preview HEROES.txt OUT.png                  draws heroes in the middle of their skills (see HeroPicture.cs)
        preview STEPS.tour OUT                      walks through the running game and takes pictures on the way (see Tour.cs)
        preview [TEMPLATE] OUT.png [options]        draws a template, a screen of the game, or what the options name
          --language en                             of a screen (zh_Hans)
          --model PATH --clip NAME                  a model ("Models/Heroes/volt") in a movement
          --effect NAME                             an effect from content/Effects
          --place NAME --level 0                    a level of a place
          --segment NAME                            a whole level of the game, with its ground, zones and monsters;
                                                    with --x only that position, as seen in a fight
          --at SECONDS                              how long it runs before the picture is taken (0.5)
          --size 1280x720   --yaw DEGREES   --x UNITS along the lane
        """;

    private const float DefaultX = 6;

    private string? model;
    private string clip = "idle";
    private string? effect;
    private string? place;
    private int level;
    private float yaw = 75;

    /// <summary>A template, or a file that describes pictures.</summary>
    public string? Source { get; private set; }
    public string OutputPath { get; private set; } = "";
    public string Language { get; private set; } = "zh_Hans";
    public float Seconds { get; private set; } = 0.5f;
    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;

    /// <summary>A level file below "Segments".</summary>
    public string? Segment { get; private set; }
    /// <summary>The camera's position along the lane; without it, a whole level is shown.</summary>
    public float? X { get; private set; }

    public bool IsShots => Source?.EndsWith(".json") == true;
    public bool IsTour => Source?.EndsWith(".tour") == true;
    public bool IsHeroes => Source?.EndsWith(".txt") == true;

    /// <summary>The shot that the options describe, apart from a template.</summary>
    public Shot Shot => new()
    {
        Size = [Width, Height],
        Place = place,
        Level = place == null ? null : level,
        Route = true,
        X = place == null ? 0 : (X ?? DefaultX),
        Actors = model == null ? [] : [new Shot.Actor { Model = model, Clip = clip, Frame = Frame, Yaw = 90 - yaw }],
        Effects = effect == null ? []
            : [new Shot.Effect { Kind = effect, Frame = Frame, At = Shot.LaneToWorld(0, model == null ? 1.2f : 0, 0), Actor = 0 }],
    };

    private float Frame => Seconds / Time.FrameStep;

    /// <summary>Returns null if the arguments are invalid.</summary>
    public static Options? Parse(string[] arguments)
    {
        var options = new Options();
        var paths = new List<string>();
        try
        {
            for (var i = 0; i < arguments.Length; i++)
            {
                if (!arguments[i].StartsWith("--"))
                {
                    paths.Add(arguments[i]);
                    continue;
                }
                var name = arguments[i][2..];
                i++;
                options.Set(name, arguments[i]);
            }
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
        {
            return null;
        }
        if (paths.Count is < 1 or > 2) return null;
        if (paths.Count == 2 || paths[0].EndsWith(".json")) options.Source = paths[0];
        options.OutputPath = Path.GetFullPath(paths[^1]);
        var showsNothing = options is { Source: null, model: null, effect: null, place: null, Segment: null };
        return showsNothing ? null : options;
    }

    private void Set(string name, string value)
    {
        switch (name)
        {
            case "language": Language = value; break;
            case "model": model = value; break;
            case "clip": clip = value; break;
            case "effect": effect = value; break;
            case "place": place = value; break;
            case "segment": Segment = value; break;
            case "level": level = int.Parse(value, CultureInfo.InvariantCulture); break;
            case "at": Seconds = float.Parse(value, CultureInfo.InvariantCulture); break;
            case "yaw": yaw = float.Parse(value, CultureInfo.InvariantCulture); break;
            case "x": X = float.Parse(value, CultureInfo.InvariantCulture); break;
            case "size":
                var size = value.Split('x');
                Width = int.Parse(size[0], CultureInfo.InvariantCulture);
                Height = int.Parse(size[1], CultureInfo.InvariantCulture);
                break;
            default: throw new FormatException();
        }
    }
}
