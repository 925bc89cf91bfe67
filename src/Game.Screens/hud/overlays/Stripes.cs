namespace Game.Screens;

/// <summary>Draws an image as slanted stripes that run along it, as on a barrier.</summary>
public sealed class Stripes : Component, IMeshEffect
{
    public Color second;
    public float width = 28;
    /// <summary>In pixels per second; negative values move to the left.</summary>
    public float speed;

    protected override void Update() => Get<Image>()!.MarkChanged();

    public void ModifyMesh(UIMesh mesh)
    {
        if (mesh.Vertices.Count == 0 || Rect is not { } rect) return;
        var firstColor = mesh.Vertices[0].Color;
        mesh.Vertices.Clear();
        var min = rect.Min;
        var max = rect.Max;
        var slant = max.Y - min.Y;
        var x = min.X - slant - 2 * width + Time.UnscaledNow * speed % (2 * width);
        var isFirst = true;
        while (x < max.X + 2 * width)
        {
            var color = isFirst ? firstColor : second;
            var bottomLeft = new UIVertex(new(x, min.Y), default, color);
            var topLeft = new UIVertex(new(x + slant, max.Y), default, color);
            var topRight = new UIVertex(new(x + slant + width, max.Y), default, color);
            var bottomRight = new UIVertex(new(x + width, min.Y), default, color);
            ReadOnlySpan<UIVertex> triangles = [bottomLeft, topLeft, topRight, topRight, bottomRight, bottomLeft];
            foreach (var corner in triangles) mesh.Vertices.Add(corner);
            x += width;
            isFirst = !isFirst;
        }
    }
}
