using System.Numerics;

namespace Engine.Tests;

public sealed class TrailTests
{
    [Fact]
    public void A_trail_follows_its_object_and_restarts_when_shown()
    {
        using var world = new TestWorld();
        var obj = new SceneObject("Orb");
        var trail = obj.Add<TrailRenderer>();
        trail.time = 0.21f;
        for (var step = 0; step < 12; step++)
        {
            obj.Transform.Position = new Vector3(0, 0, step);
            world.Run();
        }

        Assert.Equal(new Vector3(0, 0, 11), trail.PointAt(0));
        Assert.Equal(new Vector3(0, 0, 5), trail.PointAt(trail.PointCount - 1));

        world.Run(10);
        Assert.Equal(trail.PointAt(0), trail.PointAt(trail.PointCount - 1));

        obj.Hide();
        obj.Show();
        Assert.Equal(0, trail.PointCount);
    }

    [Fact]
    public void Between_two_steps_a_trail_ends_at_the_drawn_object()
    {
        using var world = new TestWorld();
        DrawWorld.Interpolates = true;
        var orb = new SceneObject("orb");
        var trail = orb.Add<TrailRenderer>();
        world.Run();
        for (var step = 0; step < 12; step++)
        {
            orb.Transform.Position += new Vector3(0, 0, 0.5f);
            world.Run();
            DrawWorld.StepProgress = 0.25f;
            Assert.Equal(orb.Transform.Position.Z - 0.375f, trail.PointAt(0).Z, 4);
            Assert.Equal(trail.PointAt(0).Z, Enumerable.Range(0, trail.PointCount).Max(index => trail.PointAt(index).Z));
            DrawWorld.StepProgress = 1;
        }
    }
}
