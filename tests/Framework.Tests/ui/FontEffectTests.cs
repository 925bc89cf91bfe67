using System.Numerics;

namespace Game.Tests;

public sealed class FontEffectTests
{
    [Fact]
    public void A_colour_gradient_applies_to_each_line()
    {
        using var world = new TestWorld();
        var text = Put("雷欧\n光\n", effect => (effect.isGradient, effect.topColor, effect.bottomColor) = (true, Color.White, Color.Black));

        var vertices = text.Mesh.Vertices;
        Assert.Equal(6 * text.text.Length, vertices.Count);
        // The second line starts after the line break.
        foreach (var (first, count) in new[] { (0, 12), (18, 6) })
        {
            var line = vertices.GetRange(first, count);
            Assert.Equal(Color.White, line.MaxBy(vertex => vertex.Position.Y).Color);
            Assert.Equal(Color.Black, line.MinBy(vertex => vertex.Position.Y).Color);
        }
    }

    [Fact]
    public void Letters_are_drawn_over_their_outline_and_both_over_their_shadow()
    {
        using var world = new TestWorld();
        var plain = Put("光", _ => { }).Mesh.Vertices.ToList();
        var all = Put("光", effect =>
        {
            effect.isOutLine = true;
            effect.outLineColor = new Color(1, 0, 0);
            effect.isShadow = true;
            effect.shadowColor = new Color(0, 0, 1);
            effect.shadowDistance = new Vector2(3, -3);
        }).Mesh.Vertices;

        Assert.Equal(10 * plain.Count, all.Count);
        Assert.Equal(plain, all[^plain.Count..]);
        // From bottom to top: five shadows, then the outline below, above, right and left of the letters.
        Vector3[] ways =
        [
            new(3, -4, 0), new(3, -2, 0), new(4, -3, 0), new(2, -3, 0), new(3, -3, 0),
            new(0, -1, 0), new(0, 1, 0), new(1, 0, 0), new(-1, 0, 0),
        ];
        for (var copy = 0; copy < ways.Length; copy++)
        {
            var first = all[copy * plain.Count];
            Assert.Equal(plain[0].Position + ways[copy], first.Position);
            Assert.Equal(copy < 5 ? new Color(0, 0, 1) : new Color(1, 0, 0), first.Color);
        }
    }

    private static Text Put(string words, Action<UFontEffect> settings)
    {
        var place = new SceneObject("text", Canvas.Create("Screens").Transform, isRect: true);
        ((UIRect)place.Transform).Size = new Vector2(300, 100);
        var text = place.Add<Text>();
        text.text = words;
        settings(place.Add<UFontEffect>());
        UISystem.Prepare();
        return text;
    }
}
