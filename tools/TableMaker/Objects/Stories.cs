using System.Xml.Linq;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The screen of the story scenes: all lines of both stories, and all speakers.</summary>
public static class Stories
{
    private const string Narrator = "none";

    private static readonly (string Moment, string Position)[] Moments = [("before", "关卡前"), ("boss", "Boss前"), ("after", "关卡胜利前")];

    public static TableFile File(string root, Texts texts)
    {
        var monsterIds = ReadMonsterIds(root);
        var lines = texts.Rows("story");
        var speakers = lines.Where(line => line["side"] != Narrator).Select(line => (Side: line["side"], Name: line["speaker"])).Distinct()
            .ToLookup(speaker => speaker.Side, speaker => speaker.Name);
        return new TableFile("UIPrefabs/StoryPanel.xml", Element("Use", ("template", "Widgets/StoryScreen")).With(
        [
            .. speakers["left"].Select(name => CreateSpeaker("obj_leftHead", "left", 60, name)),
            .. speakers["right"].Select(name => CreateSpeaker("obj_rightHead", "right", -60, name)),
            .. Levels("storyInfos", "1"), .. Levels("luokeStoryInfos", "2"),
        ]) + "\n");

        IEnumerable<XElement> Levels(string field, string story) => texts.Rows("levels").Where(level => level["line"] == story)
            .Select(level => Element(field).With(Moments.Select(moment => CreateScene(level, moment)).OfType<XElement>()));

        XElement? CreateScene(Dictionary<string, string> level, (string Moment, string Position) moment)
        {
            var sceneLines = lines.Where(line =>
                line["line"] == level["line"] && line["level"] == level["index"] && line["moment"] == moment.Moment).ToArray();
            if (sceneLines.Length == 0) return null;
            var boss = moment.Moment == "boss" ? level["boss"] : null;
            return Element("stroys", ("pos", moment.Position), ("bossType", boss)).With(sceneLines.Select(CreateLine));
        }

        XElement CreateLine(Dictionary<string, string> line) => line["side"] == Narrator
            ? Element("dialogInfos", ("isPangBai", "true"), ("dialog", line["zh"]))
            : Element("dialogInfos", ("headIndex", Array.IndexOf([.. speakers[line["side"]]], line["speaker"])),
                ("isLeft", line["side"] == "left" ? "true" : null), ("dialog", line["zh"]));

        // Heroes are identified by their Chinese name, monsters by their kind. Speakers on the right face left.
        XElement CreateSpeaker(string field, string side, int x, string speaker)
        {
            var hero = texts.Rows("heroes").FirstOrDefault(row => row["zh"] == speaker);
            var (figure, name) = hero != null
                ? ("figure_" + hero["id"], speaker)
                : ("figure_monster_" + monsterIds[speaker], texts.Rows("monsters").First(row => row["type"] == monsterIds[speaker])["zh"]);
            return Element("Use", ("template", "Widgets/StoryCharacter"), ("name", field), ("side", side), ("x", x),
                ("turn", side == "right" ? -1 : null), ("figure", figure), ("text", name));
        }
    }

    /// <summary>The number of each kind of monster.</summary>
    private static Dictionary<string, string> ReadMonsterIds(string root)
        => System.IO.File.ReadLines(Path.Combine(root, "content/Models/Monsters/monsters.txt"))
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Where(words => words.Length > 1 && int.TryParse(words[0], out _))
            .ToDictionary(words => words[1], words => words[0]);
}
