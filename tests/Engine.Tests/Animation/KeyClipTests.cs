using System.Numerics;

namespace Engine.Tests;

public sealed class KeyClipTests
{
    private const string Card = """
        <Machine>
          <State name="Idle" fade="0.1" />
          <State name="Show" />
          <State name="Spin" clip="turn" loop="true" />
          <Clip name="Show">
            <Keys on="card" x="0:0 0.2:10" scale="0:1 0.2:2" alpha="0:0 0.2:1" color="0:#ff0000 0.2:#0000ff" />
            <Keys on="card/star" shown="0:false 0.1:true" />
            <Keys on="lid" phase="0:0 0.2:1" />
          </Clip>
          <Clip name="turn"><Keys angle="0:0 0.1:90" /></Clip>
          <Transition from="Show" to="Idle" />
        </Machine>
        """;

    [Fact]
    public void A_key_clip_animates_fields_and_restores_them()
    {
        using var content = new ContentFolder(("Card.xml", Card));
        using var world = new TestWorld(content.Path);
        var root = new SceneObject("root");
        var card = new SceneObject("card", root.Transform);
        card.Transform.LocalPosition = new Vector3(5, 1, 0);
        var sprite = card.Add<SpriteRenderer>();
        var star = new SceneObject("star", card.Transform);
        // A part that was never shown must not create its children.
        var hidden = new SceneObject("lid", root.Transform);
        hidden.Hide();
        var lid = hidden.Add<PlacePart>();
        root.Hide();
        var animator = root.Add<Animator>();
        animator.machine = Content.Machine("Card");
        animator.Play("Show");
        root.Show();
        world.Run(4);
        Assert.Equal(10, card.Transform.LocalPosition.X, 1e-3f);
        Assert.Equal(1.5f, card.Transform.LocalScale.Y, 1e-3f);
        Assert.Equal((0.5f, 0.5f), (MathF.Round(sprite.color.A, 3), MathF.Round(sprite.color.R, 3)));
        Assert.True(star.ActiveSelf);
        Assert.Equal(0.5f, lid.phase, 1e-3f);
        world.Run(3);
        // Blends back to the template's values over three frames.
        Assert.InRange(card.Transform.LocalPosition.X, 8, 12);
        world.Run(2);
        Assert.Equal(new Vector3(5, 1, 0), card.Transform.LocalPosition);
        Assert.Equal(Vector3.One, card.Transform.LocalScale);
        Assert.Equal(Color.White, sprite.color);

        animator.Play("Spin");
        world.Run(3);
        Assert.Equal(60, root.Transform.LocalAngles.Z, 1e-2f);
        root.Hide();
        root.Show();
        Assert.Equal(0, root.Transform.LocalAngles.Z, 1e-2f);
    }
}
