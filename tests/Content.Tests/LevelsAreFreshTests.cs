using Engine.Tests;

namespace Game.Tests;

public sealed class LevelsAreFreshTests
{
    [Fact]
    public void The_levels_match_the_output_of_the_level_maker()
    {
        using var world = new TestWorld(Folders.FindContent());
        var content = Engine.Content.Folder;
        var levels = LevelMaker.LevelFiles.All(content).ToArray();
        Assert.NotEmpty(levels);
        var outdatedLevels = levels.Where(level => Path.Combine(content, "Segments", level.Name + ".bytes") is var file
            && (!File.Exists(file) || !File.ReadAllBytes(file).SequenceEqual(level.Bytes))).Select(level => level.Name);
        Assert.Equal([], outdatedLevels);
    }

    [Fact]
    public void Every_level_file_can_be_read_and_written_unchanged()
    {
        using var world = new TestWorld(Folders.FindContent());
        Assert.Equal([], LevelMaker.LevelFiles.FindDamaged(Engine.Content.Folder));
    }
}
