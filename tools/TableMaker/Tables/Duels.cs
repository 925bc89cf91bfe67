using System.Text.RegularExpressions;
using System.Xml.Linq;
using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>
/// The scripts of computer rivals: sequences of button presses, joined from the phrases of duels.tsv, seven for each hero. Each character
/// is a step: . - = a combo attack, quick, full or heavy (which throws the opponent, so the rival walks up again); ^ a jump; ' an air attack;
/// 1 2 3 4 a skill, where 2~120 holds the button for 1.2 s; > walks up until the next step is in reach; +80 waits 0.8 s before the next step,
/// less at higher levels, which gives the player an opening.
/// </summary>
public static partial class Duels
{
    /// <summary>
    /// How a rival's AI level plays the phrases. Pauses are in hundredths of a second: before the first step, between two phrases, and between two
    /// presses. The attack fraction is the share of an attack that is played before the next step, in thousandths. Scripts A stay on the ground, B
    /// use air attacks, C the third skill; a "poke" is the string's first two attacks.
    /// </summary>
    private sealed record Level(string Name, int AnnouncePause, int PhrasePause, int PressPause, int AttackFraction,
        params (char Letter, string[] Scripts)[] ScriptSets);

    /// <summary>Beginners use no skills: a duel's rival has far higher skill levels than a new player, whom a single skill could defeat.</summary>
    private static readonly Level[] Levels =
    [
        new("新手", 30, 90, 12, 900, ('A', ["habit", "string"])),
        new("普通", 40, 60, 8, 900, ('A', ["habit far", "near"])),
        new("专业", 44, 40, 5, 860, ('A', ["far", "poke near"]), ('B', ["far", "poke air"])),
        new("大师", 40, 25, 3, 820, ('A', ["far", "poke near", "string last"]), ('B', ["far", "poke near", "poke air last"])),
        new("宗师", 30, 15, 0, 800, ('A', ["far string", "poke near", "string last"]), ('B', ["far", "poke near", "string air last"]),
            ('C', ["trick", "far string", "poke air last"])),
        new("猥琐", 20, 0, 0, 780, ('A', ["far", "near", "poke last"]), ('B', ["far", "near", "air last"]), ('C', ["trick", "far", "poke last"])),
    ];

    /// <summary>After a skill that leaves the hero facing away, he turns around about 0.2 s later.</summary>
    private const int TurnPause = 23;
    /// <summary>
    /// The time from a jump until the hero is high enough for an attack. Later, the attack passes over an opponent on the ground; once he falls, a
    /// press is lost.
    /// </summary>
    private const int JumpRiseTime = 5;
    /// <summary>
    /// The share of an air attack after which the next one is pressed, in thousandths. It must be requested before this one ends, or the hero falls.
    /// </summary>
    private const int AirAttackFraction = 400;
    /// <summary>A skill after air attacks is pressed until the hero has landed.</summary>
    private const int LandingStart = 45, LandingEnd = 100;
    private const int PressDuration = 30;

    /// <summary>The names by which the game finds the scripts; some are abbreviated.</summary>
    private static readonly Dictionary<int, string> Names = new()
    {
        [498] = "莫萨", [499] = "凯沃", [500] = "瓦伦", [501] = "琉瑟", [502] = "塞尔", [503] = "薇丝", [504] = "渥铎", [505] = "芮珂", [506] = "罗克",
        [507] = "索维达", [508] = "塔维洛斯", [509] = "霍瑞", [510] = "瓦伦贡达", [511] = "伊卡", [512] = "娜孚", [513] = "契诺", [1001] = "罗克缇朔",
        [1002] = "罗克洛菲", [1003] = "蒙托", [1004] = "菲洛特", [1005] = "帕洛米亚", [1006] = "希沃", [1007] = "博兰卓", [1008] = "库兹",
    };

    public static TableFile Scripts(string root)
    {
        var rows = File.ReadLines(Path.Combine(root, "tools/TableMaker/Tables/duels.tsv")).Skip(1).Select(line => line.Split('\t'));
        var heroes = rows.GroupBy(row => int.Parse(row[0])).Select(hero => new XElement("Player", new XAttribute("name", Names[hero.Key]),
            ScriptsOf(hero.ToDictionary(row => row[1], row => row[3]))));
        return new TableFile("ConfigData/EvenTrick.xml", new XElement("EvenTricks", heroes) + "\n");
    }

    private static IEnumerable<XElement> ScriptsOf(Dictionary<string, string> phrases)
    {
        phrases["poke"] = phrases["string"][..2];
        for (var level = 0; level < Levels.Length; level++)
        {
            for (var setIndex = 0; setIndex < Levels[level].ScriptSets.Length; setIndex++)
            {
                var (letter, scripts) = Levels[level].ScriptSets[setIndex];
                for (var i = 0; i < scripts.Length; i++)
                {
                    var steps = Steps(scripts[i].Split(' ').Select(phrase => phrases[phrase]), Levels[level]);
                    yield return new XElement("EvenTrick", new XAttribute("id", $"{level + 1}{setIndex + 1}{i + 1}"),
                        new XAttribute("Level", Levels[level].Name), new XAttribute("type", letter),
                        steps.Select((step, i) => new XAttribute($"buttonParam{i}", step)));
                }
            }
        }
    }

    /// <summary>The button presses of several phrases in succession.</summary>
    private static List<string> Steps(IEnumerable<string> phrases, Level level)
    {
        List<string> steps = [];
        var previousSign = ' ';
        foreach (var phrase in phrases)
        {
            // After a launching attack, jump without a pause, before the opponent lands.
            if (steps.Count > 0 && previousSign is not ('^' or '\'')) Add('>', phrase[0] == '^' ? 0 : level.PhrasePause);
            foreach (Match sign in Sign().Matches(phrase))
            {
                var openingText = sign.Groups[1];
                var step = sign.Groups[2].Value[0];
                var holdText = sign.Groups[3];
                var openingPause = openingText.Success ? int.Parse(openingText.Value) * level.PhrasePause / Levels[0].PhrasePause : 0;
                var pause = openingPause + (steps.Count > 0 ? level.PressPause : level.AnnouncePause);
                // A heavy attack has thrown the opponent, so walk up again.
                if (previousSign == '=' && IsAttack(step))
                {
                    Add('>', pause);
                    pause = 0;
                }
                Add(step, pause, holdText.Success ? int.Parse(holdText.Value) : 0);
            }
        }
        return steps;

        void Add(char sign, int pause, int holdTime = 0)
        {
            if (char.IsAsciiDigit(previousSign)) pause = Math.Max(pause, TurnPause);
            var (start, end) = previousSign == '\'' ? (LandingStart, LandingEnd) : (pause, pause + PressDuration);
            steps.Add(sign switch
            {
                '>' => $"3_{pause}",
                '^' => $"1_{(previousSign == '^' ? 0 : pause)}_50",
                '\'' => $"0_{(previousSign == '^' ? JumpRiseTime : 0)}_{AirAttackFraction}",
                _ when IsAttack(sign) => $"0_{pause}_{level.AttackFraction}",
                _ => $"2_{sign - '1'}_{start}_{end + Math.Max(0, holdTime - PressDuration)}_1000",
            });
            previousSign = sign;
        }
    }

    private static bool IsAttack(char sign) => sign is '.' or '-' or '=';

    [GeneratedRegex(@"(?:\+(\d+))?([.\-='^>1-4])(?:~(\d+))?")]
    private static partial Regex Sign();
}
