using System.Xml.Linq;
using TableMaker.Tables;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The goals of the levels in all modes.</summary>
public static class LevelGoals
{
    /// <summary>The boss of each difficulty in the boss challenge, and the player level that is an even match.</summary>
    public static readonly (string Boss, int FairLevel)[] BossRuns =
        [("Drommok", 10), ("Fennrask", 16), ("Zorcrennith", 26), ("HyperDrevonBoss", 36), ("Morvane", 46)];

    /// <summary>Two bosses for each day's element trial: all elements on Sunday, then light, dark, wind, water, fire and earth.</summary>
    private static readonly string[] ElementBosses =
    [
        "EvilMorvane", "SkullVaskol", "EsmetDrevon", "Tolvek", "Morvane", "Tavelos", "ZorKelb", "Sorvida", "VaelSylth", "HyperDrevonBoss",
        "ZorHulvarBoss", "Zorcrennith", "BrakmorBoss", "Drommok",
    ];

    /// <summary>The bosses of the team stages, which two heroes fight together.</summary>
    private static readonly string[] TeamBosses = ["Tavelos", "ZorTobrakBoss", "ZorDruskBoss", "ZorSylth", "VaelSylth", "EvilMorvane"];

    /// <summary>The bosses that the screens of both modes show before the fight.</summary>
    public static IEnumerable<string> ShownBosses => ElementBosses.Union(TeamBosses);

    /// <summary>The bosses on every tenth floor of the tower.</summary>
    private static readonly string[] TowerBosses =
    [
        "ZorKelb", "Sorvida", "Drommok", "Fennrask", "Zorcrennith", "HyperDrevonBoss", "ZorHulvarBoss", "BrakmorBoss", "ZorDruskBoss",
        "ZorSylth", "Tavelos", "Morvane",
    ];

    /// <summary>The number of monsters in each level of the final trial. A level takes a minute or two, as there are twenty of them.</summary>
    private const int MonstersPerTrial = 16;

    /// <summary>In the first two weeks, the recommended power is lower: a share of the power that matches the monsters.</summary>
    private static readonly double[] EarlyPowerFactors =
        [0.88, 0.88, 0.88, 0.85, 0.85, 0.88, 0.82, 0.88, 0.92, 0.86, 0.91, 1, 0.97, 0.97, 0.98, 0.93, 0.95, 0.94, 0.95];

    /// <summary>The number of monsters that ends an experience, gold or crystal run before its time is up.</summary>
    private const int MonstersPerRun = 40;

    /// <summary>Special goals, by level and difficulty, for levels about reaching, surviving or defending something.</summary>
    private static readonly Dictionary<string, Func<bool, XElement[]>> SpecialGoals = new()
    {
        ["F23"] = isHard => [Goal("Rechive"), Time(isHard ? 330 : 300)],
        ["R1"] = _ => [Goal("EnemyWaveMutiple", "waveMutiple", 8)],
        ["R16"] = _ => [Goal("Rechive")],
    };

    /// <summary>The time limit of the tower's battles.</summary>
    private const int FloorSeconds = 300;

    /// <summary>The worlds whose levels use the music "battle_deep".</summary>
    private static readonly string[] WorldsWithDeepMusic = ["jungle", "ice", "drowned", "star"];

    public static TableFile File(string root, Texts texts)
    {
        var feyn = texts.Rows("levels").Where(row => row["line"] == "1").ToArray();
        var rok = texts.Rows("levels").Where(row => row["line"] == "2").ToArray();
        return ObjectFile.File("LevelGoals", Element("LevelGoalManager", ("duel_bgfight", "music/pvp")).With(
        [
            .. MapButtons("levelItemInfor", feyn, levelNumber => Math.Min(14 + levelNumber, 25)),
            .. MapButtons("levelItemInforLuoke", rok, _ => 20),
            .. StoryLevels(root, "levelInfors", "F", feyn, StoryLine.Feyn.EasyLevels, isHard: false),
            .. StoryLevels(root, "levelInforsHard", "F", feyn, StoryLine.Feyn.HardLevels, isHard: true),
            .. StoryLevels(root, "levelInforsLuoke", "R", rok, StoryLine.Rok.EasyLevels, isHard: false),
            .. StoryLevels(root, "levelHardInforsLuoke", "R", rok, StoryLine.Rok.HardLevels, isHard: true),
            .. StarGoals("levelStarsInfors", feyn.Length, difficulty: 0), .. StarGoals("levelStarsInforsHard", feyn.Length, difficulty: 1),
            .. StarGoals("levelStarsInforsLuoke", rok.Length, difficulty: 0), .. StarGoals("levelHardStarsInforsLuoke", rok.Length, difficulty: 1),
            .. BossRuns.Select(run => BossLevel("levelInforsBoss", TrainedPower(run.FairLevel), "battle_city", run.Boss)),
            .. BossRuns.Select((_, i) => Element("levelStarsInforsBoss").With(Time(240 - 15 * i), Life(0.3 + 0.1 * i))),
            .. TeamBosses.Select((boss, i) => BossLevel("levelInfosAider", Curve.RecommendedPower(Stages.TeamLevel(i)), "battle_city", boss)),
            .. Enumerable.Range(1, Stages.TowerFloors).Select(Floor),
            .. ElementBosses.Select(boss => BossLevel("levelElement", PowerAtOpening(8), "battle_deep", boss)),
            Level("levelInforsGather", PowerAtOpening(8), "battle_city").With(Kills(MonstersPerRun)),
            // The whole team fights, and those behind the first hero have less than half of the first one's power.
            .. Enumerable.Range(0, Stages.FinalLevels).Select(_ =>
                Level("levelInfosFinal", PowerAtOpening(8), "battle_city").With(Kills(MonstersPerTrial))),
        ]));
    }

    /// <summary>The map pictures, and the progress on normal difficulty that opens each hard level.</summary>
    private static IEnumerable<XElement> MapButtons(string field, Dictionary<string, string>[] levels, Func<int, int> hardUnlockLevel) =>
        levels.Select((level, index) => Element(field, ("levelSpriteName", StoryLine.IsBoss(index) ? "node_boss" : "node"),
            ("levelName", level["zh"]), ("worldSpriteName", "view_" + level["place"]),
            ("rewardPieceName_easy", $"item_{Stages.PieceAt(index)}"), ("rewardPieceName_hard", $"item_{Stages.PieceAt(index)}"),
            ("unLockEasyLv_hardMode", hardUnlockLevel(index + 1))));

    private static IEnumerable<XElement> StoryLevels(
        string root, string field, string levelPrefix, Dictionary<string, string>[] levels, int[] monsterLevels, bool isHard)
    {
        return levels.Select((level, index) =>
        {
            var music = WorldsWithDeepMusic.Contains(level["place"]) ? "battle_deep" : "battle_city";
            var power = Curve.RecommendedPower(monsterLevels[index]);
            var isEarly = levelPrefix == "F" && !isHard && index < EarlyPowerFactors.Length;
            if (isEarly) power = 50 * Curve.Round(EarlyPowerFactors[index] * power / 50);
            // Some levels in between also end with a boss, without costing more.
            if (level["boss"] != "-") return BossLevel(field, power, music, level["boss"], costsDouble: StoryLine.IsBoss(index));
            return Level(field, power, music).With(GoalsWithoutBoss(levelPrefix + index));
        });

        XElement[] GoalsWithoutBoss(string level) => SpecialGoals.TryGetValue(level, out var createGoals)
            ? createGoals(isHard)
            : [Kills(MonsterCount.Of(root, level, isHard))];
    }

    /// <summary>
    /// Two star goals for each level, which repeat every five levels; hard levels demand more. F23 allows more time, because its road is long.
    /// </summary>
    private static IEnumerable<XElement> StarGoals(string field, int count, int difficulty) => Enumerable.Range(0, count).Select(index =>
        Element(field).With((index % 5) switch
        {
            0 => [Life(0.5 + 0.2 * difficulty), Combo(15 + 5 * difficulty)],
            1 => [Time(210 - 20 * difficulty), NoDeaths()],
            2 => [Combo(25 + 5 * difficulty), Life(0.6 + 0.2 * difficulty)],
            3 => [NoDeaths(), Time(index == 23 ? 240 + 30 * difficulty : 200 - 20 * difficulty)],
            _ => new[] { NoDeaths(), Time(240 - 20 * difficulty) },
        }));

    private static XElement Floor(int floor)
    {
        var power = Curve.RecommendedPower(Stages.TowerLevel(floor));
        var level = floor % 10 == 0
            ? BossLevel("levelEndless", power, "battle_deep", TowerBosses[floor / 10 - 1])
            : Level("levelEndless", power, "battle_deep").With(Kills(12));
        return level.With(Time(FloorSeconds));
    }

    private static XElement Level(string field, int power, string music)
        => Element(field, ("level_bgfight", "music/" + music), ("RecommendPower", power));

    /// <summary>A level that is won by defeating a boss. Most of them cost twice the stamina.</summary>
    private static XElement BossLevel(string field, int power, string music, string boss, bool costsDouble = true)
        => Element(field, ("chapterType", costsDouble ? "BossChapter" : null),
            ("level_bgfight", "music/" + music), ("boss_bgfight", "music/boss"), ("RecommendPower", power)).With(Boss(boss));

    /// <summary>The recommended power where monsters follow the player's level: that at which the mode opens.</summary>
    private static int PowerAtOpening(int openingLevel) => 50 * Curve.Round(0.8 * Curve.Power(openingLevel) / 50);

    /// <summary>The power of a player at that level who upgrades every evening.</summary>
    private static int TrainedPower(int level) => 50 * Curve.Round(1.25 * Curve.Power(level) / 50);

    private static XElement Goal(string kind, string? field = null, object? value = null) =>
        field == null ? Element("levelGoals", ("chapterGoalType", kind)) : Element("levelGoals", ("chapterGoalType", kind), (field, value));

    private static XElement Kills(int count) => Goal("EnemyKillCnt", "enemyKillCnt", count);
    private static XElement Boss(string boss) => Goal("BossMutiple").With(Element("enemyGoal", ("enmeyType", boss), ("enemyMount", 1)));
    private static XElement Time(int seconds) => Goal("TimeLimit", "limitTm", seconds);
    private static XElement Life(double fraction) => Goal("HpHave", "hpSurplus", fraction);
    private static XElement Combo(int count) => Goal("Combo", "comboCount", count);
    private static XElement NoDeaths() => Goal("NoDead");
}
