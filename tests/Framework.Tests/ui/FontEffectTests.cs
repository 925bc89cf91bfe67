using System.Numerics;

namespace Game.Tests;

public sealed class FontEffectTests
{
    [Fact]
    public void A_colour_gradient_applies_to_each_line()
    {
        using var world = new TestWorld();
        var text = NewText("雷欧\n光\n", effect => (effect.isGradient, effect.topColor, effect.bottomColor) = (true, Color.White, Color.Black));

        var vertices = text.Mesh.Vertices;
        Assert.Equal(6 * text.text.Length, vertices.Count);
        // The second line starts after the line break.
        foreach (var (firstIndex, count) in new[] { (0, 12), (18, 6) })
        {
            var line = vertices.GetRange(firstIndex, count);
            Assert.Equal(Color.White, line.MaxBy(vertex => vertex.Position.Y).Color);
            Assert.Equal(Color.Black, line.MinBy(vertex => vertex.Position.Y).Color);
        }
    }

    [Fact]
    public void Letters_are_drawn_over_their_outline_and_both_over_their_shadow()
    {
        using var world = new TestWorld();
        var plainVertices = NewText("光", _ => { }).Mesh.Vertices.ToList();
        var effectVertices = NewText("光", effect =>
        {
            effect.isOutLine = true;
            effect.outLineColor = new Color(1, 0, 0);
            effect.isShadow = true;
            effect.shadowColor = new Color(0, 0, 1);
            effect.shadowDistance = new Vector2(3, -3);
        }).Mesh.Vertices;

        Assert.Equal(10 * plainVertices.Count, effectVertices.Count);
        Assert.Equal(plainVertices, effectVertices[^plainVertices.Count..]);
        // From bottom to top: five shadows, then the outline below, above, right and left of the letters.
        Vector3[] offsets =
        [
            new(3, -4, 0), new(3, -2, 0), new(4, -3, 0), new(2, -3, 0), new(3, -3, 0),
            new(0, -1, 0), new(0, 1, 0), new(1, 0, 0), new(-1, 0, 0),
        ];
        for (var copy = 0; copy < offsets.Length; copy++)
        {
            var firstVertex = effectVertices[copy * plainVertices.Count];
            Assert.Equal(plainVertices[0].Position + offsets[copy], firstVertex.Position);
            Assert.Equal(copy < 5 ? new Color(0, 0, 1) : new Color(1, 0, 0), firstVertex.Color);
        }
    }

    private static Text NewText(string content, Action<UFontEffect> configure)
    {
        var obj = new SceneObject("text", Canvas.Create("Screens").Transform, isRect: true);
        ((UIRect)obj.Transform).Size = new Vector2(300, 100);
        var text = obj.Add<Text>();
        text.text = content;
        configure(obj.Add<UFontEffect>());
        UISystem.PrepareFrame();
        return text;
    }
}
