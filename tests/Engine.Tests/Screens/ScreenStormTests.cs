namespace Engine.Tests;

/// <summary>Changes screens randomly, and compares everything that the toolkit caches between frames with a fresh calculation.</summary>
public class ScreenStormTests
{
    private readonly Random dice = new(5);
    private readonly List<SceneObject> objects = [];

    [Fact]
    public void Cached_graphics_always_match_freshly_built_ones()
    {
        using var world = new TestWorld();
        var player = new Player(world);
        for (var step = 0; step < 3000; step++)
        {
            if (dice.Next(2) == 0) Change(player);
            player.MoveTo(dice.Next(-400, 400), dice.Next(-300, 300));
            Input.FeedButton(0, dice.Next(2) == 0);
            Input.FeedText("光");
            world.Run();

            var kept = Seen();
            player.Canvas.Enabled = false;
            player.Canvas.Enabled = true;
            foreach (var graphic in player.Canvas.Object.GetAllInChildren<Graphic>()) graphic.MarkChanged();
            Assert.Equal(Seen(), kept);
        }
    }

    private void Change(Player player)
    {
        objects.RemoveAll(known => !known.Exists());
        if (objects.Count == 0) objects.Add(Make(player, player.Canvas.Transform));
        var (one, other) = (objects[dice.Next(objects.Count)], objects[dice.Next(objects.Count)]);
        switch (objects.Count > 80 ? 0 : dice.Next(12))
        {
            case 0: one.Destroy(); break;
            case 1: one.SetActive(!one.ActiveSelf); break;
            case 2: one.Transform.SiblingIndex = dice.Next(4); break;
            case 3 when !other.Transform.IsBelow(one.Transform): one.Transform.SetParent(other.Transform, false); break;
            case 4 when one.Get<Canvas>() is { } canvas: (canvas.order, canvas.overrideSorting) = (dice.Next(4), dice.Next(2) == 0); break;
            case 5 when one.Get<Graphic>() is { } graphic: graphic.Enabled = !graphic.Enabled; break;
            case 6 when one.Get<Text>() is { } text: (text.text, text.wrap) = ("继续 " + dice.Next(100), dice.Next(2) == 0); break;
            case > 6: objects.Add(Make(player, dice.Next(3) == 0 ? player.Canvas.Transform : one.Transform)); break;
        }
    }

    private SceneObject Make(Player player, Transform parent)
    {
        var (x, y, size) = (dice.Next(-200, 200), dice.Next(-100, 100), dice.Next(20, 300));
        switch (dice.Next(9))
        {
            case 0: return player.Put<Canvas>(x, y, size, size, parent).Object;
            case 1: return player.Put<CanvasGroup>(x, y, size, size, parent).Object;
            case 2: return player.Put<Mask>(x, y, size, size, parent).Object;
            case 3: return player.Put<VerticalLayout>(x, y, size, size, parent).Object;
            case 4: return new SceneObject("no rectangle", parent);
            case 5: return player.Put<Text>(x, y, size, size, parent).Object;
            case 6:
                var field = player.Put<Image>(x, y, size, size, parent).Object.Add<InputField>();
                field.label = player.Put<Text>(0, 0, size, size, field.Transform);
                return field.Object;
            default: return player.Put<Image>(x, y, size, size, parent).Object;
        }
    }

    /// <summary>Everything that is drawn, in drawing order.</summary>
    private static List<(Graphic, int, float, PixelRect, float)> Seen()
    {
        var seen = new List<(Graphic, int, float, PixelRect, float)>();
        foreach (var canvas in UISystem.Prepare())
        {
            foreach (ref readonly var part in canvas.Graphics)
            {
                var width = part.Mesh.Vertices.Max(vertex => vertex.Position.X) - part.Mesh.Vertices.Min(vertex => vertex.Position.X);
                seen.Add((part.Graphic, part.Mesh.Vertices.Count, MathF.Round(width), part.Clip, part.Alpha));
            }
        }
        return seen;
    }
}
