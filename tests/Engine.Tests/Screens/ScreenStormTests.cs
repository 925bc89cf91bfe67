namespace Engine.Tests;

/// <summary>Changes screens randomly, and compares everything that the toolkit caches between frames with a fresh calculation.</summary>
public class ScreenStormTests
{
    private const int MaxObjects = 80;

    private readonly Random random = new(5);
    private readonly List<SceneObject> objects = [];

    [Fact]
    public void Cached_graphics_always_match_freshly_built_ones()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        for (var step = 0; step < 3000; step++)
        {
            if (random.Next(2) == 0) ChangeRandomly(player);
            player.MoveTo(random.Next(-400, 400), random.Next(-300, 300));
            Input.FeedButton(0, random.Next(2) == 0);
            Input.FeedText("光");
            world.Run();

            var cachedGraphics = ReadGraphics();
            player.Canvas.Enabled = false;
            player.Canvas.Enabled = true;
            foreach (var graphic in player.Canvas.Object.GetAllInChildren<Graphic>()) graphic.MarkChanged();
            Assert.Equal(ReadGraphics(), cachedGraphics);
        }
    }

    private void ChangeRandomly(TestPlayer player)
    {
        objects.RemoveAll(obj => !obj.Exists());
        if (objects.Count == 0) objects.Add(CreateObject(player, player.Canvas.Transform));
        var (target, newParent) = (objects[random.Next(objects.Count)], objects[random.Next(objects.Count)]);
        if (objects.Count > MaxObjects)
        {
            target.Destroy();
            return;
        }
        switch (random.Next(12))
        {
            case 0: target.Destroy(); break;
            case 1: target.SetActive(!target.ActiveSelf); break;
            case 2: target.Transform.SiblingIndex = random.Next(4); break;
            case 3 when !newParent.Transform.IsBelow(target.Transform): target.Transform.SetParent(newParent.Transform, false); break;
            case 4 when target.Get<Canvas>() is { } canvas:
                canvas.order = random.Next(4);
                canvas.overrideSorting = random.Next(2) == 0;
                break;
            case 5 when target.Get<Graphic>() is { } graphic: graphic.Enabled = !graphic.Enabled; break;
            case 6 when target.Get<Text>() is { } text:
                text.text = "继续 " + random.Next(100);
                text.wrap = random.Next(2) == 0;
                break;
            case > 6: objects.Add(CreateObject(player, random.Next(3) == 0 ? player.Canvas.Transform : target.Transform)); break;
        }
    }

    private SceneObject CreateObject(TestPlayer player, Transform parent)
    {
        var (x, y, size) = (random.Next(-200, 200), random.Next(-100, 100), random.Next(20, 300));
        switch (random.Next(9))
        {
            case 0: return player.Create<Canvas>(x, y, size, size, parent).Object;
            case 1: return player.Create<CanvasGroup>(x, y, size, size, parent).Object;
            case 2: return player.Create<Mask>(x, y, size, size, parent).Object;
            case 3: return player.Create<VerticalLayout>(x, y, size, size, parent).Object;
            case 4: return new SceneObject("no rectangle", parent);
            case 5: return player.Create<Text>(x, y, size, size, parent).Object;
            case 6:
                var field = player.Create<Image>(x, y, size, size, parent).Object.Add<InputField>();
                field.label = player.Create<Text>(0, 0, size, size, field.Transform);
                return field.Object;
            default: return player.Create<Image>(x, y, size, size, parent).Object;
        }
    }

    /// <summary>Everything that is drawn, in drawing order.</summary>
    private static List<(Graphic, int, float, PixelRect, float)> ReadGraphics()
    {
        var graphics = new List<(Graphic, int, float, PixelRect, float)>();
        foreach (var canvas in UISystem.PrepareFrame())
        {
            foreach (ref readonly var part in canvas.Graphics)
            {
                var width = part.Mesh.Vertices.Max(vertex => vertex.Position.X) - part.Mesh.Vertices.Min(vertex => vertex.Position.X);
                graphics.Add((part.Graphic, part.Mesh.Vertices.Count, MathF.Round(width), part.Clip, part.Alpha));
            }
        }
        return graphics;
    }
}
