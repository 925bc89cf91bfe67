using System.Numerics;

namespace Engine.Tests;

public sealed class WalkTests
{
    private const float FallPerStep = -0.3f;

    private static ContactBox AddBox(Vector3 center, Vector3 size, float angle = 0)
    {
        var box = new SceneObject("box");
        box.Transform.Position = center;
        box.Transform.Angles = new Vector3(angle, 0, 0);
        var shape = box.Add<ContactBox>();
        shape.size = size;
        return shape;
    }

    /// <summary>Two units high, with the feet one unit below the object's origin.</summary>
    private static WalkController AddWalker(Vector3 position)
    {
        var walker = new SceneObject("walker");
        walker.Transform.Position = position;
        return walker.Add<WalkController>();
    }

    private static void Walk(WalkController walker, float stepZ, int steps)
    {
        for (var i = 0; i < steps; i++) walker.Move(new Vector3(0, FallPerStep, stepZ));
    }

    [Fact]
    public void A_walker_falls_onto_the_ground_and_is_grounded()
    {
        using var world = new TestWorld();
        AddBox(new Vector3(0, -0.5f, 0), new Vector3(10, 1, 10));
        var walker = AddWalker(new Vector3(0, 3, 0));
        walker.Move(new Vector3(0, FallPerStep, 0));
        Assert.False(walker.IsGrounded);
        // The rounding error at the top of a jump.
        walker.Move(new Vector3(0, -1e-8f, 0));
        Assert.False(walker.IsGrounded);

        Walk(walker, 0, 20);
        Assert.True(walker.IsGrounded);
        Assert.InRange(walker.Transform.Position.Y, 1, 1 + walker.skinWidth);

        walker.Move(new Vector3(0, 0.2f, 0));
        Assert.False(walker.IsGrounded);
    }

    [Fact]
    public void A_fast_falling_walker_lands_on_a_thin_platform()
    {
        using var world = new TestWorld();
        AddBox(Vector3.Zero, new Vector3(4, 0.05f, 4));
        var walker = AddWalker(new Vector3(0, 8, 0));
        walker.Move(new Vector3(0, -20, 0));
        Assert.True(walker.IsGrounded);
        Assert.InRange(walker.Transform.Position.Y, 1, 1.2f);
    }

    [Theory]
    [InlineData(0.25f, true)]
    [InlineData(0.6f, false)]
    public void A_walker_climbs_low_steps_but_not_high_ones(float height, bool isClimbed)
    {
        using var world = new TestWorld();
        AddBox(new Vector3(0, -0.5f, 0), new Vector3(10, 1, 20));
        AddBox(new Vector3(0, height / 2, 4), new Vector3(10, height, 4));
        var walker = AddWalker(new Vector3(0, 1, 0));
        Walk(walker, 0.1f, 40);
        Assert.Equal(isClimbed, walker.Transform.Position.Z > 3.5f);
        var expectedY = isClimbed ? 1 + height : 1;
        Assert.InRange(walker.Transform.Position.Y, expectedY, expectedY + 0.09f);
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(65, false)]
    public void A_walker_climbs_only_gentle_slopes(float degrees, bool isClimbed)
    {
        using var world = new TestWorld();
        AddBox(new Vector3(0, -0.5f, 0), new Vector3(10, 1, 40));
        AddBox(new Vector3(0, 0, 6), new Vector3(10, 1, 10), -degrees);
        var walker = AddWalker(new Vector3(0, 1, 0));
        Walk(walker, 0.1f, 90);
        Assert.Equal(isClimbed, walker.Transform.Position.Y > 2);
        Assert.True(walker.IsGrounded);
    }

    [Fact]
    public void A_walker_slides_along_walls_and_passes_through_triggers_and_other_walkers()
    {
        using var world = new TestWorld();
        AddBox(new Vector3(2, 0, 0), new Vector3(1, 4, 20));
        AddBox(new Vector3(0, 0, 2), Vector3.One * 3).isTrigger = true;
        AddWalker(new Vector3(0, 0, 1));
        var walker = AddWalker(Vector3.Zero);
        for (var i = 0; i < 40; i++) walker.Move(new Vector3(0.1f, 0, 0.1f));
        Assert.InRange(walker.Transform.Position.X, 0.9f, 1.01f);
        Assert.InRange(walker.Transform.Position.Z, 3.9f, 4.1f);
    }

    [Fact]
    public void A_box_that_becomes_solid_pushes_a_walker_out_the_shortest_way()
    {
        using var world = new TestWorld();
        var box = AddBox(new Vector3(0, 0, 1), new Vector3(20, 20, 4));
        box.isTrigger = true;
        var walker = AddWalker(Vector3.Zero);
        walker.Move(Vector3.Zero);
        Assert.Equal(Vector3.Zero, walker.Transform.Position);

        box.isTrigger = false;
        walker.Move(Vector3.Zero);
        Assert.InRange(walker.Transform.Position.Z, -1.6f, -1.49f);
        Assert.Equal(0, walker.Transform.Position.Y, 3);
    }

    [Theory]
    [InlineData(3, 1, -2)]
    [InlineData(12, 4, 0)]
    public void A_box_that_becomes_solid_never_pushes_a_walker_through_the_ground(float length, float height, float z)
    {
        using var world = new TestWorld();
        AddBox(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 40));
        AddBox(new Vector3(0, 1.5f, 0), new Vector3(20, 3, length));
        var walker = AddWalker(new Vector3(0, 1, -0.1f));
        Walk(walker, 0, 5);
        Assert.Equal((height, z), (MathF.Round(walker.Transform.Position.Y), MathF.Round(walker.Transform.Position.Z)));
    }

    [Fact]
    public void A_walker_stops_at_a_low_ceiling_and_is_grounded_between_two_edges()
    {
        using var world = new TestWorld();
        AddBox(new Vector3(0, -0.5f, 0), new Vector3(10, 1, 40));
        AddBox(new Vector3(0, 2.7f, 4), new Vector3(10, 2, 2));
        var walker = AddWalker(new Vector3(0, 1, 0));
        Walk(walker, 0.2f, 40);
        Assert.InRange(walker.Transform.Position.Z, 2.5f, 2.9f);
        Assert.InRange(walker.Transform.Position.Y, 1, 1.09f);

        AddBox(new Vector3(0, 9, 20.9f), new Vector3(10, 1, 1));
        AddBox(new Vector3(0, 9, 19.1f), new Vector3(10, 1, 1));
        walker.Transform.Position = new Vector3(0, 11, 20);
        Walk(walker, 0, 20);
        Assert.True(walker.IsGrounded);
        Assert.True(walker.Transform.Position.Y > 9);
    }

    [Fact]
    public void A_walker_wedged_under_a_slope_walks_out_where_it_rises()
    {
        using var world = new TestWorld();
        AddBox(new Vector3(0, -0.5f, 0), new Vector3(10, 1, 40));
        AddBox(new Vector3(0, 2.3f, 0), new Vector3(10, 1, 10), -20);
        var walker = AddWalker(new Vector3(0, 1, 0));
        Walk(walker, 0.1f, 40);
        Assert.InRange(walker.Transform.Position.Z, 3.5f, 4.1f);
        Assert.InRange(walker.Transform.Position.Y, 1, 1.09f);
    }

    [Fact]
    public void A_motion_that_is_NaN_is_logged_and_ignored()
    {
        using var world = new TestWorld();
        var walker = AddWalker(Vector3.Zero);
        walker.Move(Vector3.Normalize(Vector3.Zero));
        Assert.Contains("walker", world.TakeError());
        walker.Move(Vector3.UnitZ);
        Assert.Equal(Vector3.UnitZ, walker.Transform.Position);
    }

    [Fact]
    public void A_disabled_walker_does_not_move_and_has_no_contacts()
    {
        using var world = new TestWorld();
        var walker = AddWalker(Vector3.Zero);
        walker.Enabled = false;
        walker.Move(Vector3.One);
        Assert.Equal(Vector3.Zero, walker.Transform.Position);
        Assert.False(Contacts.Ray(new Vector3(0, 0, -5), Vector3.UnitZ, out _));
    }

    [Fact]
    public void A_ray_hits_the_nearest_box_that_does_not_contain_its_start()
    {
        using var world = new TestWorld();
        Layers.SetName(5, "ground");
        var surroundingBox = AddBox(Vector3.Zero, Vector3.One * 3);
        var volume = AddBox(new Vector3(0, 0, 8), Vector3.One);
        volume.isTrigger = true;
        var walker = AddWalker(new Vector3(0, 0, 5));
        surroundingBox.Object.Layer = 5;

        Assert.True(Contacts.Ray(Vector3.Zero, Vector3.UnitZ, out var hit));
        Assert.Equal(walker.Object, hit.Object);
        Assert.Equal(4.5f, hit.Distance, 3);
        Assert.Equal(-1, hit.Normal.Z, 3);

        walker.Transform.Position = new Vector3(0, 9, 0);
        Assert.True(Contacts.Ray(Vector3.Zero, Vector3.UnitZ, out hit));
        Assert.Equal(volume.Object, hit.Object);
        Assert.False(Contacts.Ray(Vector3.Zero, Vector3.UnitZ, out _, 7));

        var startAbove = new Vector3(0, 5, 0);
        Assert.True(Contacts.Ray(startAbove, -Vector3.UnitY, out hit, layers: Layers.Mask("ground")));
        Assert.Equal(3.5f, hit.Distance, 3);
    }
}
