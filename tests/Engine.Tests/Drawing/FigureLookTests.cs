using System.Numerics;

namespace Engine.Tests;

public sealed class FigureLookTests
{
    /// <summary>Both fighters show the same side to the camera: one is the mirror image of the other.</summary>
    [Fact]
    public void A_figure_facing_left_is_mirrored_and_turned_towards_the_camera()
    {
        using var world = new TestWorld();
        var obj = new SceneObject("Hero");
        var figure = obj.Add<Figure>();
        figure.towardsCamera = 15;
        var hand = new Vector3(0.5f, 1, 0.3f);

        var handFacingRight = Vector3.Transform(hand, figure.ModelToObject * obj.Transform.ToWorld);
        obj.Transform.Angles = new Vector3(0, 180, 0);
        var handFacingLeft = Vector3.Transform(hand, figure.ModelToObject * obj.Transform.ToWorld);

        Assert.True(Vector3.Distance(handFacingRight * new Vector3(1, 1, -1), handFacingLeft) < 0.0001f);
        Assert.True(Vector3.TransformNormal(Vector3.UnitZ, figure.ModelToObject * obj.Transform.ToWorld).X > 0.2f);
    }

    [Theory]
    [InlineData(0, 1), InlineData(180, 1), InlineData(0, -1), InlineData(180, -1)]
    public void A_large_figure_is_drawn_behind_the_lane(float yaw, float scaleX)
    {
        using var world = new TestWorld();
        var body = new SceneObject("Boss");
        var figure = new SceneObject("Body", body.Transform).Add<Figure>();
        figure.behind = 1.5f;
        (body.Transform.Angles, body.Transform.LocalScale) = (new Vector3(0, yaw, 0), new Vector3(scaleX, 1, 1));

        Assert.Equal(-1.5f, (figure.ModelToObject * figure.Transform.ToWorld).Translation.X, 0.001f);
    }
}
