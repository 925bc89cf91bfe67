namespace Engine.Tests;

public sealed class ContentTests
{
    [Fact]
    public void Texts_are_loaded_without_extension_and_a_missing_one_is_logged_once()
    {
        using var content = new ContentFolder(
            ("CFG/b.json", "[2]"), ("CFG/a.txt", "one"), ("CFG/Z.json", "[1]"), ("CFG/a.png", "x"), ("secret.txt", "s"));
        using var world = new TestWorld(Path.Combine(content.Path, "CFG"));

        Assert.Equal("one", Engine.Content.Text("a"));
        Assert.Equal("[2]"u8.ToArray(), Engine.Content.Bytes("b"));
        Assert.False(Engine.Content.Has("c"));

        Engine.Content.Folder = content.Path;
        Assert.Equal([("Z", "[1]"), ("a", "one"), ("b", "[2]")], Engine.Content.Texts("CFG"));
        Engine.Content.Folder = Path.Combine(content.Path, "CFG");
        Assert.Null(Engine.Content.Text("../secret"));
        Assert.Null(Engine.Content.Text("../secret"));
        Assert.Contains("../secret", world.TakeError());
    }

    [Fact]
    public void A_sprite_can_have_a_variant_for_a_language()
    {
        using var content = new ContentFolder(
            ("Sprites/Names.atlas", "image N.png 64 64 1\nlogo 0 0 8 8 - - - - 0\nlogo@en 8 0 16 8 - - - - 0"));
        using var world = new TestWorld(content.Path);

        Assert.Equal(8, Engine.Content.Sprite("logo")!.Size.X);
        Assert.Null(Engine.Content.Sprite("logo")!.Borders);
        Engine.Content.Variant = "en";
        Assert.Equal(16, Engine.Content.Sprite("logo")!.Size.X);
    }

    [Fact]
    public void Background_loading_reports_its_result_on_the_main_thread()
    {
        using var content = new ContentFolder(("a.txt", "one"), ("Panel.xml", "<Panel number='3' />"));
        using var world = new TestWorld(content.Path);
        var results = new List<(string?, int)>();

        var textLoading = Engine.Content.BeginLoad<string>("a", text => results.Add((text, Environment.CurrentManagedThreadId)));
        var panelLoading = Engine.Content.BeginLoad<SceneObject>("Panel");
        world.RunUntil(() => textLoading.IsDone && panelLoading.IsDone);

        Assert.Equal([("one", Environment.CurrentManagedThreadId)], results);
        Assert.Same(Engine.Content.Template("Panel"), panelLoading.Result);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_template_built_in_the_background_equals_one_built_at_once(bool isPartLoadedFirst)
    {
        using var content = new ContentFolder(("Room.xml", "<Panel box='Part'><Text text='Wide words' /></Panel>"), ("Part.xml", "<Panel />"));
        using var world = new TestWorld(content.Path);

        var roomLoading = Engine.Content.BeginLoad<SceneObject>("Room");
        while (Engine.Content.IsReading) Thread.Sleep(1);
        var part = isPartLoadedFirst ? Engine.Content.Template("Part") : null;
        world.RunUntil(() => roomLoading.IsDone);

        Assert.Same(part ?? Engine.Content.Template("Part"), roomLoading.Result!.Get<Panel>()!.box);
        var text = roomLoading.Result!.GetInChildren<Text>(true)!;
        Assert.Equal(text.PreferredSize, text.Rect!.Size);
    }

    [Fact]
    public void Only_unreferenced_templates_are_freed()
    {
        using var content = new ContentFolder(("Kept.xml", "<Panel />"), ("Left.xml", "<Panel />"));
        using var world = new TestWorld(content.Path);
        var usedTemplate = Engine.Content.Template("Kept")!;
        var unusedTemplate = LoadWeakly("Left");

        Engine.Content.FreeUnused();
        GC.Collect();

        Assert.False(unusedTemplate.IsAlive);
        Assert.Same(usedTemplate, Engine.Content.Template("Kept"));
        Assert.NotNull(Engine.Content.Template("Left"));

        // In a separate method, so that no local variable keeps the template alive.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        static WeakReference LoadWeakly(string path) => new(Engine.Content.Template(path));
    }

    [Fact]
    public void The_content_check_reports_all_errors_of_all_files()
    {
        using var content = new ContentFolder(
            ("Sprites/Skin.atlas", "image None.png 8 8 1\nstar 0 0 8 8 - - - - 0"),
            ("Sounds/names.txt", "click interface/none"),
            ("CFG/table.json", "[1,"),
            ("Models/broken.glb.gz", "no model"),
            ("Tables/rows.xml", "<rows><r id='1'/></rows>"),
            ("Scenes/Start.xml", "<Scene><Panel sprite='moon' /></Scene>"),
            ("UI/Good.xml", "<Panel />"),
            ("UI/Bad.xml", "<Panel>\n<Panle /></Panel>"),
            ("Effects/shapes.txt", ""),
            ("Effects/colours.txt", ""),
            ("Prefab/Burning.xml", "<Effect effect='lava' />"));
        using var world = new TestWorld(content.Path);

        var errors = ContentCheck.Run("Tables");
        world.Errors.Clear();

        string[] expected =
            ["None.png", "interface/none", "CFG/table.json", "Models/broken", "Scenes/Start.xml(1)", "UI/Bad.xml(2)", "no effect lava"];
        Assert.All(expected, expectedError => Assert.Contains(errors, error => error.Contains(expectedError)));
        Assert.Equal(expected.Length, errors.Count);
    }
}
