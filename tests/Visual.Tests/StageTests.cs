using System.Numerics;

namespace Visual.Tests;

public sealed class StageTests
{
    private static readonly string[] ModelNames =
    [
        "Heroes/volt", "Heroes/bastion", "Heroes/sylphe", "Monsters/drommok", "Heroes/regent", "Heroes/umbra", "Heroes/fang-2",
        "Monsters/sorvida", "Heroes/comet", "Heroes/cairn",
    ];

    /// <summary>Ten figures that blend from standing into running, in the haze of a level, with effects and a trail.</summary>
    [Fact]
    public void Animated_figures_are_drawn_on_a_lit_stage()
    {
        using var world = new VisualWorld();
        var place = Place.Load("harbour")!;
        DrawWorld.Atmosphere = place.Levels[3].Atmosphere;
        place.CreateLevel(place.Levels[3]);
        VisualWorld.AddCamera(new Vector3(0, 1.5f, 12), distance: 9, height: 1);
        var empty = world.Take("stage-empty");
        var animators = ModelNames.Select((model, i) => AddFighter(model, new Vector3(i % 2 * -1.4f + 0.6f, 0, 7.4f + i))).ToArray();

        world.Run(12);
        var standing = world.Take("stage-standing");
        foreach (var animator in animators) animator.SetInt("move", 1);
        AddEffect("explosion-1", new Vector3(1, 1, 9.8f));
        AddEffect("hit-ice", new Vector3(1, 1.4f, 14.4f));
        var orb = new SceneObject("Orb");
        var trail = orb.Add<TrailRenderer>();
        trail.startWidth = 0.12f;
        trail.endWidth = 0;
        trail.startColor = new Color(0.5f, 1, 1);
        trail.endColor = new Color(0, 0.5f, 1, 0);
        for (var step = 0; step < 5; step++)
        {
            orb.Transform.Position = new Vector3(1.2f, 2.6f + step * 0.08f, 10 + step * 0.9f);
            world.Run(1);
        }
        var running = world.Take("stage-running");

        Assert.True(standing.ChangedFraction(empty, 200, 150, 880, 300) > 0.2f, "nobody stands on the stage");
        Assert.True(running.ChangedFraction(standing, 200, 150, 880, 300) > 0.1f, "nobody moves");
        Assert.True(empty.CountColors(0, 0, 1280, 720) > 40, "the place is missing");
    }

    /// <summary>Players would notice immediately if a fighter showed a different side after turning round.</summary>
    [Fact]
    public void A_figure_facing_left_is_the_mirror_image_of_one_facing_right()
    {
        using var world = new VisualWorld();
        VisualWorld.AddCamera(new Vector3(0, 1.1f, 0));
        DrawWorld.Atmosphere = Atmosphere.Studio with { SunDirection = new Vector3(0, 0.8f, 0.6f) };
        var fighter = AddFighter("Heroes/volt", new Vector3(0, 0, -0.9f));
        AddFighter("Heroes/volt", new Vector3(0, 0, 0.9f)).Transform.Angles = new Vector3(0, 180, 0);
        world.Run(2);

        var picture = world.Take("mirrored");

        var different = 0;
        for (var y = 100; y < 620; y += 2)
        {
            for (var x = 300; x < 640; x += 2)
            {
                var (a, b) = (picture.At(x, y), picture.At(1279 - x, y));
                if (MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) > 0.5f) different++;
            }
        }
        Assert.True(picture.CountColors(300, 100, 340, 520) > 15);
        Assert.InRange(different, 0, 1500);
        Assert.True(fighter.State().IsName("Move.Idle"));
    }

    [Fact]
    public void The_colour_of_a_material_tints_and_fades_its_renderers()
    {
        using var world = new VisualWorld();
        VisualWorld.AddCamera(new Vector3(0, 1.1f, 0));
        DrawWorld.Atmosphere = Atmosphere.Studio;
        var empty = world.Take("material-none");
        var fighter = AddFighter("Heroes/volt", new Vector3(0, 0, -0.7f)).Get<Figure>()!;
        var effect = AddEffect("explosion-1", new Vector3(0, 1.2f, 0.9f));
        world.Run(4);
        var plain = world.Take("material-plain");
        (fighter.OwnMaterial.Color, effect.OwnMaterial.Color) = (new Color(0, 0, 1), new Color(0, 0, 1));
        var blue = world.Take("material-blue");
        (fighter.OwnMaterial.Color, effect.OwnMaterial.Color) = (Color.Clear, Color.Clear);
        var gone = world.Take("material-gone");

        foreach (var x in (int[])[340, 740])
        {
            Assert.True(plain.ChangedFraction(empty, x, 150, 200, 420) > 0.05f, "nothing stands there");
            Assert.True(blue.ChangedFraction(plain, x, 150, 200, 420) > 0.05f, "it takes no colour");
            Assert.True(gone.ChangedFraction(empty, x, 150, 200, 420) < 0.01f, "it doesn't fade");
        }
    }

    private static Animator AddFighter(string model, Vector3 position)
    {
        var obj = new SceneObject(model);
        obj.Transform.Position = position;
        obj.Hide();
        var figure = obj.Add<Figure>();
        figure.model = Content.Model("Models/" + model);
        figure.towardsCamera = 14;
        figure.matte = model.StartsWith("Monsters") ? 1 : 0;
        obj.Add<BlobShadow>();
        var animator = obj.Add<Animator>();
        animator.machine = Content.Machine("Test/Fighter");
        obj.Show();
        return animator;
    }

    private static Effect AddEffect(string name, Vector3 position)
    {
        var obj = new SceneObject(name);
        obj.Transform.Position = position;
        var effect = obj.Add<Effect>();
        effect.effect = name;
        return effect;
    }
}
