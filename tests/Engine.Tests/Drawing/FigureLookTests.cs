using System.Numerics;

namespace Engine.Tests;

public sealed class FigureLookTests
{
    /// <summary>Both fighters show the camera the same side: one is the mirror image of the other.</summary>
    [Fact]
    public void Who_faces_left_is_mirrored_and_both_turn_to_the_camera()
    {
        using var world = new TestWorld();
        var obj = new SceneObject("Hero");
        var figure = obj.Add<Figure>();
        figure.towardsCamera = 15;
        var hand = new Vector3(0.5f, 1, 0.3f);

        var right = Vector3.Transform(hand, figure.Stance * obj.Transform.ToWorld);
        obj.Transform.Angles = new Vector3(0, 180, 0);
        var left = Vector3.Transform(hand, figure.Stance * obj.Transform.ToWorld);

        Assert.True(Vector3.Distance(right * new Vector3(1, 1, -1), left) < 0.0001f);
        Assert.True(Vector3.TransformNormal(Vector3.UnitZ, figure.Stance * obj.Transform.ToWorld).X > 0.2f);
    }
}
