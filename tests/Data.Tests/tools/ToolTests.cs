using System.Numerics;

namespace Game.Tests;

public sealed class ToolTests
{
    [Fact]
    public void Delayed_calls_use_scaled_or_real_time()
    {
        using var world = new TestWorld();
        var host = new SceneObject("Host").Add<SceneColor>();
        List<string> calls = [];
        Tool.RunDelayed(host, () => calls.Add("at once"), 0, true);
        Assert.Single(calls);
        Tool.RunDelayed(host, () => calls.Add("next frame"), 0, false);
        Tool.RunDelayed(host, () => calls.Add("game"), 0.5f, false);
        Tool.RunDelayed(host, () => calls.Add("real"), 0.5f, true);
        world.Run();
        Assert.Equal(["at once", "next frame"], calls);

        Time.Scale = 0;
        world.Run(20);
        Assert.Equal("real", calls[^1]);
        Time.Scale = 1;
        world.Run(20);
        Assert.Equal("game", calls[^1]);
    }

    [Fact]
    public void The_curve_passes_through_all_points_except_the_outer_ones()
    {
        Vector3[] points = [new(0, 0, 0), new(1, 2, 0), new(3, 1, 0), new(4, 4, 1), new(9, 9, 9)];
        Assert.Equal(points[1], Tool.GetPointOnCurve(points, 0));
        Assert.Equal(points[2], Tool.GetPointOnCurve(points, 0.5f));
        Assert.Equal(points[3], Tool.GetPointOnCurve(points, 1));
    }

    [Fact]
    public void The_nearest_child_with_a_name_is_found()
    {
        using var world = new TestWorld();
        var root = new SceneObject("Root");
        var deeperBone = new SceneObject("Bone", new SceneObject("Arm", root.Transform).Transform);
        var nearestBone = new SceneObject("Bone", root.Transform);
        Assert.Same(nearestBone.Transform, Tool.FindChildByName(root.Transform, "Bone"));
        Assert.Same(root.Transform, Tool.FindChildByName(root.Transform, "Root"));
        Assert.NotSame(deeperBone, nearestBone);
    }
}
