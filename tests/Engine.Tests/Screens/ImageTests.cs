namespace Engine.Tests;

public sealed class ImageTests
{
    [Fact]
    public void A_draining_bar_is_interpolated_between_two_steps()
    {
        using var world = new TestWorld();
        var bar = new SceneObject("bar", Canvas.Create("screen").Transform, isRect: true).Add<Image>();
        bar.fill = FillKind.Horizontal;
        world.Run();
        Assert.Equal(100, WidthAt(1));

        bar.fillAmount = 0.9f;
        world.Run();
        Assert.Equal([99, 95, 90], new[] { 0.1f, 0.5f, 1 }.Select(WidthAt));

        float WidthAt(float stepProgress)
        {
            DrawWorld.StepProgress = stepProgress;
            UISystem.PrepareFrame();
            var left = bar.Mesh.Vertices.Min(static corner => corner.Position.X);
            var right = bar.Mesh.Vertices.Max(static corner => corner.Position.X);
            return MathF.Round(right - left, 3);
        }
    }
}
