using System.Numerics;

namespace Engine.Tests;

public sealed class CameraTests
{
    private static Camera AddCamera(Vector3 position, Vector3 angles)
    {
        var obj = new SceneObject("Camera");
        obj.Transform.Position = position;
        obj.Transform.Angles = angles;
        return obj.Add<Camera>();
    }

    /// <summary>The battle's camera: from the side, with the lane running to the right.</summary>
    [Fact]
    public void For_a_camera_looking_along_minus_x_positive_z_is_on_the_right()
    {
        using var world = new TestWorld();
        var camera = AddCamera(new Vector3(5, 1, 10), new Vector3(0, 270, 0));

        Assert.Equal(640, camera.WorldToScreen(new Vector3(0, 1, 10)).X, 0.01);
        Assert.True(camera.WorldToScreen(new Vector3(0, 1, 11)).X > 700);
        Assert.True(camera.WorldToScreen(new Vector3(0, 2, 10)).Y > 400);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ScreenToWorld_reverses_WorldToScreen(bool orthographic)
    {
        using var world = new TestWorld();
        var camera = AddCamera(new Vector3(3, -2, 7), new Vector3(12, 200, 5));
        camera.orthographic = orthographic;
        camera.viewport = new Vector4(0.25f, 0, 0.5f, 1);
        var point = camera.Transform.TransformPoint(new Vector3(0.7f, -1.1f, 6));

        var onScreen = camera.WorldToScreen(point);

        Assert.Equal(6, onScreen.Z, 0.0001);
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(onScreen)) < 0.001f);
    }

    [Fact]
    public void Only_visible_cameras_are_drawn_sorted_by_their_order()
    {
        using var world = new TestWorld();
        var lastCamera = AddCamera(default, default);
        lastCamera.order = 2;
        var firstCamera = AddCamera(default, default);
        Assert.Equal([firstCamera, lastCamera], Camera.Live);

        lastCamera.Object.Hide();
        Assert.Equal([firstCamera], Camera.Live);
    }
}
