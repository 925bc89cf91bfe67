using System.Xml.Linq;
using TableMaker.Tables;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>Rewards and duel tables that belong to the player's profile.</summary>
public static class Profile
{
    private const int PalomiaPiece = 1055;

    /// <summary>The values that duel cards raise, with their pictures. Critical hits are missing, as duels have none.</summary>
    private static readonly (int FirstId, string Kind, string Icon)[] DuelStats =
    [
        (1, "血量上限", "stat_life"), (4, "攻击力增幅", "stat_attack"), (7, "防御力增幅", "stat_defence"), (16, "连胜宝箱奖励增幅", "gold"),
    ];

    /// <summary>The three cards for each of these values: better ones are rarer.</summary>
    private static readonly (double Bonus, int Weight, int Quality)[] DuelCardGrades = [(0.15, 60, 3), (0.25, 30, 2), (0.4, 10, 1)];

    /// <summary>
    /// The AI levels of duel rivals, from a beginner's 0 to a champion's 4, one row for every three wins. Within a row, each win makes the easier
    /// level rarer.
    /// </summary>
    private static readonly (int Easier, int Harder)[] DuelAiLevels = [(0, 0), (0, 1), (2, 3), (3, 4)];

    public static TableFile File(Texts texts) => ObjectFile.File("Profile",
        Element("DataManager", ("levelOfFinal", string.Join(',', Enumerable.Range(0, Stages.FinalLevels + 1).Select(stage => stage / 4 - 1))),
            ("listJueDouDiffcut", string.Join(',', Enumerable.Range(0, 12).Select(wins => Cells.Text(0.8 + 0.1 * wins)))),
            // Hours until the next free plain draw: enough for one in each play session.
            ("freeNormalCD", 4),
            ("timeDifficult", string.Join(',', Laboratory.TrialCosts.Select(static use => use.Minutes))),
            ("devicesAdditiveAttrWeight", Devices.ExtraWeights), ("ActiveGoal", Missions.BoxPoints),
            ("SegementReward", Mails.SeasonRewards), ("vipLessRMB", VipLevels.RequiredPayments), ("totalTaskNumPerDay", Tasks.PerDay),
            // The end of the spring sale, and a placeholder for the server's time.
            ("Springtime", "2027-03-21 00:00:00"), ("Servetime", "2000-01-01 00:00:00"))
        .With(
        [
            HeroGift("剧情", 15, 509), HeroGift("剧情", 25, 508), HeroGift("无尽", 60, 498), HeroGift("无尽", 100, 504),
            .. EliteTasks(texts), .. BossRewards(), .. Enumerable.Range(0, Stages.FinalLevels + 1).Select(FinalRival),
            .. DuelCards(), .. DuelRewards(), .. DuelAis(),
            .. PointConfigs.All(), .. Missions.File(texts), .. Mails.File(texts), .. Letters.All(texts),
            .. Activities.All(), .. Expeditions.All(texts),
            .. SignIns.SevenDays(), .. SignIns.PartnerShop(), .. SignIns.Anniversary(), .. SignIns.DefaultMonth(), .. VipLevels.All(texts),
            .. Tasks.Daily(), .. Tasks.Achievements(),
            new XElement("With", Rivals.All()), Element("ResourcePool", ("name", "fightPool")),
        ]));

    private static XElement HeroGift(string mode, int passedLevels, int hero) => new("lumaronRewards",
        Element("lumaronReward", ("gameMode", mode), ("passChapter", passedLevels), ("itemId", hero), ("num", 1)));

    /// <summary>The long tasks of the second story line: its pages, then its bosses, on easy and hard.</summary>
    private static IEnumerable<XElement> EliteTasks(Texts texts)
    {
        (string? Boss, int Goal, bool Hard)[] tasks =
        [
            (null, 5, false), ("Tavelos", 2, false), (null, 10, false), ("VaelSylth", 2, false), (null, 20, false),
            (null, 10, true), ("ZorHulvarBoss", 3, true), ("EvilMorvane", 3, true),
        ];
        return tasks.Select((task, i) => new XElement("eliteTask", Element("eliteTaskInfo", ("index", i),
            ("goalType", task.Boss == null ? "PassChapter" : "BossMultiple"), ("enemyType", task.Boss), ("isDifficult", task.Hard ? "true" : null),
            (task.Boss == null ? "passChapter" : "killCount", task.Goal), ("taskContent", texts.Misc($"task.{i}").Chinese),
            ("commonReward", $"{Gold}_{10000 * (i + 1)},{Iron}_{20 + 10 * i}"),
            ("specailReward", $"{Diamond}_{40 + 20 * i},{LargeBook}_{1 + i / 2}"))));
    }

    private static IEnumerable<XElement> BossRewards() => Enumerable.Range(0, LevelGoals.BossRuns.Length).Select(difficulty =>
        new XElement("bossChallengeRewards", Reward(DestinyStone, 1 + difficulty, 1), Reward(Iron, 10 + 5 * difficulty, 1),
            Reward(MediumBook, 1 + difficulty, 0.5)));

    private static XElement Reward(int item, int count, double rate) =>
        new("rewards", Element("rateRewards", ("itemId", item), ("minNum", count), ("maxNum", count), ("rate", rate)));

    /// <summary>Higher levels deal more damage. Their health stays the same, or the last levels would take five minutes each.</summary>
    private static XElement FinalRival(int stage)
        => new("finalAddtin", Element("additinInfo", ("attrAddition", 1), ("addiPercent", 1.7 + 0.015 * stage)));

    private static IEnumerable<XElement> DuelCards() => DuelStats.SelectMany(stat => DuelCardGrades.Select((card, grade) =>
        Element("listJueDouPropty", ("id", stat.FirstId + grade), ("curAttrAdd", stat.Kind), ("addNum", card.Bonus),
            ("weight", card.Weight), ("iconName", stat.Icon), ("quality", card.Quality))));

    /// <summary>Every third win gives pieces of Palomia.</summary>
    private static IEnumerable<XElement> DuelRewards() => Enumerable.Range(1, 12).Select(wins =>
    {
        var extraReward = wins % 3 == 0 ? $"{Diamond}_{5 * wins},{PalomiaPiece}_{wins}" : $"{SmallBook}_{wins}";
        return Element("listJueDouRewards", ("JueDouID", wins), ("rewards", $"{Gold}_{500 * wins},{extraReward}"));
    });

    private static IEnumerable<XElement> DuelAis() => Enumerable.Range(0, 12).Select(wins =>
    {
        var (easier, harder) = DuelAiLevels[wins / 3];
        return Element("listJueDouAIs", ("id", wins)).With(Element("listBains", ("curBrain", easier), ("weight", 3 - wins % 3)),
            Element("listBains", ("curBrain", harder), ("weight", 1 + wins % 3)));
    });
}
