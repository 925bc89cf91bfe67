using System.Numerics;

namespace Engine.Tests;

public sealed class TweenTests
{
    private readonly List<string> entries = [];
    private void Record(string text) => entries.Add($"{text}@{Time.Frame}");

    private static SceneObject NewObject() => new("thing");

    [Fact]
    public void A_tween_ends_exactly_at_its_target_even_on_a_hidden_object()
    {
        using var world = new TestWorld();
        var obj = NewObject();
        obj.Hide();
        Tween.LocalPosition(obj.Transform, new Vector3(0.1f, 0.2f, 0.3f), 0.1f).Delayed(0.1f).OnDone(() => Record("done"));
        Tween.Scale(obj.Transform, Axis.X, 3, 0.2f).Eased(Ease.Linear);
        world.Run(3);
        Assert.Equal(0, obj.Transform.LocalPosition.Length(), 1e-5f);
        Assert.Equal(new Vector3(2, 1, 1), obj.Transform.LocalScale);
        world.Run(10);
        Assert.Equal(new Vector3(0.1f, 0.2f, 0.3f), obj.Transform.LocalPosition);
        Assert.Equal(["done@6"], entries);
    }

    /// <summary>A movement of 10 units over six frames, checked every third frame.</summary>
    [Theory]
    [InlineData(LoopKind.Restart, 2, "5 0 5 10 10")]
    [InlineData(LoopKind.BackAndForth, 2, "5 10 5 0 0")]
    [InlineData(LoopKind.BackAndForth, -1, "5 10 5 0 5")]
    [InlineData(LoopKind.Incremental, 3, "5 10 15 20 25")]
    public void A_looped_tween_repeats_in_its_mode(LoopKind kind, int loopCount, string expected)
    {
        using var world = new TestWorld();
        var obj = NewObject();
        Tween.Position(obj.Transform, Axis.Y, 10, 0.2f).Eased(Ease.Linear).Looped(loopCount, kind);
        var heights = new List<float>();
        for (var i = 0; i < 5; i++)
        {
            world.Run(3);
            heights.Add(MathF.Round(obj.Transform.Position.Y, 3));
        }
        Assert.Equal(expected, string.Join(' ', heights));
    }

    [Fact]
    public void An_unscaled_sequence_plays_its_steps_in_order_at_time_scale_0()
    {
        using var world = new TestWorld();
        var obj = NewObject();
        obj.Add<SpriteRenderer>().color = new Color(1, 0, 0, 0);
        var scaled = Tween.Scale(obj.Transform, 9, 0.1f);
        Time.Scale = 0;
        Tween.Sequence()
            .Then(Tween.LocalRotation(obj.Transform, new Vector3(0, 0, 90), 0.1f, RotationMode.Added).Delayed(0.1f))
            .Then(Tween.Fade(Fading.PartOf(obj)!, 1, 0.2f))
            .Along(Tween.MoveBy(obj.Transform, Vector3.UnitX, 0.1f).OnDone(() => Record("moved")))
            .Unscaled().OnDone(() => Record("all"));
        obj.Transform.LocalAngles = new Vector3(0, 0, 30);
        world.Run(6);
        Assert.Equal(120, obj.Transform.LocalAngles.Z, 1e-3f);
        Assert.Equal(0, obj.Get<SpriteRenderer>()!.color.A);
        world.Run(10);
        Assert.Equal(new Color(1, 0, 0, 1), obj.Get<SpriteRenderer>()!.color);
        Assert.Equal(["moved@9", "all@12"], entries);
        Assert.Equal(Vector3.One, obj.Transform.LocalScale);
        Assert.False(scaled.IsDone);
    }

    [Fact]
    public void A_finished_tween_can_be_restarted()
    {
        using var world = new TestWorld();
        var obj = NewObject();
        obj.Transform.LocalPosition = new Vector3(2, 0, 0);
        var tween = Tween.LocalPosition(obj.Transform, Axis.X, 5, 0.1f).OnDone(() => Record("in"));
        world.Run(5);
        obj.Transform.LocalPosition = new Vector3(9, 0, 0);
        tween.Restart();
        Assert.Equal(2, obj.Transform.LocalPosition.X);
        world.Run(3);
        Assert.Equal(5, obj.Transform.LocalPosition.X);
        Assert.Equal(["in@3", "in@8"], entries);
    }

    [Fact]
    public void A_killed_tween_can_stop_where_it_is_or_jump_to_its_end()
    {
        using var world = new TestWorld();
        var (obj, completedObject, destroyedObject) = (NewObject(), NewObject(), NewObject());
        var stoppedTween = Tween.Position(obj.Transform, Vector3.One, 1).OnDone(() => Record("never"));
        Tween.Position(destroyedObject.Transform, Vector3.One, 0.1f).OnDone(() => Record("never"));
        Tween.Position(completedObject.Transform, Vector3.One, 1).OnDone(() => Record("completed"));
        world.Run();
        Tween.KillAll(obj.Transform);
        Tween.KillAll(completedObject, true);
        destroyedObject.Destroy();
        world.Run(40);
        Assert.True(stoppedTween.IsDone);
        Assert.InRange(obj.Transform.Position.X, 0.001f, 0.5f);
        Assert.Equal(Vector3.One, completedObject.Transform.Position);
        Assert.Equal(["completed@1"], entries);
    }

    [Fact]
    public void A_callback_can_end_its_own_tween()
    {
        using var world = new TestWorld();
        var (obj, destroyedObject) = (NewObject(), NewObject());
        Tween.Value(static () => 0, Kill, 1, 0.1f, obj).OnDone(() => Record("never"));
        Tween.Path(destroyedObject.Transform, [Vector3.One], 0.1f, _ => destroyedObject.Destroy()).OnDone(() => Record("never"));
        world.Run(5);
        Assert.Empty(entries);

        void Kill(float value)
        {
            if (value == 1) Tween.KillAll(obj);
        }
    }

    [Fact]
    public void Every_loop_of_a_sequence_plays_completely()
    {
        using var world = new TestWorld();
        var obj = NewObject();
        Tween.Sequence()
            .Then(Tween.Scale(obj.Transform, 2, 0.1f).OnDone(() => Record("grown")))
            .Then(Tween.Scale(obj.Transform, 1, 0.05f).OnDone(() => Record("back"))).Looped(2);
        Tween.Path(NewObject().Transform, [Vector3.Zero, Vector3.UnitX], 0.15f, pointIndex => Record($"{pointIndex}")).Looped(2);
        world.Run(12);
        Assert.Equal(["0@1", "grown@3", "back@5", "1@5", "0@5", "grown@8", "back@9", "1@9"], entries);
    }

    [Theory]
    [InlineData(RotationMode.Short, 355)]
    [InlineData(RotationMode.Full, 180)]
    [InlineData(RotationMode.Added, 185)]
    public void A_rotation_takes_the_requested_direction(RotationMode mode, float halfway)
    {
        using var world = new TestWorld();
        var obj = NewObject();
        obj.Transform.Angles = new Vector3(0, 10, 0);
        Tween.Rotation(obj.Transform, new Vector3(0, mode == RotationMode.Short ? 340 : 350, 0), 0.2f, mode).Eased(Ease.Linear);
        world.Run(3);
        Assert.Equal(halfway, obj.Transform.Angles.Y, 1e-2f);
    }

    [Fact]
    public void A_path_tween_reports_the_points_that_it_passes()
    {
        using var world = new TestWorld();
        var obj = NewObject();
        Vector3[] points = [new(0, 0, 0), new(2, 0, 0), new(2, 2, 0), new(0, 2, 0)];
        Tween.Path(obj.Transform, points, 1,
            i => entries.Add($"{i}:{Vector3.Distance(obj.Transform.Position, points[i]) < 0.3f}")).Eased(Ease.Linear);
        world.Run(15);
        // Halfway, between the second and third point, the curve extends beyond both.
        Assert.Equal(1, obj.Transform.Position.Y, 1e-2f);
        Assert.InRange(obj.Transform.Position.X, 2.2f, 2.3f);
        world.Run(16);
        Assert.Equal(points[3], obj.Transform.Position);
        Assert.Equal(["0:True", "1:True", "2:True", "3:True"], entries);
    }

    [Fact]
    public void A_tween_can_have_a_speed_instead_of_a_duration()
    {
        using var world = new TestWorld();
        var obj = NewObject();
        Tween.Position(obj.Transform, new Vector3(3, 4, 0), 10).AtSpeed().OnDone(() => Record("there"));
        world.Run(20);
        Assert.Equal(["there@15"], entries);
    }

    [Fact]
    public void An_exception_in_one_tween_does_not_stop_the_others()
    {
        using var world = new TestWorld();
        var value = 0f;
        Tween.Value(() => value, _ => throw new InvalidOperationException("bad"), 1, 0);
        Tween.Value(() => value, v => value = v, 1, 0.1f);
        world.Run(3);
        Assert.Contains("bad", world.TakeError());
        Assert.Equal(1, value);
    }

    [Fact]
    public void A_tween_component_plays_the_steps_of_its_template()
    {
        using var content = new ContentFolder(("Tip.xml", """
            <TweenComponent>
              <step move="0,50,0" seconds="0.1" ease="OutBack" />
              <step move="0,10,0" scale="2,2,2" seconds="0.1" curve="0:0 1:1" />
            </TweenComponent>
            """));
        using var world = new TestWorld(content.Path);
        var tip = Content.Template("Tip")!.Copy().Get<TweenComponent>()!;
        world.Run(5);
        Assert.Equal(Vector3.Zero, tip.Transform.Position);
        tip.OnDone(() => tip.Object.Destroy()).Play();
        world.Run(6);
        Assert.Equal(new Vector3(0, 60, 0), tip.Transform.LocalPosition);
        Assert.False(tip.Exists());
    }
}
