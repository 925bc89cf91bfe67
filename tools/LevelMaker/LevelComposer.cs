using System.Globalization;
using System.Xml.Linq;

namespace LevelMaker;

/// <summary>Composes the levels of the other modes from prepared pieces, by rules that make neighbouring levels differ.</summary>
internal sealed class LevelComposer
{
    private const int Floors = 120;
    private const int Trials = 20;
    /// <summary>The number of monsters in each fight of <see cref="Trial"/>.</summary>
    private const int MonstersOfAFight = 12;
    private const int FloorsOfAPlace = 10;
    private const int StretchLength = 10;
    private const int FieldLength = 14;
    private const int BossLength = 19;
    private const int Gap = 3;

    private static readonly string[] Strong = ["Gt", "Lv", "Bx", "Ow", "Hk", "Co", "Fu"];
    /// <summary>The fights of the final trial, and those with strong monsters, which become harder towards the end.</summary>
    private static readonly string[] Trial = ["ambush", "lanterns", "owls", "above", "stack", "guns", "diggers", "ring", "sleepers"];
    private static readonly string[] TrialEnds = ["gate", "coral", "lava", "gate", "furnace", "coral", "lava", "shades", "furnace", "blades"];
    /// <summary>Each place with its variants of light and weather; the last one is the darkest.</summary>
    private static readonly (string Name, string[] Atmospheres)[] Places =
    [
        ("harbour", ["noon", "morning", "dusk"]), ("jungle", ["morning", "rain", "evening"]), ("canyon", ["noon", "gold", "dust"]),
        ("ice", ["lights", "violet", "storm"]), ("moon", ["day", "dawn", "alarm"]), ("burning", ["ash", "fire", "red"]),
        ("drowned", ["shallow", "green", "deep"]), ("works", ["shift", "ash", "eruption"]), ("star", ["pulse", "cold", "rage"]),
    ];

    private readonly List<(string Kind, string Name, List<string> Lines)> pieces = [];

    public LevelComposer(string file)
    {
        foreach (var text in File.ReadLines(file))
        {
            var line = text.Split('#')[0].Trim();
            if (line.Split(' ') is [("stretch" or "fight" or "boss") and var kind, var name]) pieces.Add((kind, name, []));
            else if (line != "") pieces[^1].Lines.Add(line);
        }
    }

    /// <summary>All levels, in the same format as those written by hand. The boss at the end is the one that the level's goal names.</summary>
    public IEnumerable<(string Name, string[] Lines)> Levels(XElement goals)
    {
        var tower = Bosses(goals, "levelEndless");
        foreach (var (prefix, names) in ((string, string[])[])[("B", Bosses(goals, "levelInforsBoss")),
            ("L", Bosses(goals, "levelElement")), ("T", Bosses(goals, "levelInfosAider"))])
        {
            for (var i = 0; i < names.Length; i++)
            {
                // Use light and weather that the story doesn't use for this place.
                var place = Places[(i + prefix[0]) % Places.Length];
                yield return ($"{prefix}{i}", Level(place.Name, place.Atmospheres[(i + 1) % 3], [], names[i]));
            }
        }
        for (var floor = 1; floor <= Floors; floor++)
        {
            var place = Places[floor / FloorsOfAPlace % Places.Length];
            var air = floor / FloorsOfAPlace < Places.Length ? place.Atmospheres[floor % 3] : place.Atmospheres[2];
            var boss = floor % FloorsOfAPlace == 0 ? tower[floor / FloorsOfAPlace - 1] : null;
            yield return ($"E{floor}", boss != null ? Level(place.Name, air, [Of("stretch", 5 * floor)], boss)
                : Level(place.Name, air, [Of("stretch", 5 * floor), Of("fight", 7 * floor)]));
        }
        var monstersOfATrial = (int)goals.Element("levelInfosFinal")!.Element("levelGoals")!.Attribute("enemyKillCnt")!;
        for (var i = 0; i < Trials; i++)
        {
            var place = Places[i % Places.Length];
            // Every second trial ends with strong monsters.
            var end = i % 2 == 0 ? Trial[(i + 5) % Trial.Length] : TrialEnds[i / 2];
            yield return ($"Z{i}", Level(place.Name, place.Atmospheres[i % 3],
                [Of("stretch", i), Named(Trial[i % Trial.Length]), Of("stretch", i + 5), Elite(EndOf(Named(end), monstersOfATrial - MonstersOfAFight))]));
        }
        foreach (var (prefix, waves) in ((string, string[])[])
        [
            ("X", ["wave 4D<>", "wave 4Q<>", "wave 3D< 2V>", "wave 4A<>", "wave 5D<>"]), ("G", ["wave 2Mo<>", "wave 3D<>", "wave 2Mo<> 2D<", "wave 4D<>"]),
            ("C", ["wave 4Q<>", "wave 3D< Gt>", "wave 4V<>", "wave 5D<>"]),
        ])
        {
            // Repeat one field until the time is up or enough monsters are defeated.
            string[] over = [.. Enumerable.Range(0, 16).Select(wave => waves[wave % waves.Length])];
            // The crystals stay until the end.
            if (prefix == "C") over[0] = over[0].Replace("wave", "wave CryStal@+8,+11");
            for (var i = 0; i < 3; i++)
            {
                var place = Places[(i * 3 + prefix[0]) % Places.Length];
                yield return ($"{prefix}{i}", Level(place.Name, place.Atmospheres[i], [("fight", over)]));
            }
        }
    }

    private static string[] Bosses(XElement goals, string field)
        => [.. goals.Elements(field).SelectMany(static level => level.Descendants("enemyGoal")).Select(static goal => (string)goal.Attribute("enmeyType")!)];

    private (string Kind, string[] Lines) Of(string kind, int index)
    {
        var all = pieces.FindAll(piece => piece.Kind == kind);
        return (kind, [.. all[index % all.Count].Lines]);
    }

    private (string Kind, string[] Lines) Named(string fight) => ("fight", [.. pieces.Find(piece => piece.Kind == "fight" && piece.Name == fight).Lines]);

    /// <summary>
    /// The end of a fight, with at most this many monsters: the groups of its last wave come one after the other. The strong ones, which are named
    /// first, come last.
    /// </summary>
    private static (string Kind, string[] Lines) EndOf((string Kind, string[] Lines) fight, int most)
    {
        var waves = new List<string>();
        foreach (var group in fight.Lines[^1].Split(' ').Skip(1))
        {
            var kind = group.TrimStart([.. "0123456789"]);
            var count = Math.Min(kind == group ? 1 : int.Parse(group[..^kind.Length], CultureInfo.InvariantCulture), most);
            if (count > 0) waves.Insert(0, $"wave {(count > 1 ? count : "")}{kind}");
            most -= count;
        }
        return (fight.Kind, [.. waves]);
    }

    /// <summary>Makes the strong monsters elites.</summary>
    private static (string Kind, string[] Lines) Elite((string Kind, string[] Lines) fight)
        => (fight.Kind, [.. fight.Lines.Select(static line
            => string.Join(' ', line.Split(' ').Select(word => Array.Exists(Strong, word.StartsWith) ? word.Insert(2, "*") : word)))]);

    private string[] Level(string place, string air, (string Kind, string[] Lines)[] parts, string? boss = null)
    {
        var length = 5 + parts.Sum(static part => Gap + (part.Kind == "stretch" ? StretchLength : FieldLength)) + (boss == null ? 0 : BossLength + Gap);
        var look = length <= 60 ? 0 : 1;
        var lines = new List<string> { $"place {place} {look} {air}", $"road 0 {length}", "start 2" };
        var at = 5;
        foreach (var (kind, more) in parts)
        {
            if (kind == "fight") lines.Add($"field {at} {at + FieldLength}");
            lines.AddRange(more.Select(line => Shift(line, at)));
            at += Gap + (kind == "stretch" ? StretchLength : FieldLength);
        }
        if (boss == null) return [.. lines];
        lines.Add($"field {at} {at + BossLength} begins {at + 2}");
        lines.AddRange(pieces.Find(piece => piece.Kind == "boss" && piece.Name == boss).Lines?.Select(line => Shift(line, at)) ?? []);
        lines.Add($"wave {boss}@{at + 13}");
        return [.. lines];
    }

    private static string Shift(string line, int by)
        => string.Join(' ', line.Split(' ').Select(word => string.Join(',', word.Split(',').Select(part => ShiftOne(part, by)))));

    /// <summary>Also shifts positions after an "@".</summary>
    private static string ShiftOne(string word, int by)
    {
        var plus = word.IndexOf('+');
        return plus < 0 ? word : word[..plus] + (float.Parse(word[(plus + 1)..], CultureInfo.InvariantCulture) + by).ToString(CultureInfo.InvariantCulture);
    }
}
