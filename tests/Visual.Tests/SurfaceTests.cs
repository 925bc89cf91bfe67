using System.Numerics;

namespace Visual.Tests;

public sealed class SurfaceTests
{
    /// <summary>Meshes created by code: one unlit with a scrolling texture, one lit with a light map.</summary>
    [Fact]
    public void Surfaces_can_have_scrolling_textures_and_light_maps()
    {
        using var world = new VisualWorld();
        VisualWorld.AddCamera(new Vector3(0, 1.2f, 0));
        var picture = Content.Picture("Sprites/Skin")!;
        var plain = AddBoard(-1);
        plain.OwnMaterial.Shader = "Plain";
        plain.OwnMaterial.Picture = picture;
        plain.OwnMaterial.Scale = new Vector2(0.2f);
        var lit = AddBoard(1);
        world.Run(1);
        var before = world.Take("surfaces");

        plain.OwnMaterial.Offset = new Vector2(0.3f, 0.1f);
        DrawWorld.LightMaps = [picture];
        lit.lightMap = 0;
        lit.lightMapScaleOffset = new Vector4(0.2f, 0.2f, 0.3f, 0.3f);
        lit.OwnMaterial.Color = new Color(1, 0.5f, 0.5f);
        var after = world.Take("surfaces-later");

        Assert.True(before.CountColors(250, 200, 250, 250) > 5);
        Assert.True(after.ChangedFraction(before, 250, 200, 250, 250) > 0.2f);
        Assert.True(after.ChangedFraction(before, 780, 200, 250, 250) > 0.5f);
    }

    /// <summary>An upright square that faces the lane's camera.</summary>
    private static MeshRenderer AddBoard(float z)
    {
        var obj = new SceneObject("Board");
        obj.Transform.Position = new Vector3(0, 1.2f, z);
        var renderer = obj.Add<MeshRenderer>();
        renderer.Mesh = new Mesh
        {
            Name = "board",
            Positions = [new(0, -0.8f, -0.8f), new(0, -0.8f, 0.8f), new(0, 0.8f, 0.8f), new(0, 0.8f, -0.8f)],
            UVs = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)],
            UVs2 = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)],
            Indices = [0, 1, 2, 0, 2, 3],
            Min = new Vector3(0, -0.8f, -0.8f),
            Max = new Vector3(0, 0.8f, 0.8f),
        };
        return renderer;
    }
}
