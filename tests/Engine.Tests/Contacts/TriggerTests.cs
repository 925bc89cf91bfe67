using System.Numerics;

namespace Engine.Tests;

public sealed class TriggerTests
{
    private sealed class Ear : Component
    {
        public readonly List<string> Heard = [];
        public Action? OnEnter;

        protected override void OnTriggerEnter(SceneObject other)
        {
            Heard.Add("+" + other.Name);
            OnEnter?.Invoke();
        }

        protected override void OnTriggerStay(SceneObject other) => Heard.Add("=" + other.Name);
        protected override void OnTriggerExit(SceneObject other) => Heard.Add("-" + other.Name);

        public string Take()
        {
            var all = string.Concat(Heard);
            Heard.Clear();
            return all;
        }
    }

    private static Ear Volume(string name, float z = 0)
    {
        var volume = new SceneObject(name);
        volume.Transform.Position = new Vector3(0, 0, z);
        volume.Add<ContactBox>().isTrigger = true;
        return volume.Add<Ear>();
    }

    private static Ear Walker(string name, float z)
    {
        var walker = new SceneObject(name);
        walker.Transform.Position = new Vector3(0, 0, z);
        walker.Add<WalkController>();
        return walker.Add<Ear>();
    }

    [Fact]
    public void Both_objects_are_notified_when_a_contact_begins_continues_and_ends()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var (door, hero) = (Volume("door"), Walker("hero", 5));
        world.Run();
        Assert.Equal("", door.Take() + hero.Take());

        hero.Transform.Position = Vector3.Zero;
        world.Run(2);
        Assert.Equal("+hero=hero", door.Take());
        Assert.Equal("+door=door", hero.Take());

        hero.Transform.Position = new Vector3(0, 0, 9);
        world.Run(2);
        Assert.Equal("-hero", door.Take());
        Assert.Equal("-door", hero.Take());
    }

    [Fact]
    public void Showing_an_object_begins_its_contacts_and_hiding_it_ends_them_for_the_other_side()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var (trap, hero) = (Volume("trap"), Walker("hero", 0));
        trap.Object.Hide();
        world.Run();
        trap.Object.Show();
        world.Run();
        Assert.Equal("+trap", hero.Take());

        trap.Take();
        trap.Object.Hide();
        Assert.Equal("", hero.Take());
        world.Run(2);
        Assert.Equal("-trap", hero.Take());
        Assert.Equal("", trap.Take());
    }

    [Fact]
    public void An_object_hidden_and_shown_within_a_frame_ends_its_contact_before_a_new_one()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var (first, hero, trap) = (Volume("first"), Walker("hero", 0), Volume("trap"));
        world.Run();
        first.Object.Destroy();
        world.Run();
        hero.Take();

        trap.Object.Hide();
        trap.Object.Show();
        world.Run();

        Assert.Equal("-trap+trap", hero.Take());
    }

    [Fact]
    public void A_trigger_hidden_by_its_own_handler_reports_no_further_contacts()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var bomb = Volume("bomb");
        bomb.OnEnter = bomb.Object.Hide;
        var (one, two) = (Walker("one", 0), Walker("two", 0));
        world.Run(3);
        Assert.Single(bomb.Heard);
        // A listener that missed the entry doesn't get the exit either.
        Assert.Equal("", one.Take() + two.Take());
    }

    [Fact]
    public void Contacts_need_colliding_layers_and_running_time()
    {
        using var world = new TestWorld();
        Layers.Name(3, "ghosts");
        Layers.SetCollision(0, 3, false);
        var (door, ghost, hero) = (Volume("door"), Walker("ghost", 0), Walker("hero", 0));
        ghost.Object.Layer = 3;
        // Time left over from the longer steps must not be split into short ones.
        world.Run();
        door.Take();
        ghost.Take();
        Time.Scale = 0;
        Time.PhysicsStep = 0.001f;
        world.Run(3);
        Assert.Empty(door.Heard);
        hero.Object.Hide();
        hero.Object.Show();

        Time.Scale = 1;
        Time.PhysicsStep = 0.02f;
        world.Run();
        Assert.Equal("-hero+hero", string.Concat(door.Heard[..2]));
        Assert.DoesNotContain("+ghost", door.Heard);
        Assert.Empty(ghost.Heard);

        ghost.Object.Layer = 0;
        world.Run();
        Assert.Contains("+ghost", door.Heard);
    }

    [Fact]
    public void Rotated_scaled_and_mirrored_boxes_touch_where_they_are()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var beam = Volume("beam");
        beam.Transform.LocalScale = new Vector3(1, 1, 8);
        var crate = Volume("crate", 3);
        world.Run();
        Assert.Equal("+crate", beam.Take());

        beam.Transform.Angles = new Vector3(0, 90, 0);
        world.Run();
        Assert.Equal("-crate", beam.Take());

        beam.Get<ContactBox>()!.size = new Vector3(8, 1, 1);
        world.Run();
        Assert.Equal("+crate", beam.Take());

        // When mirrored, it leans the other way.
        crate.Transform.Position = new Vector3(0, 2, 2);
        beam.Transform.LocalScale = Vector3.One;
        beam.Transform.Angles = new Vector3(0, 90, 45);
        world.Run();
        Assert.Equal("-crate", beam.Take());
        beam.Transform.Parent = new SceneObject("mirror").Transform;
        beam.Transform.Parent!.LocalScale = new Vector3(1, 1, -1);
        world.Run();
        Assert.Equal("+crate", beam.Take());
    }

    /// <summary>As when a rune is dragged over its slot.</summary>
    [Fact]
    public void Flat_boxes_touch_at_any_depth_but_only_each_other()
    {
        using var world = new TestWorld();
        Time.PhysicsStep = Time.FrameStep;
        var screen = Canvas.Create("screen");
        var (slot, rune) = (Widget("slot", 0), Widget("rune", 150));
        Walker("hero", 0);
        world.Run();
        Assert.Equal("", slot.Take());

        rune.Rect!.AnchoredPosition = new Vector2(60, 0);
        rune.Rect.LocalPosition += new Vector3(0, 0, -900);
        world.Run(2);
        Assert.Equal("+rune=rune", slot.Take());

        Ear Widget(string name, float x)
        {
            var widget = new SceneObject(name, screen.Transform, isRect: true);
            ((UIRect)widget.Transform).AnchoredPosition = new Vector2(x, 0);
            var box = widget.Add<ContactBox>();
            box.size = new Vector3(100, 100, 1);
            box.isTrigger = true;
            box.flat = true;
            return widget.Add<Ear>();
        }
    }
}
