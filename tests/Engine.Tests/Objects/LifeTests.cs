namespace Engine.Tests;

public sealed class LifeTests
{
    public LifeTests() => Witness.Entries.Clear();

    [Fact]
    public void Lifecycle_hooks_run_in_order_within_the_call_that_shows_or_hides()
    {
        using var world = new TestWorld();
        var witness = Witness.CreateHidden("one");
        Assert.Equal("", Witness.TakeText());

        witness.Object.Show();
        Assert.Equal("one created, one enabled", Witness.TakeText());
        world.Run(2);
        Assert.Equal("one started, one frame, one frame", Witness.TakeText());
        witness.Object.Hide();
        world.Run();
        Assert.Equal("one disabled", Witness.TakeText());
        witness.Object.Show();
        world.Run();
        Assert.Equal("one enabled, one frame", Witness.TakeText());
        witness.Enabled = false;
        witness.Object.Destroy();
        world.Run();
        Assert.Equal("one disabled, one destroyed", Witness.TakeText());
    }

    [Fact]
    public void Parents_are_enabled_before_their_children_and_hide_them_too()
    {
        using var world = new TestWorld();
        var a = Witness.CreateHidden("a");
        var b = Witness.CreateHidden("b", a.Transform);
        var c = Witness.CreateHidden("c", b.Transform);
        b.Object.Show();
        a.looksFor = "b";

        a.Object.Show();
        Assert.Equal("a created sees, a enabled, b created, b enabled", Witness.TakeText());
        c.Object.Show();
        Witness.TakeText();
        a.Object.Hide();
        Assert.Equal("a disabled, b disabled, c disabled", Witness.TakeText());
        Assert.True(c.Object.ActiveSelf);
        Assert.False(c.Object.ActiveInTree);

        c.Transform.Parent = null;
        Assert.Equal("c enabled", Witness.TakeText());
        c.Transform.Parent = b.Transform;
        Assert.Equal("c disabled", Witness.TakeText());
    }

    [Fact]
    public void An_object_shown_during_a_frame_gets_its_first_update_in_the_next_one()
    {
        using var world = new TestWorld();
        var (a, b, lateWitness) = (Witness.CreateHidden("a"), Witness.CreateHidden("b"), Witness.CreateHidden("late"));
        a.Object.Show();
        b.Object.Show();
        world.Run();
        Witness.TakeText();
        a.Actions["frame"] = () =>
        {
            b.Object.Hide();
            lateWitness.Object.Show();
        };

        world.Run();
        Assert.Equal("a frame, b disabled, late created, late enabled", Witness.TakeText());
        world.Run();
        Assert.Equal("late started, a frame, late frame", Witness.TakeText());
    }

    [Theory]
    [InlineData("created", "a created, b created, b enabled")]
    [InlineData("enabled", "a created, a enabled, a disabled, b created, b enabled")]
    public void An_object_can_hide_itself_in_its_own_hooks(string hook, string expected)
    {
        using var world = new TestWorld();
        var root = new SceneObject("root");
        root.Hide();
        var a = Witness.CreateHidden("a", root.Transform);
        var secondWitness = a.Object.Add<Witness>();
        var b = Witness.CreateHidden("b", root.Transform);
        a.Object.Show();
        b.Object.Show();
        a.Actions[hook] = a.Object.Hide;

        root.Show();
        world.Run();

        Assert.Equal(expected + ", b started, b frame", Witness.TakeText());
        Assert.False(secondWitness.IsActive);
    }

    [Fact]
    public void An_object_can_show_itself_again_while_it_is_being_hidden()
    {
        using var world = new TestWorld();
        var a = Witness.CreateHidden("a");
        var sound = a.Object.Add<SoundListener>();
        a.Object.Show();
        world.Run();
        Witness.TakeText();
        a.Actions["disabled"] = a.Object.Show;

        a.Object.Hide();
        world.Run();

        Assert.Equal("a disabled, a enabled, a frame", Witness.TakeText());
        Assert.Same(sound, Sounds.Listener);
    }

    [Fact]
    public void A_destroyed_object_is_gone_at_once_and_gets_its_last_hook_at_the_end_of_the_frame()
    {
        using var world = new TestWorld();
        var parent = new SceneObject("parent");
        var a = Witness.CreateHidden("a", parent.Transform);
        var child = Witness.CreateHidden("below", a.Transform);
        child.Object.Show();
        a.Object.Show();
        world.Run();
        Witness.TakeText();
        var ownName = "";
        a.Actions["frame"] = () =>
        {
            a.Object.Destroy();
            Assert.False(a.Exists() || child.Exists() || child.Object.Exists());
            Assert.Equal(0, parent.Transform.ChildCount);
            Assert.Null(World.First<Witness>());
            Assert.Null(World.Find("below"));
            ownName = a.Transform.Parent!.Object.Name + a.Object.Find("below")!.Name;
        };

        world.Run();

        Assert.Equal("parentbelow", ownName);
        Assert.Equal("a frame, a disabled, below disabled, a destroyed, below destroyed", Witness.TakeText());
        a.Object.Show();
        world.Run();
        Assert.Equal("", Witness.TakeText());
    }

    [Fact]
    public void An_object_moved_below_a_destroyed_one_is_destroyed_too()
    {
        using var world = new TestWorld();
        var a = Witness.CreateHidden("a");
        var otherWitness = Witness.CreateHidden("other");
        a.Object.Show();
        otherWitness.Object.Show();
        SceneObject.Destroy(a);
        Assert.Null(a.Object.Get<Witness>());

        a.Object.Destroy();
        otherWitness.Transform.Parent = a.Transform;
        world.Run();

        Assert.EndsWith("a disabled, other disabled, a destroyed, other destroyed", Witness.TakeText());
        Assert.False(otherWitness.Exists());
    }

    [Fact]
    public void A_destroyed_object_cannot_be_revived_but_its_hooks_can_reach_its_components()
    {
        using var world = new TestWorld();
        var (oldParent, newParent) = (new SceneObject("old"), new SceneObject("other"));
        var a = Witness.CreateHidden("a", oldParent.Transform);
        var widget = a.Object.Add<Widget>();
        a.Object.Show();
        Widget? foundWidget = null;
        a.Actions["disabled"] = () => foundWidget = a.Get<Widget>();

        a.Object.Destroy();
        a.Transform.SetAsLastSibling();
        a.Transform.SetParent(newParent.Transform);

        Assert.Same(widget, foundWidget);
        Assert.Equal((0, 0), (oldParent.Transform.ChildCount, newParent.Transform.ChildCount));
        Assert.False(a.Object.Add<Widget>().Exists());
    }

    [Fact]
    public void An_exception_in_a_hook_is_logged_and_the_other_components_continue()
    {
        using var world = new TestWorld();
        var (a, b, lateWitness) = (Witness.CreateHidden("a"), Witness.CreateHidden("b"), Witness.CreateHidden("late"));
        a.Actions["created"] = () => throw new InvalidOperationException("first");
        a.Actions["frame"] = () =>
        {
            a.Object.Hide();
            lateWitness.Object.Hide();
            throw new InvalidOperationException("second");
        };
        a.Object.Show();
        b.Object.Show();
        lateWitness.Object.Show();
        Assert.StartsWith("Witness on a: System.InvalidOperationException: first", world.TakeError());
        world.Run();

        Assert.StartsWith("Witness on a: System.InvalidOperationException: second", world.TakeError());
        Assert.EndsWith("a frame, a disabled, late disabled, b frame", Witness.TakeText());
    }
}
