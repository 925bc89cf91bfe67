using System.Numerics;

namespace Game.Tests;

/// <summary>Small components for templates.</summary>
public sealed class BehaviourTests
{
    [Fact]
    public void A_follower_keeps_its_own_position_on_the_other_axes()
    {
        using var world = new TestWorld();
        var target = new SceneObject("target");
        var follower = Create<DravoFollow>(component =>
        {
            component.target = target.Transform;
            component.isPosX = false;
            component.isPosZ = false;
        });
        follower.Transform.Position = new Vector3(1, 2, 3);
        target.Transform.Position = new Vector3(7, 8, 9);
        world.Run();
        Assert.Equal(new Vector3(1, 8, 3), follower.Transform.Position);

        target.Destroy();
        world.Run();
        Assert.Contains("跟随目标为空", world.TakeError());
        follower.Object.Destroy();
    }

    [Fact]
    public void A_moving_object_starts_at_its_original_position_when_shown()
    {
        using var world = new TestWorld();
        var mover = Create<DoMoveControl>(component => (component.addLocalMoveV3, component.time) = (new Vector3(4, 0, 0), 0.2f));
        world.Run(10);
        Assert.Equal(4, mover.Transform.Position.X, 0.001f);
        mover.Object.Hide();
        mover.Object.Show();
        Assert.Equal(0, mover.Transform.Position.X);
    }

    [Fact]
    public void At_time_scale_0_nothing_is_rotated_or_destroyed()
    {
        using var world = new TestWorld();
        var dying = Create<AutoDestroy>(component => component.duration = 0.1f);
        var rotator = Create<Rotate>(_ => { });
        Time.Scale = 0;
        world.Run(30);
        Assert.True(dying.Exists());
        Assert.Equal(Vector3.Zero, rotator.Transform.Angles);
        Time.Scale = 1;
        world.Run(6);
        Assert.False(dying.Exists());
        Assert.Equal(20, rotator.Transform.Angles.Y, 0.01f);
    }

    [Fact]
    public void A_scrolling_texture_wraps_and_is_restored_at_the_end()
    {
        using var world = new TestWorld();
        var material = new Material { Picture = new Picture("", 1, 1), Offset = new Vector2(0.9f, 0) };
        var scroller = Create<DravoUVAnim>(component =>
        {
            component.Object.Add<SpriteRenderer>().material = material;
            component.offsetSpeed = new Vector2(6, 0);
        });
        world.Run();
        Assert.Equal(0.1f, material.Offset.X, 0.001f);
        scroller.Object.Destroy();
        world.Run();
        Assert.Equal(0.9f, material.Offset.X);
    }

    [Fact]
    public void An_effect_is_delayed_once()
    {
        using var world = new TestWorld();
        var delay = Create<Delay>(component => component.Object.Add<Effect>());
        delay.Object.Hide();
        delay.Object.Show();
        Assert.Equal(1, delay.Get<Effect>()!.startDelay.constant);
    }

    /// <summary>Adds a component like a template does, with its settings applied before it is created.</summary>
    private static T Create<T>(Action<T> configure) where T : Component, new()
    {
        var obj = new SceneObject(typeof(T).Name);
        obj.Hide();
        var component = obj.Add<T>();
        configure(component);
        obj.Show();
        return component;
    }
}
