using System.Numerics;

namespace Engine.Tests;

public sealed class TreeTests
{
    private static SceneObject NewObject(string name, SceneObject? parent = null) => new(name, parent?.Transform);

    private static string ChildNames(SceneObject parent) => string.Concat(parent.Transform.Children.Select(c => c.Object.Name));

    [Fact]
    public void Searches_find_only_visible_objects_in_tree_order()
    {
        using var world = new TestWorld();
        var hiddenManagers = NewObject("Managers");
        var hiddenWidget = NewObject("SpawnManager", hiddenManagers).Add<Widget>();
        hiddenManagers.Hide();
        var managers = NewObject("Managers");
        var hiddenObject = NewObject("SpawnManager", managers);
        hiddenObject.Add<Widget>();
        hiddenObject.Hide();
        var visibleObject = NewObject("SpawnManager", managers);
        var widget = visibleObject.Add<Widget>();
        var disabledWidget = managers.Add<Widget>();
        disabledWidget.Enabled = false;

        Assert.Same(visibleObject, World.Find("SpawnManager"));
        Assert.Same(visibleObject, World.Find("Managers/SpawnManager"));
        Assert.Null(World.Find("Managers/None"));
        Assert.Same(widget, World.First<IAnswer>());
        Assert.Equal([disabledWidget, hiddenObject.Get<Widget>()!, widget], managers.GetAllInChildren<Widget>(withHidden: true));
        Assert.Equal([disabledWidget, widget], managers.GetAllInChildren<Widget>());
        Assert.Same(disabledWidget, visibleObject.Transform.Parent!.Object.GetInChildren<Widget>());
        Assert.Null(hiddenWidget.GetInParents<Panel>(true));
        Assert.Same(widget, visibleObject.GetOrAdd<Widget>());
    }

    [Fact]
    public void Siblings_and_roots_keep_the_order_they_are_given()
    {
        using var world = new TestWorld();
        var parent = NewObject("parent");
        var (a, b, c) = (NewObject("a", parent), NewObject("b", parent), NewObject("c", parent));

        c.Transform.SetAsFirstSibling();
        Assert.Equal("cab", ChildNames(parent));
        a.Transform.SetAsLastSibling();
        Assert.Equal("cba", ChildNames(parent));
        b.Transform.SiblingIndex = 0;
        Assert.Equal("bca", ChildNames(parent));

        var root = NewObject("root");
        root.Transform.SetAsFirstSibling();
        Assert.Equal([root, parent], World.ActiveScene.Roots);
        Assert.Equal(1, parent.Transform.SiblingIndex);
    }

    [Fact]
    public void A_new_parent_keeps_either_the_world_position_or_the_local_values()
    {
        using var world = new TestWorld();
        var parent = NewObject("parent");
        parent.Transform.Position = new Vector3(10, 0, 0);
        parent.Transform.Angles = new Vector3(0, 90, 0);
        parent.Transform.LocalScale = new Vector3(2);
        var child = NewObject("child");
        child.Transform.Position = new Vector3(10, 0, 4);

        child.Transform.SetParent(parent.Transform);
        Assert.True(Vector3.Distance(new Vector3(10, 0, 4), child.Transform.Position) < 1e-4f);
        Assert.True(Vector3.Distance(new Vector3(-2, 0, 0), child.Transform.LocalPosition) < 1e-4f);
        Assert.Equal(0.5f, child.Transform.LocalScale.X, 0.0001);

        child.Transform.SetParent(null, keepWorldTransform: false);
        Assert.True(Vector3.Distance(new Vector3(-2, 0, 0), child.Transform.Position) < 1e-4f);
        Assert.Throws<InvalidOperationException>(() => parent.Transform.SetParent(parent.Transform));
    }

    [Fact]
    public void Rotations_below_a_mirrored_parent_are_mirrored()
    {
        using var world = new TestWorld();
        var (parent, child) = (NewObject("parent").Transform, NewObject("child").Transform);
        parent.LocalScale = new Vector3(1, 1, -1);
        child.Angles = new Vector3(0, 30, 0);
        var pointAhead = child.TransformPoint(Vector3.UnitZ);

        child.SetParent(parent);

        Assert.True(Vector3.Distance(pointAhead, child.TransformPoint(Vector3.UnitZ)) < 1e-4f);
        Assert.Equal(30, child.Angles.Y, 0.001);
    }

    [Fact]
    public void A_position_that_is_NaN_is_logged_and_rejected()
    {
        using var world = new TestWorld();
        var transform = NewObject("lost").Transform;

        transform.Position += Vector3.Normalize(Vector3.Zero);

        Assert.Equal(Vector3.Zero, transform.Position);
        Assert.Contains("lost", world.TakeError());
    }

    [Fact]
    public void A_call_by_name_reaches_all_components_of_a_visible_object()
    {
        using var world = new TestWorld();
        var obj = NewObject("obj");
        var (a, b) = (obj.Add<Panel>(), obj.Add<Panel>());

        Assert.True(obj.Send("Leave", 3));
        Assert.True(obj.Send("Close"));
        Assert.Equal(["leave 3", "close"], a.Calls);
        Assert.Equal(a.Calls, b.Calls);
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
        var child = new SceneObject("row", parent.Transform, isRect: true);
        var versionBefore = ((UIRect)parent.Transform).LayoutVersion;

        child.Hide();

        Assert.NotEqual(versionBefore, ((UIRect)parent.Transform).LayoutVersion);
    }
}
