using System.Numerics;

namespace Engine.Tests;

public sealed class TriggerTests
{
    private sealed class ContactRecorder : Component
    {
        public readonly List<string> Events = [];
        public Action? OnEnter;

        protected override void OnTriggerEnter(SceneObject other)
        {
            Events.Add("+" + other.Name);
            OnEnter?.Invoke();
        }

        protected override void OnTriggerStay(SceneObject other) => Events.Add("=" + other.Name);
        protected override void OnTriggerExit(SceneObject other) => Events.Add("-" + other.Name);

        public string TakeEvents()
        {
            var text = string.Concat(Events);
            Events.Clear();
            return text;
        }
    }

    private static ContactRecorder AddTrigger(string name, float z = 0)
    {
        var trigger = new SceneObject(name);
        trigger.Transform.Position = new Vector3(0, 0, z);
        trigger.Add<ContactBox>().isTrigger = true;
        return trigger.Add<ContactRecorder>();
    }

    private static ContactRecorder AddWalker(string name, float z)
    {
        var walker = new SceneObject(name);
        walker.Transform.Position = new Vector3(0, 0, z);
        walker.Add<WalkController>();
        return walker.Add<ContactRecorder>();
    }

    [Fact]
    public void Both_objects_are_notified_when_a_contact_begins_continues_and_ends()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var (door, hero) = (AddTrigger("door"), AddWalker("hero", 5));
        world.Run();
        Assert.Equal("", door.TakeEvents() + hero.TakeEvents());

        hero.Transform.Position = Vector3.Zero;
        world.Run(2);
        Assert.Equal("+hero=hero", door.TakeEvents());
        Assert.Equal("+door=door", hero.TakeEvents());

        hero.Transform.Position = new Vector3(0, 0, 9);
        world.Run(2);
        Assert.Equal("-hero", door.TakeEvents());
        Assert.Equal("-door", hero.TakeEvents());
    }

    [Fact]
    public void Showing_an_object_begins_its_contacts_and_hiding_it_ends_them_for_the_other_side()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var (trap, hero) = (AddTrigger("trap"), AddWalker("hero", 0));
        trap.Object.Hide();
        world.Run();
        trap.Object.Show();
        world.Run();
        Assert.Equal("+trap", hero.TakeEvents());

        trap.TakeEvents();
        trap.Object.Hide();
        Assert.Equal("", hero.TakeEvents());
        world.Run(2);
        Assert.Equal("-trap", hero.TakeEvents());
        Assert.Equal("", trap.TakeEvents());
    }

    [Fact]
    public void An_object_hidden_and_shown_within_a_frame_ends_its_contact_before_a_new_one()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var (firstTrigger, hero, trap) = (AddTrigger("first"), AddWalker("hero", 0), AddTrigger("trap"));
        world.Run();
        firstTrigger.Object.Destroy();
        world.Run();
        hero.TakeEvents();

        trap.Object.Hide();
        trap.Object.Show();
        world.Run();

        Assert.Equal("-trap+trap", hero.TakeEvents());
    }

    [Fact]
    public void A_trigger_hidden_by_its_own_handler_reports_no_further_contacts()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var bomb = AddTrigger("bomb");
        bomb.OnEnter = bomb.Object.Hide;
        var (firstWalker, secondWalker) = (AddWalker("one", 0), AddWalker("two", 0));
        world.Run(3);
        Assert.Single(bomb.Events);
        // A listener that missed the entry doesn't get the exit either.
        Assert.Equal("", firstWalker.TakeEvents() + secondWalker.TakeEvents());
    }

    [Fact]
    public void Contacts_need_colliding_layers_and_running_time()
    {
        using var world = new TestWorld();
        Layers.SetName(3, "ghosts");
        Layers.SetCollision(0, 3, false);
        var (door, ghost, hero) = (AddTrigger("door"), AddWalker("ghost", 0), AddWalker("hero", 0));
        ghost.Object.Layer = 3;
        // Time left over from the longer steps must not be split into short ones.
        world.Run();
        door.TakeEvents();
        ghost.TakeEvents();
        Time.Scale = 0;
        Time.PhysicsStep = 0.001f;
        world.Run(3);
        Assert.Empty(door.Events);
        hero.Object.Hide();
        hero.Object.Show();

        Time.Scale = 1;
        Time.PhysicsStep = 0.02f;
        world.Run();
        Assert.Equal("-hero+hero", string.Concat(door.Events[..2]));
        Assert.DoesNotContain("+ghost", door.Events);
        Assert.Empty(ghost.Events);

        ghost.Object.Layer = 0;
        world.Run();
        Assert.Contains("+ghost", door.Events);
    }

    [Fact]
    public void Rotated_scaled_and_mirrored_boxes_touch_where_they_are()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var beam = AddTrigger("beam");
        beam.Transform.LocalScale = new Vector3(1, 1, 8);
        var crate = AddTrigger("crate", 3);
        world.Run();
        Assert.Equal("+crate", beam.TakeEvents());

        beam.Transform.Angles = new Vector3(0, 90, 0);
        world.Run();
        Assert.Equal("-crate", beam.TakeEvents());

        beam.Get<ContactBox>()!.size = new Vector3(8, 1, 1);
        world.Run();
        Assert.Equal("+crate", beam.TakeEvents());

        // When mirrored, it leans the other way.
        crate.Transform.Position = new Vector3(0, 2, 2);
        beam.Transform.LocalScale = Vector3.One;
        beam.Transform.Angles = new Vector3(0, 90, 45);
        world.Run();
        Assert.Equal("-crate", beam.TakeEvents());
        beam.Transform.Parent = new SceneObject("mirror").Transform;
        beam.Transform.Parent!.LocalScale = new Vector3(1, 1, -1);
        world.Run();
        Assert.Equal("+crate", beam.TakeEvents());
    }

    /// <summary>A rune that is dragged over its slot lies at another depth.</summary>
    [Fact]
    public void Flat_boxes_touch_at_any_depth_but_only_each_other()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var screen = Canvas.Create("screen");
        var (slot, rune) = (AddWidget("slot", 0), AddWidget("rune", 150));
        AddWalker("hero", 0);
        world.Run();
        Assert.Equal("", slot.TakeEvents());

        rune.Rect!.AnchoredPosition = new Vector2(60, 0);
        rune.Rect.LocalPosition += new Vector3(0, 0, -900);
        world.Run(2);
        Assert.Equal("+rune=rune", slot.TakeEvents());

        ContactRecorder AddWidget(string name, float x)
        {
            var widget = new SceneObject(name, screen.Transform, isRect: true);
            ((UIRect)widget.Transform).AnchoredPosition = new Vector2(x, 0);
            var box = widget.Add<ContactBox>();
            box.size = new Vector3(100, 100, 1);
            box.isTrigger = true;
            box.flat = true;
            return widget.Add<ContactRecorder>();
        }
    }
}
