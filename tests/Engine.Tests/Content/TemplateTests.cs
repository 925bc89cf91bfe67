using System.Numerics;

namespace Engine.Tests;

public sealed class TemplateTests
{
    private static SceneObject CopyPanel(TestWorld world)
    {
        var copy = Engine.Content.Template("Panel")!.Copy();
        Assert.Empty(world.Errors);
        return copy;
    }

    [Fact]
    public void Attributes_and_elements_set_fields_of_every_type()
    {
        using var content = new ContentFolder(
            ("Sprites/Skin.atlas", "image Skin.png 512 256 2\nstar 10 20 64 32 4 4 4 4 3"),
            ("Panel.xml", """
                <Panel number="-3" half="0.5" title="第{0}关\n" open="true" element="Water" color="#ff000080" position="1,2,-3.5"
                       counts="1,2,3" points="1,2;3,4" sprite="star">
                  <attack damage="5"><reach near="1" far="9" /></attack>
                  <attacks damage="1" kind="Fire" />
                  <attacks damage="2"><mark>here</mark></attacks>
                  <Widget name="here" />
                </Panel>
                """));
        using var world = new TestWorld(content.Path);

        var panel = CopyPanel(world).Get<Panel>()!;

        Assert.Equal(-3, panel.number);
        Assert.Equal(0.5f, panel.half);
        Assert.Equal("第{0}关\n", panel.title);
        Assert.True(panel.open);
        Assert.Equal(Element.Water, panel.element);
        Assert.Equal(1, panel.color.R);
        Assert.Equal(128 / 255f, panel.color.A);
        Assert.Equal(new Vector3(1, 2, -3.5f), panel.position);
        Assert.Equal([1, 2, 3], panel.counts);
        Assert.Equal([new Vector2(1, 2), new Vector2(3, 4)], panel.points);
        Assert.Equal((5, 9), (panel.attack.damage, panel.attack.reach.far));
        Assert.Equal([Element.Fire, Element.None], panel.attacks.Select(b => b.kind));
        Assert.Same(panel.Object.Find("here")!.Get<Widget>(), panel.attacks[1].mark);
        Assert.Equal(new Vector2(32, 16), panel.sprite!.Size);
        Assert.Equal(new Vector4(4), panel.sprite.Borders!.Value);
        Assert.Equal(3, panel.sprite.Padding);
    }

    [Fact]
    public void Names_bind_to_the_nearest_field_above_and_stay_inside_a_used_template()
    {
        using var content = new ContentFolder(
            ("Row.xml", """<Object><Widget name="txt_title" /><Widget name="inner" /></Object>"""),
            ("Panel.xml", """
                <Panel byHand="box/inner" cell="Row/Cell">
                  <Use template="Row" name="box" />
                  <Object><Widget name="star" text="1" /><Widget name="star" text="2" /></Object>
                  <Panel name="below"><Widget name="txt_title" text="low" /></Panel>
                  <Widget name="txt_title" text="high" />
                  <Widget name="answer" />
                  <Object name="spot" />
                </Panel>
                """),
            ("Row/Cell.xml", """<Widget text="cell" />"""));
        using var world = new TestWorld(content.Path);

        var panel = CopyPanel(world).Get<Panel>()!;

        Assert.Equal("high", panel.txt_title!.text);
        Assert.Equal("low", panel.Object.Find("below")!.Get<Panel>()!.txt_title!.text);
        Assert.Equal(["1", "2"], panel.star.Select(s => s.text));
        Assert.Same(panel.Object.Find("box"), panel.box);
        Assert.Same(panel.box!.Find("inner"), panel.byHand!.Object);
        Assert.Same(panel.Object.Find("spot")!.Transform, panel.spot);
        Assert.NotNull(panel.answer);
        Assert.True(panel.cell!.Object.IsTemplate);
    }

    [Fact]
    public void A_used_template_takes_parameters_and_field_values_for_its_root()
    {
        using var content = new ContentFolder(
            ("Button.xml", """
                <Widget width="200" height="60" size="1">
                  <Widget name="label" text="{text}" size="{size=30}" /><Widget name="price" text="x{count}" onClick="{onLabel}" />
                </Widget>
                """),
            ("Panel.xml", """
                <Panel>
                  <Use template="Button" name="a" text="Go" count="3" y="-90" onClick="Leave(2); Close" onLabel="Call(x)" tag="main">
                    <With><Needy word="w" widget="star" /></With>
                    <Widget name="star" />
                  </Use>
                  <Use template="Button" name="b" width="50" />
                </Panel>
                """));
        using var world = new TestWorld(content.Path);

        var panel = CopyPanel(world).Get<Panel>()!;
        var (a, b) = (panel.Object.Find("a")!, panel.Object.Find("b")!);

        Assert.Equal("Go", a.Find("label")!.Get<Widget>()!.text);
        Assert.Equal(30, a.Find("label")!.Get<Widget>()!.size);
        Assert.Equal(("x3", "x"), (a.Find("price")!.Get<Widget>()!.text, b.Find("price")!.Get<Widget>()!.text));
        Assert.Equal(new Vector2(200, 60), ((UIRect)a.Transform).Size);
        Assert.Equal(-90, a.Transform.LocalPosition.Y);
        Assert.Equal("main", a.Tag);
        Assert.Equal(new Vector2(50, 60), ((UIRect)b.Transform).Size);
        Assert.Same(a.Find("star"), a.Get<Needy>()!.widget.Object);

        a.Get<Widget>()!.onClick.Invoke();
        a.Find("price")!.Get<Widget>()!.onClick.Invoke();
        Assert.Equal(["leave 2", "close", "call x"], panel.Calls);
    }

    [Fact]
    public void A_use_can_replace_the_roots_component_and_add_records_to_it()
    {
        using var content = new ContentFolder(
            ("Base.xml", """<Panel title="base"><Widget name="cell" /></Panel>"""),
            ("Panel.xml", """
                <Use template="Base" as="LargePanel" extra="4">
                  <attacks damage="2" mark="own" />
                  <Widget name="star" /><Widget name="own" />
                </Use>
                """));
        using var world = new TestWorld(content.Path);

        var panel = Assert.IsType<LargePanel>(CopyPanel(world).Get<Panel>());

        Assert.Equal("base", panel.title);
        Assert.Equal(4, panel.extra);
        Assert.Same(panel.Object.Find("own"), Assert.Single(panel.attacks).mark!.Object);
        Assert.Same(panel.Object.Find("star"), Assert.Single(panel.star).Object);
        Assert.NotNull(panel.cell);
    }

    [Fact]
    public void An_event_passes_its_value_unless_the_template_sets_another()
    {
        using var content = new ContentFolder(
            ("Panel.xml", """<Panel><Widget name="w" onSwitch="Switch; Leave(4); Close" /></Panel>"""));
        using var world = new TestWorld(content.Path);
        var panel = CopyPanel(world).Get<Panel>()!;
        var values = new List<bool>();
        var events = panel.Object.Find("w")!.Get<Widget>()!.onSwitch;

        events.Add(values.Add);
        events.Invoke(true);

        Assert.Equal(["switch True", "leave 4", "close"], panel.Calls);
        Assert.Equal([true], values);
    }

    [Theory]
    [InlineData("""anchor="top left" x="20" y="-10" width="40" height="30" """, -480, 290, 40, 30)]
    [InlineData("""anchor="top left" x="20" y="-10" width="40" height="30" pivot="left" """, -480, 290, 40, 30)]
    [InlineData("""anchor="bottom wide" margin="100,0" height="50" """, -400, -250, 800, 50)]
    [InlineData("""anchor="stretch" margin="10,20,30,40" pivot="0,1" """, -490, 280, 960, 540)]
    [InlineData("""x="5" width="40" height="30" """, -15, 15, 40, 30)]
    [InlineData("""anchor="0,0,0.5,1" """, -500, 300, 500, 600)]
    public void A_rectangle_is_placed_relative_to_its_anchor(string attributes, float left, float top, float width, float height)
    {
        using var content = new ContentFolder(("Panel.xml", $"""<Object width="1000" height="600"><Object name="it" {attributes}/></Object>"""));
        using var world = new TestWorld(content.Path);

        var rect = (UIRect)CopyPanel(world).Find("it")!.Transform;

        var corner = rect.LocalPosition + new Vector3(rect.Min.X, rect.Max.Y, 0);
        Assert.Equal(left, corner.X);
        Assert.Equal(top, corner.Y);
        Assert.Equal(width, rect.Width);
        Assert.Equal(height, rect.Height);
    }

    [Theory]
    [InlineData("<Object />", false)]
    [InlineData("<Object pivot='left' />", true)]
    [InlineData("<Object><With><Widget /></With></Object>", true)]
    [InlineData("<Object><Object><Use template='Button' /></Object></Object>", true)]
    [InlineData("<Object><Canvas><Widget /></Canvas></Object>", false)]
    public void Objects_on_screens_have_a_rectangle(string text, bool expected)
    {
        using var content = new ContentFolder(("Panel.xml", text), ("Button.xml", "<Widget />"));
        using var world = new TestWorld(content.Path);

        Assert.Equal(expected, CopyPanel(world).Transform is UIRect);
    }

    [Fact]
    public void A_material_has_named_values_and_is_shared()
    {
        using var content = new ContentFolder(
            ("Glow.xml", "<Material shader='Effect' color='#00ff00' power='2' _Position='1,2,3,4' picture='smoke' />"), ("smoke.png", ""),
            ("Panel.xml", "<SpriteRenderer material='Glow' />"));
        using var world = new TestWorld(content.Path);

        var material = CopyPanel(world).Get<SpriteRenderer>()!.material!;

        Assert.Equal("Effect", material.Shader);
        Assert.Equal(1, material.Color.G);
        Assert.Equal(2, material.GetNumber("power"));
        Assert.Equal(new Vector4(1, 2, 3, 4), material.GetVector("_Position"));
        Assert.EndsWith("smoke.png", material.Picture!.Path);
        Assert.Same(Engine.Content.Material("Glow"), material);
    }

    [Fact]
    public void Every_error_in_a_template_is_logged_with_its_line_and_the_rest_is_loaded()
    {
        using var content = new ContentFolder(
            ("Button.xml", """<Widget text="{text}" />"""),
            ("Panel.xml", """
                <Panel number="many" colour="red" byHand="nobody">
                  <Wigdet />
                  <Needy />
                  <Widget name="star" sizes="3" onClick="Fly" layer="Heaven" />
                  <Object name="txt_title" />
                  <Use template="Nothing" />
                  <Use template="Button" label="x" />
                  <Panel sprite="moon" anchor="up" />
                  <Widget name="star" text="last" />
                </Panel>
                """));
        using var world = new TestWorld(content.Path);

        var panel = Engine.Content.Template("Panel")!.Copy().Get<Panel>()!;

        var errors = world.Errors.ToArray();
        world.Errors.Clear();
        Assert.Equal("last", panel.star[^1].text);
        string[] expected =
        [
            "(1): \"many\" does not fit Panel.number (Int32)", "(1): Panel has no field colour",
            "(1): there is neither an object nor a template nobody",
            "(2): there is no component Wigdet", "(3): Needy.widget is empty", "(4): Widget has no field sizes",
            "(4): no component above has a public method that answers Fly", "(4): there is no layer Heaven",
            "(5): Panel.txt_title needs a Widget",
            "(6): there is no readable template Nothing", "(7): Widget has no field label", "(8): Panel.sprite: there is no Sprite moon",
            "(8): \"up\" is not an anchor",
        ];
        foreach (var expectedError in expected) Assert.Contains(errors, error => error.StartsWith("Panel.xml" + expectedError));
        Assert.Equal(expected.Length, errors.Length);
    }

    [Theory]
    [InlineData("Missing", "there is no template Missing")]
    [InlineData("Broken", "Broken.xml: ")]
    [InlineData("Endless", "uses itself without end")]
    [InlineData("../Outside", "there is no template ../Outside")]
    public void An_unreadable_template_is_logged_once_and_returns_null(string path, string expectedError)
    {
        using var content = new ContentFolder(
            ("Broken.xml", "<Object><Object></Object"), ("Endless.xml", """<Use template="Endless" />"""));
        using var world = new TestWorld(content.Path);

        Assert.Null(Engine.Content.Template(path));
        Assert.Null(Engine.Content.Template(path));

        Assert.Contains(expectedError, world.TakeError());
    }

    [Fact]
    public void Templates_can_refer_to_each_other()
    {
        using var content = new ContentFolder(
            ("A.xml", """<Panel cell="B"><Widget name="star" text="a" /></Panel>"""),
            ("B.xml", """<Widget><Panel name="p" box="A" /></Widget>"""));
        using var world = new TestWorld(content.Path);

        var a = Engine.Content.Template("A")!;

        Assert.Same(a, a.Get<Panel>()!.cell!.Object.Find("p")!.Get<Panel>()!.box);
    }
}
