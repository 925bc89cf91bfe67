using System.Numerics;

namespace Engine.Tests;

public sealed class TreeTests
{
    private static SceneObject Put(string name, SceneObject? parent = null) => new(name, parent?.Transform);

    private static string Order(SceneObject parent) => string.Concat(parent.Transform.Children.Select(c => c.Object.Name));

    [Fact]
    public void Searches_find_only_visible_objects_in_tree_order()
    {
        using var world = new TestWorld();
        var hidden = Put("Managers");
        var inHidden = Put("SpawnManager", hidden).Add<Widget>();
        hidden.Hide();
        var managers = Put("Managers");
        var off = Put("SpawnManager", managers);
        off.Add<Widget>();
        off.Hide();
        var shown = Put("SpawnManager", managers);
        var widget = shown.Add<Widget>();
        var switchedOff = managers.Add<Widget>();
        switchedOff.Enabled = false;

        Assert.Same(shown, World.Find("SpawnManager"));
        Assert.Same(shown, World.Find("Managers/SpawnManager"));
        Assert.Null(World.Find("Managers/None"));
        Assert.Same(widget, World.First<IAnswer>());
        Assert.Equal([switchedOff, off.Get<Widget>()!, widget], managers.GetAllInChildren<Widget>(withHidden: true));
        Assert.Equal([switchedOff, widget], managers.GetAllInChildren<Widget>());
        Assert.Same(switchedOff, shown.Transform.Parent!.Object.GetInChildren<Widget>());
        Assert.Null(inHidden.GetInParents<Panel>(true));
        Assert.Same(widget, shown.GetOrAdd<Widget>());
    }

    [Fact]
    public void Siblings_and_roots_keep_the_order_they_are_given()
    {
        using var world = new TestWorld();
        var parent = Put("parent");
        var (a, b, c) = (Put("a", parent), Put("b", parent), Put("c", parent));

        c.Transform.SetAsFirstSibling();
        Assert.Equal("cab", Order(parent));
        a.Transform.SetAsLastSibling();
        Assert.Equal("cba", Order(parent));
        b.Transform.SiblingIndex = 0;
        Assert.Equal("bca", Order(parent));

        var root = Put("root");
        root.Transform.SetAsFirstSibling();
        Assert.Equal([root, parent], World.ActiveScene.Roots);
        Assert.Equal(1, parent.Transform.SiblingIndex);
    }

    [Fact]
    public void A_new_parent_keeps_either_the_world_position_or_the_local_values()
    {
        using var world = new TestWorld();
        var parent = Put("parent");
        parent.Transform.Position = new Vector3(10, 0, 0);
        parent.Transform.Angles = new Vector3(0, 90, 0);
        parent.Transform.LocalScale = new Vector3(2);
        var child = Put("child");
        child.Transform.Position = new Vector3(10, 0, 4);

        child.Transform.SetParent(parent.Transform);
        Assert.True(Vector3.Distance(new Vector3(10, 0, 4), child.Transform.Position) < 1e-4f);
        Assert.True(Vector3.Distance(new Vector3(-2, 0, 0), child.Transform.LocalPosition) < 1e-4f);
        Assert.Equal(0.5f, child.Transform.LocalScale.X, 0.0001);

        child.Transform.SetParent(null, keepWorld: false);
        Assert.True(Vector3.Distance(new Vector3(-2, 0, 0), child.Transform.Position) < 1e-4f);
        Assert.Throws<InvalidOperationException>(() => parent.Transform.SetParent(parent.Transform));
    }

    [Fact]
    public void Rotations_below_a_mirrored_parent_are_mirrored()
    {
        using var world = new TestWorld();
        var (parent, child) = (Put("parent").Transform, Put("child").Transform);
        parent.LocalScale = new Vector3(1, 1, -1);
        child.Angles = new Vector3(0, 30, 0);
        var ahead = child.TransformPoint(Vector3.UnitZ);

        child.SetParent(parent);

        Assert.True(Vector3.Distance(ahead, child.TransformPoint(Vector3.UnitZ)) < 1e-4f);
        Assert.Equal(30, child.Angles.Y, 0.001);
    }

    [Fact]
    public void A_position_that_is_NaN_is_logged_and_rejected()
    {
        using var world = new TestWorld();
        var lost = Put("lost").Transform;

        lost.Position += Vector3.Normalize(Vector3.Zero);

        Assert.Equal(Vector3.Zero, lost.Position);
        Assert.Contains("lost", world.TakeError());
    }

    [Fact]
    public void A_call_by_name_reaches_all_components_of_a_visible_object()
    {
        using var world = new TestWorld();
        var obj = Put("obj");
        var (a, b) = (obj.Add<Panel>(), obj.Add<Panel>());

        Assert.True(obj.Send("Leave", 3));
        Assert.True(obj.Send("Close"));
        Assert.Equal(["leave 3", "close"], a.Heard);
        Assert.Equal(a.Heard, b.Heard);
        Assert.False(obj.Send("Nothing"));
        Assert.False(obj.Send("Nothing", required: true));
        Assert.Contains("Nothing", world.TakeError());
        obj.Hide();
        Assert.False(obj.Send("Close"));
    }

    [Fact]
    public void Showing_or_hiding_a_child_updates_the_parents_layout()
    {
        using var world = new TestWorld();
        var parent = new SceneObject("list", isRect: true);
        var child = new SceneObject("row", parent.Transform, true);
        var before = ((UIRect)parent.Transform).LayoutVersion;

        child.Hide();

        Assert.NotEqual(before, ((UIRect)parent.Transform).LayoutVersion);
    }
}
