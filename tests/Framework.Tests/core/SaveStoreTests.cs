namespace Game.Tests;

public sealed class SaveStoreTests
{
    [Theory]
    [InlineData("")]
    [InlineData("a")]
    [InlineData("ab")]
    [InlineData("abc")]
    [InlineData("光之巨人_3,0;😀")]
    public void Encoded_texts_are_printable_and_can_be_decoded(string text)
    {
        var encoded = MD5Code.Encode(text);

        Assert.Equal((4 * System.Text.Encoding.UTF8.GetByteCount(text) + 2) / 3, encoded.Length);
        Assert.All(encoded, character => Assert.InRange(character, ' ', '~'));
        Assert.Equal(text, MD5Code.Decode(encoded));
    }

    [Fact]
    public void The_encoding_uses_six_bits_per_character()
    {
        var encoded = MD5Code.Encode("abc");
        var zero = MD5Code.Encode("\0")[0];
        Assert.Equal([24, 22, 9, 35], encoded.Select(character => character - zero));
    }

    [Fact]
    public void Missing_or_non_numeric_values_return_the_default()
    {
        using var world = new TestWorld();
        UPlayerUtils.Save("int", 5);
        UPlayerUtils.Save("text", "abc");
        UPlayerUtils.Save("float", 1 / 3f);

        Assert.Equal("5", UPlayerUtils.GetString("int", ""));
        Assert.Equal(5, UPlayerUtils.GetFloat("int", 0));
        Assert.Equal(7, UPlayerUtils.GetInt("text", 7));
        Assert.Equal("0.3333333", UPlayerUtils.GetString("float", ""));
        Assert.Equal(7, UPlayerUtils.GetInt("never", 7));
        Assert.Equal(0.123456789f, UPlayerUtils.GetFloat("never", 0.123456789f));
        Assert.Equal("", UPlayerUtils.GetString("never", ""));

        UPlayerUtils.DeleteKey("int");
        Assert.False(UPlayerUtils.HasKey("int"));
        Assert.Equal(1, UPlayerUtils.GetInt("int", 1));
        UPlayerUtils.Save("int", 5);
        Assert.Equal(5, UPlayerUtils.GetInt("int", 1));
    }

    [Fact]
    public void Saved_values_persist_even_if_the_device_id_changes()
    {
        var data = Directory.CreateTempSubdirectory("saves").FullName;
        using (var world = new TestWorld(data: data))
        {
            World.Reset(new WorldServices { DataFolder = data, Device = new NamedDevice("first") });
            UPlayerUtils.Save("gold", 120);
            world.Run();
        }
        using (new TestWorld())
        {
            World.Reset(new WorldServices { DataFolder = data, Device = new NamedDevice("second") });
            Assert.Equal("first", UPlayerUtils.imei);
            Assert.Equal("first", Preferences.Get("imei"));
            Assert.Equal(120, UPlayerUtils.GetInt("gold", 0));
        }
        using (new TestWorld())
        {
            World.Reset(new WorldServices { Device = new NamedDevice("second") });
            UPlayerUtils.Save("gold", 1);
            Assert.False(Preferences.Has(MD5Code.Encode("gold" + "first")));
        }
        Directory.Delete(data, true);
    }

    [Fact]
    public void A_save_that_has_lost_its_id_finds_it_in_its_keys()
    {
        using var world = new TestWorld();
        var id = UPlayerUtils.imei;
        UPlayerUtils.Save("gold", 120);
        UPlayerUtils.Save("stamina", 30);
        var savedValues = Preferences.Keys.Except(["imei", "device"]).ToDictionary(key => key, key => Preferences.Get(key)!);

        World.Reset();
        foreach (var (key, value) in savedValues) Preferences.Set(key, value);

        Assert.Equal(120, UPlayerUtils.GetInt("gold", 0));
        Assert.Equal(id, UPlayerUtils.imei);
    }

    private sealed class NamedDevice(string id) : Device
    {
        public override string Id => id;
    }
}
