using System.Xml.Linq;

namespace LevelMaker;

/// <summary>The files created from one text: the level, and its hard version if the text has lines for only one of them.</summary>
public static class LevelFiles
{
    public const string HardSuffix = "-hard";

    public static IEnumerable<(string Name, byte[] Bytes)> Of(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var lines = File.ReadAllLines(file);
        yield return (name, Serialize(name, lines, isHard: false));
        if (lines.Any(static line => line.Split(' ')[0] is "hard" or "easy")) yield return (name + HardSuffix, Serialize(name, lines, isHard: true));
    }

    /// <summary>Every level of the game.</summary>
    public static IEnumerable<(string Name, byte[] Bytes)> All(string contentFolder)
    {
        var folder = Path.Combine(contentFolder, "Levels");
        var goals = XElement.Load(Path.Combine(contentFolder, "Objects", "LevelGoals.xml"));
        return Directory.GetFiles(folder, "*.txt").Order().SelectMany(Of)
            .Concat(new LevelComposer(Path.Combine(folder, "composed", "pieces.txt")).ComposeLevels(goals)
                .Select(static level => (level.Name, Serialize(level.Name, level.Lines, isHard: false))));
    }

    /// <summary>Levels that aren't the same bytes after reading and writing their file again: a record has lost or changed data.</summary>
    public static IEnumerable<string> FindDamaged(string contentFolder)
        => Directory.GetFiles(Path.Combine(contentFolder, "Segments"), "*.bytes")
            .Where(static file => !SurvivesRoundTrip(File.ReadAllBytes(file))).Select(Path.GetFileNameWithoutExtension).Order()!;

    public static byte[] Serialize(string name, string[] lines, bool isHard) => DataSerializer.Serialize(new LevelText(name, lines, isHard).Segment);

    private static bool SurvivesRoundTrip(byte[] bytes)
    {
        try
        {
            return DataSerializer.Deserialize<Segment>(bytes) is { } level && DataSerializer.Serialize(level).SequenceEqual(bytes);
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }
}
