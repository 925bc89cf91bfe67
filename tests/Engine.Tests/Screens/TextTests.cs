namespace Engine.Tests;

public class TextTests
{
    private static Text CreateText(TestWorld world, string text, float width = 200, float height = 40)
    {
        var label = new TestPlayer(world).Create<Text>(0, 0, width, height);
        label.text = text;
        label.align = HorizontalAlign.Left;
        return label;
    }

    /// <summary>The first character of each line.</summary>
    private static string FirstCharacters(Text label)
    {
        var (characters, lastY) = ("", float.NaN);
        for (var i = 0; i < label.text.Length; i++)
        {
            var y = label.CaretPosition(i).Y;
            if (y != lastY) characters += label.text[i];
            lastY = y;
        }
        return characters;
    }

    [Theory]
    [InlineData("光之巨人在微缩城市", 80, "光在市")]
    [InlineData("光之巨人，在微缩城", 80, "光人缩")]
    [InlineData("他说：「你好」吗？", 80, "他「吗")]
    [InlineData("to be or not to be", 80, "tnb")]
    [InlineData("extraordinarily", 80, "ed")]
    [InlineData("abcd 2-star", 80, "a2")]
    [InlineData("abcd ef-star", 80, "as")]
    [InlineData("a\n\nb", 80, "a\nb")]
    public void Lines_break_at_spaces_and_between_Chinese_characters(string text, float width, string firstCharacters)
    {
        using var world = new TestWorld();
        var label = CreateText(world, text, width);
        label.wrap = true;
        Assert.Equal(firstCharacters, FirstCharacters(label));
    }

    [Fact]
    public void The_fonts_have_glyphs_for_Chinese_Latin_and_rare_characters()
    {
        using var world = new TestWorld();
        // The first character is rare and only in one of the fonts, the last one is in none.
        Assert.Equal("\uE123", Fonts.FindMissing("龘雷欧·「光」 Aé9%…\n\uE123"));
    }

    [Fact]
    public void Color_tags_do_not_change_the_size_of_a_text()
    {
        using var world = new TestWorld();
        var label = CreateText(world, "攻击 <color=#FF0000>+12</color>");
        var taggedSize = label.PreferredSize;
        label.text = "攻击 +12";
        Assert.Equal(label.PreferredSize, taggedSize);
        label.text = "攻击 <color=#FF0000>+12</color>";
        UISystem.PrepareFrame();
        // Four characters are visible; the last three are red.
        Assert.Equal(5 * 6, label.Mesh.Vertices.Count);
        Assert.Equal(new Color(1, 0, 0), label.Mesh.Vertices[^1].Color);
        Assert.Equal(Color.White, label.Mesh.Vertices[0].Color);

        label.tags = false;
        Assert.True(label.PreferredSize.X > taggedSize.X * 2);
    }

    [Fact]
    public void A_long_text_shrinks_to_fit_its_rectangle()
    {
        using var world = new TestWorld();
        var label = CreateText(world, "extraordinarily long names", 120, 30);
        label.minSize = 8;
        Assert.InRange(label.ShownSize, 8, 14);
        label.text = "short";
        Assert.Equal(20, label.ShownSize);
    }

    [Fact]
    public void A_text_mesh_has_six_vertices_for_every_character()
    {
        using var world = new TestWorld();
        var label = CreateText(world, "a b\n<color=red>光</color>\n");
        var effect = label.Object.Add<VertexCounter>();
        UISystem.PrepareFrame();
        Assert.Equal(label.text.Length * 6, effect.Count);
        // The line feed belongs to the line that it ends.
        Assert.True(label.Mesh.Vertices[3 * 6].Position.Y > 0);
    }

    [Fact]
    public void An_unchanged_screen_rebuilds_and_allocates_nothing()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        for (var i = 0; i < 50; i++)
        {
            var button = player.Create<Image>(i * 5, 0, 100, 40).Object.Add<Button>();
            player.Create<Text>(0, 0, 90, 30, button.Transform).text = "继续 " + i;
        }
        player.MoveTo(0, 0);
        for (var i = 0; i < 5; i++) RunFrame();
        var meshVersion = player.Canvas.Graphics[1].Mesh.Version;
        var allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 20; i++) RunFrame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
        Assert.Equal(meshVersion, player.Canvas.Graphics[1].Mesh.Version);

        void RunFrame()
        {
            world.Run();
            UISystem.PrepareFrame();
        }
    }

    [Fact]
    public void Lines_that_do_not_fit_are_omitted_from_the_end()
    {
        using var world = new TestWorld();
        var label = CreateText(world, "1\n2\n3\n4", height: 65);
        label.overflow = false;
        label.vertical = VerticalAlign.Middle;
        UISystem.PrepareFrame();
        Assert.Equal(2 * 6, label.Mesh.Vertices.Count);
        Assert.Equal(15, label.CaretPosition(0).Y, 3);
    }

    /// <summary>
    /// Long Chinese texts on a display with very high resolution: at full quality, the glyphs wouldn't fit and would be drawn again in every frame.
    /// </summary>
    [Fact]
    public void Glyphs_are_drawn_at_a_lower_resolution_if_the_atlas_is_full()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        Display.Resize(3840, 2160);
        for (var line = 0; line < 15; line++)
        {
            var characters = Enumerable.Range(0x4E00 + line * 100, 100).Select(code => (char)code).ToArray();
            player.Create<Text>(0, line * 20, 1200, 30).text = new string(characters);
        }
        for (var i = 0; i < 4; i++) RunFrame();
        var meshVersion = player.Canvas.Graphics[0].Mesh.Version;
        RunFrame();
        Assert.Equal(meshVersion, player.Canvas.Graphics[0].Mesh.Version);

        void RunFrame()
        {
            world.Run();
            UISystem.PrepareFrame();
        }
    }

    [Fact]
    public void A_failing_graphic_is_logged_once_and_the_others_are_drawn()
    {
        using var world = new TestWorld();
        var label = CreateText(world, "第一关");
        Text.Translate = text => text == "" ? throw new FormatException(text) : text;
        var broken = new SceneObject("broken", label.Transform, isRect: true).Add<Text>();
        UISystem.PrepareFrame();
        UISystem.PrepareFrame();
        Assert.Contains("Text on broken", world.TakeError());
        Assert.NotEmpty(label.Mesh.Vertices);
        broken.text = null!;
        UISystem.PrepareFrame();
    }
}
