using System.Numerics;

namespace Visual.Tests;

public sealed class ScreenTests
{
    /// <summary>Nested canvases, Chinese and Latin text, a list, all controls, and a hero between two layers.</summary>
    [Fact]
    public void A_model_is_drawn_between_the_layers_of_a_screen()
    {
        using var world = new VisualWorld();
        var screen = Content.Template("Test/Screen")!.Copy();
        screen.GetInChildren<InputField>()!.Value = "光之巨人 Hero";
        world.Run(3);

        var picture = world.Take("screen");
        screen.GetInChildren<ScrollView>()!.VerticalPosition = 0;
        screen.GetInChildren<Figure>()!.Object.Hide();
        screen.GetInChildren<Toggle>()!.IsOn = false;
        world.Run(3);
        var pictureAfterwards = world.Take("screen-later");

        Assert.True(picture.CountColors(100, 560, 400, 50) > 8, "the title is missing");
        Assert.True(picture.ChangedFraction(pictureAfterwards, 100, 100, 260, 440) > 0.02f, "the list doesn't scroll");
        Assert.True(picture.ChangedFraction(pictureAfterwards, 560, 100, 280, 460) > 0.15f, "the hero is missing");
        Assert.True(picture.ChangedFraction(pictureAfterwards, 970, 360, 90, 40) > 0.1f, "the toggle doesn't change");
        Assert.Equal(0, picture.ChangedFraction(pictureAfterwards, 1060, 160, 60, 60));
    }

    [Fact]
    public void Models_and_effects_in_a_list_are_clipped_and_faded_with_it()
    {
        using var world = new VisualWorld();
        var canvas = Canvas.Create("Screen");
        var empty = world.Take("list-empty");
        var list = AddBox(canvas.Transform, 0, 0, 400, 300, Color.Clear);
        list.Object.Add<Mask>();
        var group = list.Object.Add<CanvasGroup>();
        var modelParent = new SceneObject("stand", list, isRect: true).Transform;
        modelParent.LocalPosition = new Vector3(0, -250, 0);
        modelParent.LocalScale = new Vector3(200);
        modelParent.Object.Add<Figure>().model = Content.Model("Models/Heroes/volt");
        var burst = new SceneObject("burst", list, isRect: true);
        burst.Transform.LocalPosition = new Vector3(150, 150, 0);
        burst.Add<Effect>().effect = "explosion-1";
        world.Run(4);
        var full = world.Take("list");
        group.alpha = 0;
        var faded = world.Take("list-faded");

        Assert.True(full.ChangedFraction(empty, 440, 210, 400, 300) > 0.15f, "the list is empty");
        Assert.Equal((0, 0), (full.ChangedFraction(empty, 0, 0, 1280, 208), full.ChangedFraction(empty, 0, 512, 1280, 208)));
        Assert.Equal(0, faded.ChangedFraction(empty, 0, 0, 1280, 720));
    }

    [Fact]
    public void Downscaled_pictures_are_drawn_with_mipmaps()
    {
        using var world = new VisualWorld();
        const int size = 256;
        var file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName() + ".png");
        byte[] stripes = [.. Enumerable.Range(0, size * size * 4).Select(i => (byte)(i % 4 == 3 || i / 4 % 2 == 1 ? 255 : 0))];
        new Screenshot(stripes, size, size).Save(file);
        var small = AddBox(Canvas.Create("Screen").Transform, 0, 0, 60.5f, 60.5f, Color.White).Object.Get<Image>()!;
        small.sprite = new Sprite { Name = "lines", Picture = new Picture(file, size, size),
            Source = new Vector4(0, 0, size, size), Size = new Vector2(size / 2) };

        var picture = world.Take("small");

        Assert.All(Enumerable.Range(615, 50), x => Assert.Equal(0.5f, picture.At(x, 360).R, 0.05f));
        File.Delete(file);
    }

    /// <summary>Shows all widgets for visual inspection; one that can't be drawn logs an error.</summary>
    [Fact]
    public void All_widgets_are_drawn()
    {
        using var world = new VisualWorld();
        Playing.RegisterComponents();
        Content.Template("Test/Widgets")!.Copy(Canvas.Create("Gallery").Transform);
        world.Run(3);

        Assert.True(world.Take("widgets").CountColors(0, 0, 1280, 720) > 90);
    }

    /// <summary>Each field shows the curve of one ease.</summary>
    [Fact]
    public void All_eases_are_drawn()
    {
        using var world = new VisualWorld();
        var canvas = Canvas.Create("Eases");
        var eases = Enum.GetValues<Ease>().Where(ease => ease < Ease.Zero).ToArray();
        var dots = new UIRect[eases.Length];
        for (var i = 0; i < eases.Length; i++)
        {
            var (x, y) = (i % 8 * 155 - 600, 270 - i / 8 * 170);
            AddBox(canvas.Transform, x + 65, y - 55, 130, 110, new Color(0.1f, 0.13f, 0.3f));
            var label = new SceneObject("label", canvas.Transform, isRect: true);
            var text = label.Add<Text>();
            text.text = eases[i].ToString();
            text.size = 15;
            ((UIRect)label.Transform).AnchoredPosition = new Vector2(x + 65, y + 12);
            dots[i] = AddBox(canvas.Transform, x, y - 95, 6, 6, Color.White);
            Tween.AnchoredPosition(dots[i], Axis.X, x + 130, 1).Eased(Ease.Linear);
            Tween.AnchoredPosition(dots[i], Axis.Y, y - 15, 1).Eased(eases[i]);
        }
        for (var step = 0; step < 30; step++)
        {
            world.Run(1);
            foreach (var dot in dots) AddBox(canvas.Transform, dot.AnchoredPosition.X, dot.AnchoredPosition.Y, 3, 3, new Color(1, 0.7f, 0.2f));
        }

        var picture = world.Take("eases");

        foreach (var dot in dots)
        {
            var position = dot.AnchoredPosition;
            Assert.True(picture.At((int)position.X + 640, (int)position.Y + 360).R > 0.9f);
        }
        Assert.True(dots.Select(dot => dot.AnchoredPosition.Y).Distinct().Count() == 4);
    }

    private static UIRect AddBox(Transform parent, float x, float y, float width, float height, Color color)
    {
        var obj = new SceneObject("box", parent, isRect: true);
        var rect = (UIRect)obj.Transform;
        (rect.Size, rect.AnchoredPosition) = (new Vector2(width, height), new Vector2(x, y));
        obj.Add<Image>().color = color;
        return rect;
    }
}
