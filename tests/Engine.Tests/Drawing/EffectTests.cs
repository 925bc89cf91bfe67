using System.Numerics;

namespace Engine.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly DirectoryInfo content = Directory.CreateTempSubdirectory();

    public EffectTests()
    {
        var folder = content.CreateSubdirectory("Effects").FullName;
        File.WriteAllText(Path.Combine(folder, "shapes.txt"), "full disc ring shard ray star rain slash streak");
        File.WriteAllText(Path.Combine(folder, "colours.txt"), "light #ffffff #fff0a8 #ffc63d #c2621a\nink #160e2a\n");
        File.WriteAllText(Path.Combine(folder, "few.txt"), """
            spark colour light pause 2 flash 1
              flat star n 3 size .5 life 8 grow 1 0

            storm // grows out of a spark
              with spark after 10
              dart n 5 loop over 6 speed 2~4 life 6

            coins
              flat disc n 4 speed 3 fall 12 bounce .4 life 60
            """);
    }

    public void Dispose() => content.Delete(true);

    private static Effect AddEffect(string recipe)
    {
        var obj = new SceneObject("Effect");
        var effect = obj.Add<Effect>();
        effect.effect = recipe;
        return effect;
    }

    [Fact]
    public void An_effect_ends_with_its_last_particle_and_a_loop_when_it_is_stopped()
    {
        using var world = new TestWorld(content.FullName);
        var spark = AddEffect("spark");
        var storm = AddEffect("storm");

        world.Run(8);
        Assert.True(spark.IsAlive);
        world.Run(1);
        Assert.False(spark.IsAlive);

        world.Run(60);
        Assert.True(storm.IsAlive);
        storm.Stop();
        world.Run(18);
        Assert.True(storm.IsAlive);
        world.Run(1);
        Assert.False(storm.IsAlive);

        storm.Object.Hide();
        storm.Object.Show();
        Assert.True(storm.IsAlive);
        Assert.Equal(0, storm.Age);
    }

    [Fact]
    public void An_unknown_word_in_a_recipe_is_logged_and_the_other_recipes_work()
    {
        using var world = new TestWorld(content.FullName);
        File.WriteAllText(Path.Combine(content.FullName, "Effects", "more.txt"), "wrong\n  flat star sizzle 3\n");

        Assert.NotNull(AddEffect("spark").Recipe);

        Assert.Contains("Effects/more(2), wrong: flat star sizzle 3", world.TakeError());
    }

    [Theory]
    [InlineData("one\n  with two\ntwo\n  with one\n  flat star", "Effects/more(4)")]
    [InlineData("one\n  with one\n  flat star", "Effects/more(2)")]
    [InlineData("one\n  flat star\n  flat star n 2000000000", "Effects/more(3)")]
    public void Recipes_that_would_never_end_are_logged_and_skipped(string recipe, string line)
    {
        File.WriteAllText(Path.Combine(content.FullName, "Effects", "more.txt"), recipe);
        using var world = new TestWorld(content.FullName);

        Assert.Single(AddEffect("one").Recipe!.Layers);
        Assert.StartsWith(line, world.TakeError());
    }

    [Fact]
    public void Any_number_of_effects_can_be_drawn_at_once()
    {
        using var world = new TestWorld(content.FullName);
        var spark = AddEffect("spark");
        world.Run(2);
        var drawnEffect = spark.GetPlayingEffect(Matrix4x4.Identity, false)!;
        var quads = new EffectQuads();
        quads.Begin(Vector3.UnitZ * 9, -Vector3.UnitZ, Vector3.UnitY);
        for (var i = 0; i < 8000; i++) quads.Add(drawnEffect);

        Assert.Equal(24000, quads.Count);
        Assert.Equal(quads.Corners[0], quads.Corners[23997 * 4]);
    }

    [Fact]
    public void An_effect_follows_the_time_scale_unless_it_is_unscaled()
    {
        using var world = new TestWorld(content.FullName);
        Time.Scale = 0;
        var scaledEffect = AddEffect("spark");
        var unscaledEffect = AddEffect("spark");
        unscaledEffect.unscaled = true;
        unscaledEffect.startDelay = 0.1f;
        unscaledEffect.Play();

        world.Run(5);

        Assert.Equal(0, scaledEffect.Age);
        Assert.Equal(2, unscaledEffect.Age, 0.001);
    }

    /// <summary>The burst of a dying monster follows it without a gap.</summary>
    [Fact]
    public void An_effect_begins_with_the_first_picture_after_its_object_was_shown()
    {
        using var world = new TestWorld(content.FullName);
        world.Run();
        var spark = AddEffect("spark");
        DrawWorld.StepProgress = 0.25f;
        Assert.Equal(0, spark.GetPlayingEffect(Matrix4x4.Identity, false)!.Age);
        world.Run();
        DrawWorld.StepProgress = 0.75f;
        Assert.Equal(0.75f, spark.GetPlayingEffect(Matrix4x4.Identity, false)!.Age, 3);
    }

    /// <summary>Game code scales an effect's values, whatever their format.</summary>
    [Theory]
    [InlineData("2", 0, 2)]
    [InlineData("1~3", 0, 1.5)]
    [InlineData("0:0 1:4", 0.5, 2)]
    [InlineData("0:0 1:4 ~ 0:4 1:4", 0.5, 2.5)]
    public void A_particle_value_is_constant_random_or_a_curve_and_can_be_scaled(string text, float progress, float expected)
    {
        Assert.True(ParticleValue.TryParse(text, out var value));
        Assert.Equal(expected, value.Evaluate(progress, 0.25f), 0.0001);
        value.multiplier *= 3;
        Assert.Equal(expected * 3, value.Evaluate(progress, 0.25f), 0.0001);
    }

    [Fact]
    public void Falling_particles_land_on_the_nearest_platform_below()
    {
        File.WriteAllText(Path.Combine(content.FullName, "Layers.txt"), "9 ground\n10 enemy\n");
        using var world = new TestWorld(content.FullName);
        var (platform, enemy) = (new SceneObject("Board") { Layer = 9 }, new SceneObject("Enemy") { Layer = 10 });
        platform.Transform.Position = new Vector3(0, 1, 0);
        enemy.Transform.Position = new Vector3(0, 2, 0);
        platform.Add<ContactBox>();
        enemy.Add<ContactBox>();

        Assert.Equal(1.5f, GroundAt(0));
        Assert.Equal(0, GroundAt(8));

        float GroundAt(float z)
        {
            var effect = AddEffect("coins");
            effect.Transform.Position = new Vector3(0, 3, z);
            effect.Play();
            return effect.GetPlayingEffect(Matrix4x4.Identity, false)!.GroundHeight;
        }
    }

    [Fact]
    public void An_effect_points_ahead_and_is_mirrored_if_it_faces_left()
    {
        using var world = new TestWorld(content.FullName);
        // The lane seen from the side: x to the right, y up, z towards the camera.
        var lane = new Matrix4x4(0, 0, 1, 0, 0, 1, 0, 0, 1, 0, 0, 0, 0, 0, 0, 1);
        var effect = AddEffect("spark");
        effect.Transform.Position = new Vector3(1, 2, 3);

        var facingRight = effect.GetPlayingEffect(lane, false)!;
        Assert.Equal(new Vector3(3, 2, 1), facingRight.Position);
        Assert.False(facingRight.IsMirrored);
        Assert.Equal(0f, facingRight.Angle);

        effect.Transform.Angles = new Vector3(0, 180, 0);
        var facingLeft = effect.GetPlayingEffect(lane, false)!;
        Assert.True(facingLeft.IsMirrored);
        Assert.Equal(0, facingLeft.Angle, 0.01);
    }
}
