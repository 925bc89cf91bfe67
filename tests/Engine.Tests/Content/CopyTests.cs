using System.Numerics;

namespace Engine.Tests;

public sealed class CopyTests
{
    [Fact]
    public void A_copy_is_independent_of_its_template()
    {
        using var content = new ContentFolder(("Panel.xml", """
            <Panel counts="1,2" txt_title="here" tag="t">
              <attacks damage="3"><mark>here</mark></attacks>
              <Widget name="here" text="old" onClick="Close" x="5" enabled="false" />
              <Object name="off" active="false"><Panel /></Object>
            </Panel>
            """));
        using var world = new TestWorld(content.Path);
        var template = Engine.Content.Template("Panel")!;
        template.Get<Panel>()!.txt_title!.text = "new";
        template.Hide();
        template.Destroy();
        Assert.Contains("is a template", world.TakeError());

        var copy = template.Copy();
        var panel = copy.Get<Panel>()!;
        panel.counts[0] = 9;
        panel.attacks[0].damage = 9;

        Assert.Equal("Panel(Clone)", copy.Name);
        Assert.Equal("t", copy.Tag);
        Assert.False(copy.ActiveSelf);
        Assert.Equal("new", panel.txt_title!.text);
        Assert.Same(copy.Find("here"), panel.txt_title.Object);
        Assert.Same(panel.txt_title, panel.attacks[0].mark);
        Assert.False(panel.txt_title.Enabled);
        Assert.False(copy.Find("off")!.ActiveSelf);
        panel.txt_title.onClick.Invoke();
        Assert.Equal(["close"], panel.Calls);
        var secondPanel = template.Copy().Get<Panel>()!;
        Assert.Equal((1, 3), (secondPanel.counts[0], secondPanel.attacks[0].damage));
        Assert.Empty(secondPanel.Calls);
    }

    [Fact]
    public void A_copy_of_a_live_object_keeps_its_position_and_its_external_references()
    {
        using var world = new TestWorld();
        var outsideObject = new SceneObject("Outside");
        var parent = new SceneObject("Parent", isRect: true);
        ((UIRect)parent.Transform).Size = new Vector2(300);
        var original = new SceneObject("One", parent.Transform, isRect: true);
        ((UIRect)original.Transform).Stretch();
        var panel = original.Add<Panel>();
        panel.box = outsideObject;
        panel.spot = original.Transform;
        panel.Close();

        var copy = original.Copy(outsideObject.Transform).Get<Panel>()!;

        Assert.Same(outsideObject, copy.box);
        Assert.Same(copy.Transform, copy.spot);
        Assert.Same(outsideObject.Transform, copy.Transform.Parent);
        Assert.Equal(0, copy.Rect!.Width);
        Assert.Equal(300, original.Copy(parent.Transform).Get<Panel>()!.Rect!.Width);
        Assert.Empty(copy.Calls);
    }

    [Fact]
    public void An_outline_becomes_a_full_copy_when_it_is_completed()
    {
        using var content = new ContentFolder(("Row.xml", """
            <Panel number="3" txt_title="name" width="40" height="20">
              <Widget name="name" text="old" anchor="stretch" />
            </Panel>
            """));
        using var world = new TestWorld(content.Path);
        var list = new SceneObject("List", isRect: true);
        var model = Engine.Content.Template("Row")!.Copy(list.Transform);

        var row = model.CopyOutline(list.Transform);
        var panel = row.Get<Panel>()!;
        Assert.True(row.IsOutline);
        Assert.True(panel.IsActive);
        Assert.Equal(0, row.Transform.ChildCount);
        Assert.Null(panel.txt_title);
        Assert.Equal(40f, panel.Rect!.Width);
        panel.Rect.Width = 60;

        // Copying an outline also completes it.
        Assert.Equal("old", row.Copy(list.Transform).Get<Panel>()!.txt_title!.text);
        row.Complete();
        Assert.False(row.IsOutline);
        Assert.Equal(3, panel.number);
        Assert.Equal(60f, panel.txt_title!.Rect!.Width);
        Assert.Same(row.Transform, panel.txt_title.Transform.Parent);
        Assert.True(panel.txt_title.IsActive);
    }
}
