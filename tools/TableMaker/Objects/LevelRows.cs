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
    private const int ArenaCount = 9;
    /// <summary>The number of levels for each kind of resource run; each battle uses one of them at random.</summary>
    private const int LevelsPerRun = 3;
    private const int ElementTrialCount = 14;
    private const int TopLevel = 60;
    private const int RunSeconds = 180;

    public static TableFile File() => ObjectFile.File("LevelRows", Element("LevelSaver").With(
        [
            .. StoryRows("levelConfigs", "F", StoryLine.Feyn), .. StoryRows("levelConfigForLuoke", "R", StoryLine.Rok),
            .. ComposedRows("levelConfigsForBoss", "B", LevelGoals.BossRuns.Length, run => LevelGoals.BossRuns[run].FairLevel),
            .. ComposedRows("levelConfigsForExperience", "X", LevelsPerRun, _ => 1),
            .. ComposedRows("levelConfigsForGold", "G", LevelsPerRun, _ => 1),
            .. ComposedRows("levelConfigsForCrystal", "C", LevelsPerRun, _ => 1),
            .. ComposedRows("levelConfigsForEquip", "T", Stages.TeamStages, Stages.TeamLevel),
            .. ComposedRows("levelConfigForEndless", "E", Stages.TowerFloors, floor => Stages.TowerLevel(floor + 1), firstNumber: 1),
            .. ComposedRows("levelConfigForElement", "L", ElementTrialCount, _ => 1),
            .. ComposedRows("levelConfigForFinalChallenge", "Z", Stages.FinalLevels, _ => 1),
            .. StoryRows("levelConfigForActivity", "F", StoryLine.Feyn).Take(Stages.EventLevels),
            // A level for developers only.
            Element("levelConfigForActivity", ("levelName", "W0"), ("enemyLevel", 1), ("enemyBuffLevel", 1)),
            Element("expeditionLevelConfigs", ("levelIndexs", string.Join(',', Enumerable.Range(0, StoryLine.Feyn.EasyLevels.Length)))).With(
                StoryRows("levelConfigs", "F", StoryLine.Feyn)),
            Element("With").With(Element("InstanceZoneManager", ("experienceTime", RunSeconds)).With(
                Enumerable.Range(1, TopLevel).Select(ExperienceRun))),
            .. Enumerable.Range(0, ArenaCount).Select(arena =>
                Element("levelConfigsForPVP", ("levelName", $"P{arena}"), ("enemyLevel", 1), ("enemyBuffLevel", 1))),
        ]));

    private static XElement ExperienceRun(int playerLevel) => Element("experienceConfigs",
        ("playerMinLevel", playerLevel), ("playerMaxLevel", playerLevel),
        ("enemyLevel", Stages.ResourceRunLevel(playerLevel)), ("reward", Stages.FullExperience(playerLevel)));

    /// <summary>The levels of a mode. Where monsters follow the player's level, theirs is 1.</summary>
    private static IEnumerable<XElement> ComposedRows(string field, string levelPrefix, int count, Func<int, int> monsterLevel, int firstNumber = 0)
        => Enumerable.Range(0, count).Select(i => Element(field,
            ("levelName", levelPrefix + (firstNumber + i)),
            ("enemyLevel", monsterLevel(i)), ("enemyLevelHard", monsterLevel(i)), ("enemyBuffLevel", 1 + 4 * i / count)));

    private static IEnumerable<XElement> StoryRows(string field, string levelPrefix, StoryLine line)
        => line.EasyLevels.Select((easyLevel, index) => Element(field,
            ("levelName", levelPrefix + index),
            ("enemyLevel", easyLevel), ("enemyLevelHard", line.HardLevels[index]), ("enemyBuffLevel", 1 + index / LevelsPerPage)));
}
