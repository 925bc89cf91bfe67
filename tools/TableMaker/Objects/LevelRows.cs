using System.Xml.Linq;
using TableMaker.Tables;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The level file of each chapter, and the strength of its monsters.</summary>
public static class LevelRows
{
    private const int LevelsPerPage = 5;
    /// <summary>The flat arenas for battles between heroes, one per place.</summary>
    private const int Arenas = 9;
    /// <summary>The number of levels for each kind of resource run; each battle uses one of them at random.</summary>
    private const int FieldsOfAKind = 3;
    private const int Elements = 14;
    private const int TopLevel = 60;
    private const int RunSeconds = 180;

    public static TableFile File() => ObjectFile.File("LevelRows", Element("LevelSaver").With(
        [
            .. Rows("levelConfigs", "F", StoryLine.Feyn), .. Rows("levelConfigForLuoke", "R", StoryLine.Rok),
            .. Composed("levelConfigsForBoss", "B", LevelGoals.BossRuns.Length, run => LevelGoals.BossRuns[run].FairAt),
            .. Composed("levelConfigsForExperience", "X", FieldsOfAKind, _ => 1), .. Composed("levelConfigsForGold", "G", FieldsOfAKind, _ => 1),
            .. Composed("levelConfigsForCrystal", "C", FieldsOfAKind, _ => 1), .. Composed("levelConfigsForEquip", "T", Stages.TeamStages, Stages.TeamLevel),
            .. Composed("levelConfigForEndless", "E", Stages.TowerFloors, floor => Stages.TowerLevel(floor + 1), 1),
            .. Composed("levelConfigForElement", "L", Elements, _ => 1), .. Composed("levelConfigForFinalChallenge", "Z", Stages.FinalLevels, _ => 1),
            .. Rows("levelConfigForActivity", "F", StoryLine.Feyn).Take(Stages.EventLevels),
            // A level for developers only.
            Element("levelConfigForActivity", ("levelName", "W0"), ("enemyLevel", 1), ("enemyBuffLevel", 1)),
            Element("expeditionLevelConfigs", ("levelIndexs", string.Join(',', Enumerable.Range(0, StoryLine.Feyn.Easy.Length)))).With(
                [.. Rows("levelConfigs", "F", StoryLine.Feyn)]),
            Element("With").With(Element("InstanceZoneManager", ("experienceTime", RunSeconds)).With([.. Enumerable.Range(1, TopLevel).Select(level =>
                Element("experienceConfigs", ("playerMinLevel", level), ("playerMaxLevel", level),
                    ("enemyLevel", Stages.ResourceRunLevel(level)), ("reward", Stages.FullExperience(level))))])),
            .. Enumerable.Range(0, Arenas).Select(arena => Element("levelConfigsForPVP", ("levelName", $"P{arena}"), ("enemyLevel", 1), ("enemyBuffLevel", 1))),
        ]));

    private static IEnumerable<XElement> Composed(string field, string name, int count, Func<int, int> level, int first = 0) => Enumerable.Range(0, count)
        .Select(i => Element(field, ("levelName", name + (first + i)), ("enemyLevel", level(i)),
            ("enemyLevelHard", level(i)), ("enemyBuffLevel", 1 + 4 * i / count)));

    private static IEnumerable<XElement> Rows(string field, string name, StoryLine line) => line.Easy.Select((level, place) => Element(field,
        ("levelName", name + place), ("enemyLevel", level), ("enemyLevelHard", line.Hard[place]), ("enemyBuffLevel", 1 + place / LevelsPerPage)));
}
