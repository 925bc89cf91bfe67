using System.Numerics;

namespace Visual.Tests;

public sealed class LineTests
{
    [Fact]
    public void Lines_and_trails_are_drawn_in_the_world()
    {
        using var world = new VisualWorld();
        VisualWorld.AddCamera(new Vector3(0, 1.2f, 0));
        var line = new SceneObject("Line").Add<LineRenderer>();
        line.points = [new Vector3(0, 0.4f, -2), new Vector3(0, 0.6f, 2)];
        line.startColor = Color.White;
        line.endColor = new Color(1, 0.4f, 0);
        var orb = new SceneObject("Orb");
        var trail = orb.Add<TrailRenderer>();
        trail.time = 1;
        trail.startWidth = 0.2f;
        trail.endWidth = 0;
        for (var step = 0; step < 20; step++)
        {
            var (s, c) = MathF.SinCos(step * 0.2f);
            orb.Transform.Position = new Vector3(0, 1.6f + s * 0.6f, c);
            World.Step();
        }

        var picture = world.Take("bands");

        Assert.True(picture.At(250, 182).R > 0.9f);
        Assert.True(picture.CountColors(500, 300, 400, 300) > 4);
    }
}
