using System.Numerics;

namespace Engine.Tests;

/// <summary>Pictures between two logic steps.</summary>
public sealed class InterpolationTests : IDisposable
{
    private readonly TestWorld world = new();
    private readonly SceneObject runner = new("runner");
    private readonly SpriteRenderer renderer;

    public InterpolationTests()
    {
        DrawWorld.Interpolates = true;
        renderer = runner.Add<SpriteRenderer>();
        world.Run();
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Frames_between_two_steps_are_interpolated_evenly()
    {
        var positions = new List<float>();
        for (var step = 0; step < 3; step++)
        {
            runner.Transform.Position += new Vector3(0, 0, 0.15f);
            world.Run();
            for (var frame = 0; frame < 5; frame++)
            {
                DrawWorld.StepProgress = frame / 5f;
                positions.Add(renderer.DrawnToWorld.Translation.Z);
            }
        }
        Assert.All(positions.Zip(positions.Skip(1), (a, b) => b - a), distance => Assert.Equal(0.03f, distance, 4));
    }

    [Theory]
    [InlineData("a jump to another place")]
    [InlineData("hidden and shown again elsewhere")]
    [InlineData("another parent")]
    public void Teleports_and_newly_shown_objects_are_not_interpolated(string change)
    {
        if (change.StartsWith("hidden")) runner.Hide();
        if (change.StartsWith("another")) runner.Transform.SetParent(new SceneObject("hand").Transform);
        runner.Transform.Position = new Vector3(0, 0, change.StartsWith("a jump") ? 5 : 0.5f);
        runner.Show();
        world.Run();
        DrawWorld.StepProgress = 0.1f;

        Assert.Equal(runner.Transform.Position, renderer.DrawnToWorld.Translation);
    }

    [Fact]
    public void A_half_turn_within_one_step_is_not_interpolated()
    {
        runner.Transform.Angles = new Vector3(0, 180, 0);
        runner.Transform.Position = new Vector3(0, 0, 0.1f);
        world.Run();
        DrawWorld.StepProgress = 0.5f;

        Assert.Equal(-1, renderer.DrawnToWorld.M33, 4);
        Assert.Equal(0.05f, renderer.DrawnToWorld.Translation.Z, 4);
    }

    [Fact]
    public void An_object_that_appears_on_a_moving_one_moves_with_it()
    {
        runner.Transform.Position = new Vector3(0, 0, 0.8f);
        runner.Transform.Angles = new Vector3(0, 180, 0);
        var flag = new SceneObject("flag", runner.Transform).Add<SpriteRenderer>();
        flag.Transform.LocalPosition = new Vector3(0, 2, 1);
        world.Run();
        DrawWorld.StepProgress = 0.25f;

        Assert.True(Vector3.Distance(new Vector3(0, 2, 0.2f - 1), flag.DrawnToWorld.Translation) < 1e-4f);
    }

    /// <summary>Whether such a fighter is mirrored hangs on the last digits of his rotation; he would flicker.</summary>
    [Fact]
    public void A_fighter_who_faces_the_camera_is_mirrored_as_in_the_last_step()
    {
        var fighter = new SceneObject("body", runner.Transform).Add<Figure>();
        fighter.towardsCamera = 14;
        for (var step = 0; step < 20; step++)
        {
            runner.Transform.Position += new Vector3(0, 0.02f, 0.1f);
            runner.Transform.Angles = new Vector3(step % 3 * 0.3f, 270, 0);
            world.Run();
            DrawWorld.StepProgress = 0.5f;
            Assert.Equal(fighter.ModelToObject.GetDeterminant(), fighter.DrawnModelToObject.GetDeterminant(), 3);
            DrawWorld.StepProgress = 1;
        }
    }

    [Fact]
    public void Small_camera_moves_are_interpolated_and_large_ones_are_cuts()
    {
        var camera = runner.Add<Camera>();
        world.Run();
        camera.Transform.Position = new Vector3(0, 0, 0.2f);
        world.Run();
        DrawWorld.StepProgress = 0.5f;
        Assert.Equal(0.1f, camera.DrawnPose.Position.Z, 4);

        camera.Transform.Position = new Vector3(0, 0, 9);
        world.Run();
        Assert.Equal(9, camera.DrawnPose.Position.Z);
    }

    /// <summary>The way from the camera's last shot to this one must not make the jump look like part of a fast move.</summary>
    [Fact]
    public void A_camera_that_jumps_right_after_it_was_shown_is_not_interpolated()
    {
        runner.Transform.Position = new Vector3(0, 0, 20);
        var camera = runner.Add<Camera>();
        world.Run();
        camera.Transform.Position = new Vector3(0, 0, 22);
        world.Run();
        DrawWorld.StepProgress = 0.5f;

        Assert.Equal(22, camera.DrawnPose.Position.Z);
    }
}
