using System.Xml.Linq;
using TableMaker.Tables;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>Which level each chapter is fought in, and how strong its monsters are.</summary>
public static class LevelRows
{
    private const int LevelsOfAPage = 5;

    public static TableFile File() => ObjectFile.File("LevelRows", Element("LevelSaver").With(
        [.. Rows("levelConfigs", "F", StoryLine.Feyn), .. Rows("levelConfigForLuoke", "R", StoryLine.Rok)]));

    private static IEnumerable<XElement> Rows(string field, string name, StoryLine line) => line.Easy.Select((level, place) => Element(field,
        ("levelName", name + place), ("enemyLevel", level), ("enemyLevelHard", line.Hard[place]), ("enemyBuffLevel", 1 + place / LevelsOfAPage)));
}
