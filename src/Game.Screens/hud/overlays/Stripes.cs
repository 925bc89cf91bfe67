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
        var first = mesh.Vertices[0].Color;
        mesh.Vertices.Clear();
        var (low, high) = (rect.Min, rect.Max);
        var slant = high.Y - low.Y;
        var x = low.X - slant - 2 * width + Time.UnscaledNow * speed % (2 * width);
        for (var isFirst = true; x < high.X + 2 * width; x += width, isFirst = !isFirst)
        {
            var color = isFirst ? first : second;
            var (a, b) = (new UIVertex(new(x, low.Y), default, color), new UIVertex(new(x + slant, high.Y), default, color));
            var (c, d) = (new UIVertex(new(x + slant + width, high.Y), default, color), new UIVertex(new(x + width, low.Y), default, color));
            foreach (var corner in (ReadOnlySpan<UIVertex>)[a, b, c, c, d, a]) mesh.Vertices.Add(corner);
        }
    }
}
