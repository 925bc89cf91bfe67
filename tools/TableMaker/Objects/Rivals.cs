using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>
/// The divisions from beginner (0) to king (6): their scores, and the rivals that the game generates when there are no real players.
/// </summary>
public static class Rivals
{
    /// <summary>The starting score of each division, and one past the last. A new player has 1000.</summary>
    private static readonly int[] DivisionScores = [0, 1100, 1300, 1600, 2000, 2500, 3100, 4000];

    /// <summary>From division 4 on, a win gives fewer points than a defeat costs, except in a winning streak.</summary>
    private static readonly (int WinPoints, int DefeatPoints)[] ScoreChanges = [(25, 5), (22, 10), (20, 14), (18, 18), (16, 20), (15, 22), (14, 24)];

    /// <summary>
    /// The player level that is an even match for each division's rivals; players usually reach the division slightly later. In these battles, a team
    /// of three counts for that much more than a single hero.
    /// </summary>
    private static readonly int[] FairLevels = [8, 12, 17, 25, 33, 43, 54];
    private const double TeamFactor = 1.4;

    /// <summary>The lowest and highest stars of the rivals' heroes in each division.</summary>
    private static readonly (int MinStars, int MaxStars)[] Stars = [(2, 2), (2, 3), (3, 3), (3, 4), (4, 4), (4, 5), (5, 5)];

    /// <summary>
    /// The AI levels of the rivals, from 1 to 4, each with its upper limit for a random number from 0 to 99; then the same for players in a winning
    /// streak. Level 0, a beginner's, has no skills to show.
    /// </summary>
    private static readonly (string AiLevels, string AiLimits, string HarderAiLevels, string HarderAiLimits)[] AiLevels =
    [
        ("1", "99", "1", "99"), ("1", "99", "1,2", "49,99"), ("1,2", "59,99", "2", "99"), ("1,2,3", "29,79,99", "2,3", "39,99"),
        ("2,3", "49,99", "3,4", "69,99"), ("2,3,4", "19,69,99", "3,4", "39,99"), ("3,4", "49,99", "4", "99"),
    ];

    /// <summary>The chance in percent that a rival fights dirty, by division. At most two do in a run of the game.</summary>
    private static readonly int[] DirtyFighterRates = [0, 0, 0, 2, 4, 6, 8];

    private static readonly int[] Medals = [0, 50, 100, 200, 300, 400, 600];

    /// <summary>Arena ranks with a reward for first reaching them. The top three can't be challenged.</summary>
    private static readonly int[] RewardedRanks = [9000, 5000, 3000, 2000, 1000, 500, 200, 100, 50, 20, 10, 8, 6, 4];

    /// <summary>Players choose their own names, so these aren't translated.</summary>
    private const string Names = "Mokka,Tinker7,LanternKid,Ola_B,NightTram,Pepperoni,Juno3,SleepyOtter,TwoLeftFeet,Bramble,KioskKing,Rainboots,"
        + "Miso,Dot.,Captain Nap,Zuzu,OneMoreTry,Wobble,TeaAtFive,Gravel,Yuki88,LostGlove,Pim,BigSpoon,Harbor9,Noodle Ace,Umbra,Tock,FreshSocks,"
        + "Marlo,QuietStorm,Biscuit,Vera K,LateAgain,Moss,Tumble,RedKite,Hugo_11,SoftPunch,Ninety";

    public static XElement All() => Element("PVPHelper", ("nickNames", Names),
        ("divisionPowerArry", string.Join(',', FairLevels.Select(level => 100 * Curve.Round(TeamFactor * Curve.Power(level) / 100))))).With(
    [
        .. Divisions(), .. ScoreChanges.Select((change, division) => Element("divisionRewards", ("division", division)).With(
            Element("normal", ("baseNum", change.WinPoints), ("rangeNum", 3)), Element("fail", ("baseNum", change.DefeatPoints), ("rangeNum", 3)))),
        .. AiLevels.Select((row, division) => Element("powerBrainLevels", ("division", division), ("pvpBrainLevels", row.AiLevels),
            ("pvpBrainPercent", row.AiLimits), ("punishmentLevel", row.HarderAiLevels), ("punishmentPercent", row.HarderAiLimits))),
        .. DirtyFighterRates.Select((percent, division) => Element("wretchedRates", ("division", division), ("rate", percent))),
        .. Stars.Select((stars, division) => Heroes("powerLevelPlayers", division, stars.MinStars, stars.MaxStars)),
        Heroes("leitaiCaiPlayer", division: 0, minStars: 2, maxStars: 4),
        .. Enumerable.Range(0, 4).Select(level => Element("powerAttributes", ("powerLevel", level), ("attribureAdd", 0.05 * level))),
        .. Medals.Select((medals, division) => Element("divisionAwards", ("division", division), ("addXunZhang", medals))),
        .. RewardedRanks.Select((rank, i) => Element("rankOverRewards", ("RankNum", rank),
            ("rewardStr", $"{Medal}_{20 * (i + 1)};" + (rank <= 100 ? $"{PremiumTicket}_1" : $"{Gold}_{5000 * (i + 1)}")))),
    ]);

    private static IEnumerable<XElement> Divisions() => Enumerable.Range(0, Stars.Length).Select(division => Element("divisionScores",
        ("division", division), ("lowerLimit", DivisionScores[division]), ("upperLimit", DivisionScores[division + 1] - 1)));

    /// <summary>All heroes in this range of stars, with equal chances.</summary>
    private static XElement Heroes(string field, int division, int minStars, int maxStars)
    {
        int[] heroes = [.. Tables.Heroes.All.Where(hero => hero.Stars >= minStars && hero.Stars <= maxStars).Select(hero => hero.Id).Order()];
        return Element(field, ("division", division), ("rolesIds", string.Join(',', heroes)),
            ("rate", string.Join(',', heroes.Select((_, i) => Curve.Round(100.0 * (i + 1) / heroes.Length)))));
    }
}
