namespace Engine.Tests;

public sealed class LifeTests
{
    public LifeTests() => Witness.Story.Clear();

    [Fact]
    public void Lifecycle_hooks_run_in_order_within_the_call_that_shows_or_hides()
    {
        using var world = new TestWorld();
        var one = Witness.Put("one");
        Assert.Equal("", Witness.Read());

        one.Object.Show();
        Assert.Equal("one created, one enabled", Witness.Read());
        world.Run(2);
        Assert.Equal("one started, one frame, one frame", Witness.Read());
        one.Object.Hide();
        world.Run();
        Assert.Equal("one disabled", Witness.Read());
        one.Object.Show();
        world.Run();
        Assert.Equal("one enabled, one frame", Witness.Read());
        one.Enabled = false;
        one.Object.Destroy();
        world.Run();
        Assert.Equal("one disabled, one destroyed", Witness.Read());
    }

    [Fact]
    public void Parents_are_enabled_before_their_children_and_hide_them_too()
    {
        using var world = new TestWorld();
        var a = Witness.Put("a");
        var b = Witness.Put("b", a.Transform);
        var c = Witness.Put("c", b.Transform);
        b.Object.Show();
        a.looksFor = "b";

        a.Object.Show();
        Assert.Equal("a created sees, a enabled, b created, b enabled", Witness.Read());
        c.Object.Show();
        Witness.Read();
        a.Object.Hide();
        Assert.Equal("a disabled, b disabled, c disabled", Witness.Read());
        Assert.True(c.Object.ActiveSelf);
        Assert.False(c.Object.ActiveInTree);

        c.Transform.Parent = null;
        Assert.Equal("c enabled", Witness.Read());
        c.Transform.Parent = b.Transform;
        Assert.Equal("c disabled", Witness.Read());
    }

    [Fact]
    public void An_object_shown_during_a_frame_gets_its_first_update_in_the_next_one()
    {
        using var world = new TestWorld();
        var (a, b, late) = (Witness.Put("a"), Witness.Put("b"), Witness.Put("late"));
        a.Object.Show();
        b.Object.Show();
        world.Run();
        Witness.Read();
        a.At["frame"] = () =>
        {
            b.Object.Hide();
            late.Object.Show();
        };

        world.Run();
        Assert.Equal("a frame, b disabled, late created, late enabled", Witness.Read());
        world.Run();
        Assert.Equal("late started, a frame, late frame", Witness.Read());
    }

    [Theory]
    [InlineData("created", "a created, b created, b enabled")]
    [InlineData("enabled", "a created, a enabled, a disabled, b created, b enabled")]
    public void An_object_can_hide_itself_in_its_own_hooks(string hook, string expected)
    {
        using var world = new TestWorld();
        var root = new SceneObject("root");
        root.Hide();
        var a = Witness.Put("a", root.Transform);
        var second = a.Object.Add<Witness>();
        var b = Witness.Put("b", root.Transform);
        a.Object.Show();
        b.Object.Show();
        a.At[hook] = a.Object.Hide;

        root.Show();
        world.Run();

        Assert.Equal(expected + ", b started, b frame", Witness.Read());
        Assert.False(second.IsActive);
    }

    [Fact]
    public void An_object_can_show_itself_again_while_it_is_being_hidden()
    {
        using var world = new TestWorld();
        var a = Witness.Put("a");
        var sound = a.Object.Add<SoundListener>();
        a.Object.Show();
        world.Run();
        Witness.Read();
        a.At["disabled"] = a.Object.Show;

        a.Object.Hide();
        world.Run();

        Assert.Equal("a disabled, a enabled, a frame", Witness.Read());
        Assert.Same(sound, Sounds.Listener);
    }

    [Fact]
    public void A_destroyed_object_is_gone_at_once_and_gets_its_last_hook_at_the_end_of_the_frame()
    {
        using var world = new TestWorld();
        var parent = new SceneObject("parent");
        var a = Witness.Put("a", parent.Transform);
        var below = Witness.Put("below", a.Transform);
        below.Object.Show();
        a.Object.Show();
        world.Run();
        Witness.Read();
        var ownName = "";
        a.At["frame"] = () =>
        {
            a.Object.Destroy();
            Assert.False(a.Exists() || below.Exists() || below.Object.Exists());
            Assert.Equal(0, parent.Transform.ChildCount);
            Assert.Null(World.First<Witness>());
            Assert.Null(World.Find("below"));
            ownName = a.Transform.Parent!.Object.Name + a.Object.Find("below")!.Name;
        };

        world.Run();

        Assert.Equal("parentbelow", ownName);
        Assert.Equal("a frame, a disabled, below disabled, a destroyed, below destroyed", Witness.Read());
        a.Object.Show();
        world.Run();
        Assert.Equal("", Witness.Read());
    }

    [Fact]
    public void An_object_moved_below_a_destroyed_one_is_destroyed_too()
    {
        using var world = new TestWorld();
        var a = Witness.Put("a");
        var other = Witness.Put("other");
        a.Object.Show();
        other.Object.Show();
        SceneObject.Destroy(a);
        Assert.Null(a.Object.Get<Witness>());

        a.Object.Destroy();
        other.Transform.Parent = a.Transform;
        world.Run();

        Assert.EndsWith("a disabled, other disabled, a destroyed, other destroyed", Witness.Read());
        Assert.False(other.Exists());
    }

    [Fact]
    public void A_destroyed_object_cannot_be_revived_but_its_hooks_can_reach_its_components()
    {
        using var world = new TestWorld();
        var (old, other) = (new SceneObject("old"), new SceneObject("other"));
        var a = Witness.Put("a", old.Transform);
        var beside = a.Object.Add<Widget>();
        a.Object.Show();
        Widget? found = null;
        a.At["disabled"] = () => found = a.Get<Widget>();

        a.Object.Destroy();
        a.Transform.SetAsLastSibling();
        a.Transform.SetParent(other.Transform);

        Assert.Same(beside, found);
        Assert.Equal((0, 0), (old.Transform.ChildCount, other.Transform.ChildCount));
        Assert.False(a.Object.Add<Widget>().Exists());
    }

    [Fact]
    public void An_exception_in_a_hook_is_logged_and_the_other_components_continue()
    {
        using var world = new TestWorld();
        var (a, b, late) = (Witness.Put("a"), Witness.Put("b"), Witness.Put("late"));
        a.At["created"] = () => throw new InvalidOperationException("first");
        a.At["frame"] = () =>
        {
            a.Object.Hide();
            late.Object.Hide();
            throw new InvalidOperationException("second");
        };
        a.Object.Show();
        b.Object.Show();
        late.Object.Show();
        Assert.StartsWith("Witness on a: System.InvalidOperationException: first", world.TakeError());
        world.Run();

        Assert.StartsWith("Witness on a: System.InvalidOperationException: second", world.TakeError());
        Assert.EndsWith("a frame, a disabled, late disabled, b frame", Witness.Read());
    }
}
