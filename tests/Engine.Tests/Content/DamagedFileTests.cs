namespace Engine.Tests;

/// <summary>A damaged file costs what is in it, and a line in the log.</summary>
public sealed class DamagedFileTests
{
    [Fact]
    public void Of_two_layers_with_one_number_the_second_is_missing()
    {
        using var folder = new ContentFolder(("Layers.txt", "8 player\n8 hero player\n9 player\n10 ground player\n"));
        using var world = new TestWorld(folder.Path);

        Assert.Equal((8, 10, -1), (Layers.Find("player"), Layers.Find("ground"), Layers.Find("hero")));
        Assert.True(Layers.Meet(8, 10));
    }

    [Theory]
    [InlineData(8)]
    [InlineData(200)]
    [InlineData(300_000)]
    public void A_font_cut_short_is_left_out(int length)
    {
        using var folder = new ContentFolder();
        var fonts = Directory.CreateDirectory(Path.Combine(folder.Path, "fonts")).FullName;
        var whole = File.ReadAllBytes(Path.Combine(Folders.FindContent(), "fonts", "NotoSansSC-500.ttf"));
        File.WriteAllBytes(Path.Combine(fonts, "Cut-500.ttf"), whole[..length]);
        File.Copy(Path.Combine(Folders.FindContent(), "fonts", "SairaSemiCondensed-700.ttf"), Path.Combine(fonts, "Saira-700.ttf"));
        using var world = new TestWorld(folder.Path);

        Assert.Equal("雷", Fonts.FindMissing("A雷"));
        Assert.StartsWith("the font Cut-500.ttf can't be read", world.TakeError());
    }

    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(2000, 1, false)]
    [InlineData(-40, 1, false)]
    [InlineData(0, 0.7, false)]
    public async Task A_sound_is_whole_when_all_its_pages_are(int hit, double kept, bool isWhole)
    {
        using var folder = new ContentFolder();
        using var world = new TestWorld();
        var sound = Directory.GetFiles(Path.Combine(Folders.FindContent(), "Sounds", "interface"), "*.ogg").Order().First();
        var file = File.ReadAllBytes(sound);
        if (hit != 0) file[hit < 0 ? ^-hit : hit] ^= 4;
        var path = Path.Combine(folder.Path, "hit.ogg");
        File.WriteAllBytes(path, file[..(int)(file.Length * kept)]);

        Assert.Equal(isWhole, await new SoundClip { Name = "hit", File = path }.IsWhole);
        if (!isWhole) Assert.Contains("the sound hit can't be read", world.TakeError());
    }
}
