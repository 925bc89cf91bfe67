using System.Numerics;

namespace Game.Screens;

/// <summary>Repeats the image on its object from left to right, as often as it fits, with a slight overlap.</summary>
public sealed class StarRow : Component, IMeshEffect
{
    /// <summary>The width of each copy, relative to the distance between them.</summary>
    private const float Overlap = 1.2f;

    public void ModifyMesh(UIMesh mesh)
    {
        if (mesh.Vertices is not [var low, _, var high, ..]) return;
        var from = new Vector2(low.Position.X, low.Position.Y);
        var size = new Vector2(high.Position.X, high.Position.Y) - from;
        var half = new Vector2(size.Y * Overlap / 2);
        mesh.Vertices.Clear();
        for (var middle = from + new Vector2(size.Y / 2); middle.X < from.X + size.X; middle.X += size.Y)
        {
            mesh.AddQuad(middle - half, middle + half, new Vector4(low.UV.X, high.UV.Y, high.UV.X, low.UV.Y), low.Color);
        }
    }
}
