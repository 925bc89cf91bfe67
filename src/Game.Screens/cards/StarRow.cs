using System.Numerics;

namespace Game.Screens;

/// <summary>Repeats the image on its object from left to right, as often as it fits, with a slight overlap.</summary>
public sealed class StarRow : Component, IMeshEffect
{
    /// <summary>The width of each copy, relative to the distance between them.</summary>
    private const float RelativeWidth = 1.2f;

    public void ModifyMesh(UIMesh mesh)
    {
        if (mesh.Vertices is not [var min, _, var max, ..]) return;
        var origin = new Vector2(min.Position.X, min.Position.Y);
        var size = new Vector2(max.Position.X, max.Position.Y) - origin;
        var halfSize = new Vector2(size.Y * RelativeWidth / 2);
        mesh.Vertices.Clear();
        for (var center = origin + new Vector2(size.Y / 2); center.X < origin.X + size.X; center.X += size.Y)
        {
            mesh.AddQuad(center - halfSize, center + halfSize, new Vector4(min.UV.X, max.UV.Y, max.UV.X, min.UV.Y), min.Color);
        }
    }
}
