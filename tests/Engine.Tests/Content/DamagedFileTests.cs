using System.IO.Compression;
using System.Text.Json;

namespace Engine.Tests;

/// <summary>A damaged file loses only its own content, and is logged.</summary>
public sealed class DamagedFileTests
{
    [Fact]
    public void Of_two_layers_with_the_same_number_only_the_first_counts()
    {
        using var folder = new ContentFolder(("Layers.txt", "8 player\n8 hero player\n9 player\n10 ground player\n"));
        using var world = new TestWorld(folder.Path);

        Assert.Equal(8, Layers.Find("player"));
        Assert.Equal(10, Layers.Find("ground"));
        Assert.Equal(-1, Layers.Find("hero"));
        Assert.True(Layers.CanCollide(8, 10));
    }

    [Theory]
    [InlineData(8, 0)]
    [InlineData(300_000, 0)]
    [InlineData(int.MaxValue, 2_000_000)]
    public void A_truncated_or_damaged_font_is_skipped(int length, int damagedIndex)
    {
        using var folder = new ContentFolder();
        var fonts = Directory.CreateDirectory(Path.Combine(folder.Path, "fonts")).FullName;
        var bytes = File.ReadAllBytes(Path.Combine(Folders.FindContent(), "fonts", "NotoSansSC-500.ttf"));
        bytes[damagedIndex] ^= 4;
        File.WriteAllBytes(Path.Combine(fonts, "Cut-500.ttf"), bytes[..Math.Min(length, bytes.Length)]);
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
    public async Task A_sound_with_a_damaged_page_is_rejected(int damagedIndex, double keptFraction, bool isIntact)
    {
        using var folder = new ContentFolder();
        using var world = new TestWorld();
        var sound = Directory.GetFiles(Path.Combine(Folders.FindContent(), "Sounds", "interface"), "*.ogg").Order().First();
        var file = File.ReadAllBytes(sound);
        if (damagedIndex != 0) file[damagedIndex < 0 ? ^-damagedIndex : damagedIndex] ^= 4;
        var path = Path.Combine(folder.Path, "hit.ogg");
        File.WriteAllBytes(path, file[..(int)(file.Length * keptFraction)]);

        Assert.Equal(isIntact, await new SoundClip { Name = "hit", File = path }.IsIntact);
        if (!isIntact) Assert.Contains("the sound hit can't be read", world.TakeError());
    }

    [Theory]
    [InlineData("a flipped bit")]
    [InlineData("a flipped bit of the sum")]
    [InlineData("a length that can't be")]
    [InlineData("a wrong length")]
    [InlineData("its end missing")]
    [InlineData("a corner without a point")]
    [InlineData("a joint too many")]
    public void A_damaged_model_file_is_logged_and_returns_null(string damage)
    {
        var file = File.ReadAllBytes(Path.Combine(Folders.FindContent(), "Models/Heroes/volt-2.glb.gz"));
        switch (damage)
        {
            case "a flipped bit": file[file.Length / 2] ^= 8; break;
            case "a flipped bit of the sum": file[^6] ^= 8; break;
            case "a length that can't be": file[^1] = 0xff; break;
            case "a wrong length": file[^4] ^= 8; break;
            case "its end missing": file = file[..^3000]; break;
            case "a corner without a point": file = WithMaxValue(file, "indices"); break;
            case "a joint too many": file = WithMaxValue(file, "JOINTS_0"); break;
        }
        using var folder = new ContentFolder();
        File.WriteAllBytes(Path.Combine(folder.Path, "hit.glb.gz"), file);
        using var world = new TestWorld(folder.Path);

        Assert.Null(Content.Model("hit"));
        Assert.StartsWith("the model hit can't be read", world.TakeError());
    }

    /// <summary>A valid model file in which the first index or joint has the highest possible value.</summary>
    private static byte[] WithMaxValue(byte[] zippedModel, string property)
    {
        using var model = new MemoryStream();
        using (var zip = new GZipStream(new MemoryStream(zippedModel), CompressionMode.Decompress)) zip.CopyTo(model);
        var bytes = model.ToArray();
        var length = BitConverter.ToInt32(bytes, 12);
        using var text = JsonDocument.Parse(bytes.AsMemory(20, length));
        var part = text.RootElement.GetProperty("meshes")[0].GetProperty("primitives")[0];
        var accessor = property == "indices" ? part.GetProperty(property) : part.GetProperty("attributes").GetProperty(property);
        var view = text.RootElement.GetProperty("accessors")[accessor.GetInt32()].GetProperty("bufferView").GetInt32();
        text.RootElement.GetProperty("bufferViews")[view].TryGetProperty("byteOffset", out var offset);
        bytes.AsSpan(20 + length + 8 + (offset.ValueKind == JsonValueKind.Number ? offset.GetInt32() : 0), 2).Fill(0xff);
        using var result = new MemoryStream();
        using (var zip = new GZipStream(result, CompressionLevel.Fastest)) zip.Write(bytes);
        return result.ToArray();
    }

    [Fact]
    public void An_unreadable_state_is_logged_with_its_line_and_the_others_remain()
    {
        using var folder = new ContentFolder(("beast.txt", """
            state   clip   frames  loop  contacts  pace
            Move    walk   34      loop  0,17      1.22
            Attack  strike 30      once  1x        -
            Dead    fall   12      once  -         -
            Fly     flap   20

            holds a hero at hand.R
            """));
        using var world = new TestWorld(folder.Path);

        Assert.Equal(["Move", "Dead"], StateTable.Of("beast")!.Rows.Keys);
        Assert.Collection(world.Errors, error => Assert.StartsWith("beast.txt(3):", error), error => Assert.StartsWith("beast.txt(5):", error));
        world.Errors.Clear();
    }
}
