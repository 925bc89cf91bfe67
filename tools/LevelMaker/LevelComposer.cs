using System.Globalization;
using System.Xml.Linq;

namespace LevelMaker;

/// <summary>Composes the levels of the other modes from prepared pieces, by rules that make neighbouring levels differ.</summary>
internal sealed class LevelComposer
{
    private const int TrialCount = 20;
    /// <summary>The number of monsters in each fight of <see cref="TrialFights"/>.</summary>
    private const int MonstersPerFight = 12;
    private const int FloorsPerPlace = 10;
    private const int StretchLength = 10;
    private const int FieldLength = 14;
    private const int BossLength = 19;
    private const int GapLength = 3;
    private const int FirstPartStart = 5;

    private static readonly string[] StrongMonsters = ["Gt", "Lv", "Bx", "Ow", "Hk", "Co", "Fu"];
    /// <summary>The fights of the final trial, and those with strong monsters, which become harder towards the end.</summary>
    private static readonly string[] TrialFights = ["ambush", "lanterns", "owls", "above", "stack", "guns", "diggers", "ring", "sleepers"];
    private static readonly string[] TrialFinalFights = ["gate", "coral", "lava", "gate", "furnace", "coral", "lava", "shades", "furnace", "blades"];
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
    public IEnumerable<(string Name, string[] Lines)> ComposeLevels(XElement goals)
        => ComposeBossLevels(goals).Concat(ComposeTower(goals)).Concat(ComposeFinalTrials(goals)).Concat(ComposeResourceRuns());

    /// <summary>The boss challenge (B), the element trials (L) and the team stages (T): nothing but a boss.</summary>
    private IEnumerable<(string Name, string[] Lines)> ComposeBossLevels(XElement goals)
    {
        foreach (var (prefix, field) in ((string, string)[])[("B", "levelInforsBoss"), ("L", "levelElement"), ("T", "levelInfosAider")])
        {
            var bosses = ReadBosses(goals, field);
            for (var i = 0; i < bosses.Length; i++)
            {
                // The letter's code serves as an offset, so that not all modes begin with the same place.
                var place = Places[(i + prefix[0]) % Places.Length];
                // Use light and weather that the story doesn't use for this place.
                var atmosphere = place.Atmospheres[(i + 1) % 3];
                yield return ($"{prefix}{i}", ComposeLevel(place.Name, atmosphere, [], bosses[i]));
            }
        }
    }

    /// <summary>The tower (E): every tenth floor has a boss. When the places repeat, they are at their darkest.</summary>
    private IEnumerable<(string Name, string[] Lines)> ComposeTower(XElement goals)
    {
        var bosses = ReadBosses(goals, "levelEndless");
        for (var floor = 1; floor <= Tower.FloorCount; floor++)
        {
            var placeNumber = floor / FloorsPerPlace;
            var place = Places[placeNumber % Places.Length];
            var atmosphere = placeNumber < Places.Length ? place.Atmospheres[floor % 3] : place.Atmospheres[2];
            var stretch = PickPiece("stretch", 5 * floor);
            var hasBoss = floor % FloorsPerPlace == 0;
            yield return ($"E{floor}", hasBoss
                ? ComposeLevel(place.Name, atmosphere, [stretch], bosses[placeNumber - 1])
                : ComposeLevel(place.Name, atmosphere, [stretch, PickPiece("fight", 7 * floor)]));
        }
    }

    /// <summary>The levels of the final trial (Z): two fights, of which the second is cut to the number of monsters that the goal requires.</summary>
    private IEnumerable<(string Name, string[] Lines)> ComposeFinalTrials(XElement goals)
    {
        var monstersPerTrial = (int)goals.Element("levelInfosFinal")!.Element("levelGoals")!.Attribute("enemyKillCnt")!;
        for (var i = 0; i < TrialCount; i++)
        {
            var place = Places[i % Places.Length];
            var firstFight = FindFight(TrialFights[i % TrialFights.Length]);
            // Every second trial ends with strong monsters.
            var lastFight = FindFight(i % 2 == 0 ? TrialFights[(i + 5) % TrialFights.Length] : TrialFinalFights[i / 2]);
            lastFight = MakeElite(LastMonsters(lastFight, monstersPerTrial - MonstersPerFight));
            yield return ($"Z{i}", ComposeLevel(place.Name, place.Atmospheres[i % 3],
                [PickPiece("stretch", i), firstFight, PickPiece("stretch", i + 5), lastFight]));
        }
    }

    /// <summary>The resource runs for experience (X), gold (G) and crystals (C).</summary>
    private IEnumerable<(string Name, string[] Lines)> ComposeResourceRuns()
    {
        foreach (var (prefix, waves) in ((string, string[])[])
        [
            ("X", ["wave 4D<>", "wave 4Q<>", "wave 3D< 2V>", "wave 4A<>", "wave 5D<>"]),
            ("G", ["wave 2Mo<>", "wave 3D<>", "wave 2Mo<> 2D<", "wave 4D<>"]),
            ("C", ["wave 4Q<>", "wave 3D< Gt>", "wave 4V<>", "wave 5D<>"]),
        ])
        {
            // Repeat one field until the time is up or enough monsters are defeated.
            string[] waveLines = [.. Enumerable.Range(0, 16).Select(wave => waves[wave % waves.Length])];
            // The crystals stay until the end.
            if (prefix == "C") waveLines[0] = waveLines[0].Replace("wave", "wave CryStal@+8,+11");
            for (var i = 0; i < 3; i++)
            {
                var place = Places[(i * 3 + prefix[0]) % Places.Length];
                yield return ($"{prefix}{i}", ComposeLevel(place.Name, place.Atmospheres[i], [("fight", waveLines)]));
            }
        }
    }

    private static string[] ReadBosses(XElement goals, string field)
        => [.. goals.Elements(field).Descendants("enemyGoal").Select(static goal => (string)goal.Attribute("enmeyType")!)];

    private (string Kind, string[] Lines) PickPiece(string kind, int index)
    {
        var matchingPieces = pieces.FindAll(piece => piece.Kind == kind);
        return (kind, [.. matchingPieces[index % matchingPieces.Count].Lines]);
    }

    private (string Kind, string[] Lines) FindFight(string name)
        => ("fight", [.. pieces.Find(piece => piece.Kind == "fight" && piece.Name == name).Lines]);

    /// <summary>
    /// The end of a fight, with at most this many monsters: the groups of its last wave come one after the other. The strong ones, which are named
    /// first, come last.
    /// </summary>
    private static (string Kind, string[] Lines) LastMonsters((string Kind, string[] Lines) fight, int maxMonsters)
    {
        var waves = new List<string>();
        foreach (var group in fight.Lines[^1].Split(' ').Skip(1))
        {
            var kind = group.TrimStart([.. "0123456789"]);
            var groupSize = kind == group ? 1 : int.Parse(group[..^kind.Length], CultureInfo.InvariantCulture);
            var count = Math.Min(groupSize, maxMonsters);
            if (count > 0) waves.Insert(0, $"wave {(count > 1 ? count : "")}{kind}");
            maxMonsters -= count;
        }
        return (fight.Kind, [.. waves]);
    }

    /// <summary>Makes the strong monsters elites.</summary>
    private static (string Kind, string[] Lines) MakeElite((string Kind, string[] Lines) fight)
    {
        return (fight.Kind, [.. fight.Lines.Select(static line => string.Join(' ', line.Split(' ').Select(MarkIfStrong)))]);

        // The names of strong monsters have two letters; "*" follows them.
        static string MarkIfStrong(string word) => Array.Exists(StrongMonsters, word.StartsWith) ? word.Insert(2, "*") : word;
    }

    private string[] ComposeLevel(string place, string atmosphere, (string Kind, string[] Lines)[] levelParts, string? boss = null)
    {
        var length = FirstPartStart + levelParts.Sum(static levelPart => LengthOf(levelPart.Kind) + GapLength);
        if (boss != null) length += BossLength + GapLength;
        var sceneryLevel = length <= 60 ? 0 : 1;
        var lines = new List<string> { $"place {place} {sceneryLevel} {atmosphere}", $"road 0 {length}", "start 2" };
        var start = FirstPartStart;
        foreach (var (kind, pieceLines) in levelParts)
        {
            if (kind == "fight") lines.Add($"field {start} {start + FieldLength}");
            lines.AddRange(pieceLines.Select(line => MovePositions(line, start)));
            start += LengthOf(kind) + GapLength;
        }
        if (boss == null) return [.. lines];
        lines.Add($"field {start} {start + BossLength} begins {start + 2}");
        // Not every boss has objects in its field.
        var bossLines = pieces.Find(piece => piece.Kind == "boss" && piece.Name == boss).Lines ?? [];
        lines.AddRange(bossLines.Select(line => MovePositions(line, start)));
        lines.Add($"wave {boss}@{start + 13}");
        return [.. lines];

        static int LengthOf(string kind) => kind == "stretch" ? StretchLength : FieldLength;
    }

    /// <summary>Positions in pieces begin with "+" and are relative to the piece's start.</summary>
    private static string MovePositions(string line, int offset)
        => string.Join(' ', line.Split(' ').Select(word => string.Join(',', word.Split(',').Select(part => MovePosition(part, offset)))));

    /// <summary>The position may follow a monster's name, as in "CryStal@+8".</summary>
    private static string MovePosition(string word, int offset)
    {
        var plusIndex = word.IndexOf('+');
        if (plusIndex < 0) return word;
        var position = float.Parse(word[(plusIndex + 1)..], CultureInfo.InvariantCulture) + offset;
        return word[..plusIndex] + position.ToString(CultureInfo.InvariantCulture);
    }
}
