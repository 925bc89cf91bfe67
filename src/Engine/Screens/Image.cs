using System.Numerics;

namespace Engine;

/// <summary>Shows a sprite in its rectangle, or a plain area without one. Sprites with borders keep the size of their corners.</summary>
public class Image : Graphic, INaturalSize, IPreferredSize
{
    /// <summary>A fill that changes by more in one step is not interpolated: the image now shows something else.</summary>
    private const float MaxFillChange = 0.3f;

    public Sprite? sprite;
    public FillKind fill;
    /// <summary>How much of it is seen, from 0 to 1.</summary>
    public float fillAmount = 1;
    /// <summary>Fits the sprite into the rectangle and keeps its proportions.</summary>
    public bool keepShape;
    /// <summary>Where a sprite that keeps its shape lies in a wider rectangle: 0 is the left edge, 1 the right one.</summary>
    public float side = 0.5f;
    /// <summary>
    /// Fills the rectangle and keeps the sprite's proportions, reaching beyond the edges if needed: for screen backgrounds.
    /// </summary>
    public bool covers;

    private readonly record struct MeshInput(Sprite? Sprite, FillKind Fill, float DrawnFill, bool KeepShape, float Side, bool Covers);

    private MeshInput lastMeshInput;
    // The fill in the last step that changed it, and the one before.
    private float currentFill = float.NaN;
    private float previousFill;
    private int fillChangedStep;

    /// <summary>How much of it the drawn frame shows, interpolated between two steps.</summary>
    public float DrawnFill { get; private set; } = 1;

    /// <summary>The sprite that a control shows instead of the image's own.</summary>
    internal Sprite? SpriteOverride
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            MarkChanged();
        }
    }

    public override Picture? Picture => ShownSprite?.Picture;

    private Sprite? ShownSprite => SpriteOverride ?? sprite;

    /// <summary>The sprite's size without the padding that reaches beyond the rectangle.</summary>
    public Vector2 PreferredSize => sprite == null ? Rect?.Size ?? default : sprite.Size - new Vector2(sprite.Padding * 2);

    Vector2? INaturalSize.NaturalSize => sprite == null ? null : PreferredSize;

    public void SetNativeSize()
    {
        if (sprite != null && Rect is { } rect) rect.Size = PreferredSize;
    }

    protected internal override void JoinEngine()
    {
        currentFill = float.NaN;
        base.JoinEngine();
    }

    protected override bool HasChanged()
    {
        if (fillAmount != currentFill)
        {
            previousFill = currentFill;
            currentFill = fillAmount;
            fillChangedStep = DrawWorld.LastStep;
        }
        var isInterpolated = fillChangedStep == DrawWorld.LastStep && MathF.Abs(fillAmount - previousFill) <= MaxFillChange;
        DrawnFill = isInterpolated ? float.Lerp(previousFill, fillAmount, DrawWorld.StepProgress) : fillAmount;
        var input = new MeshInput(sprite, fill, DrawnFill, keepShape, side, covers);
        var changed = input != lastMeshInput;
        lastMeshInput = input;
        return changed;
    }

    protected override void Build(UIMesh mesh, Color color)
    {
        var rect = Rect!;
        var (min, max) = (rect.Min, rect.Max);
        if ((keepShape || covers) && ShownSprite != null)
        {
            var spriteSize = ShownSprite.Size - new Vector2(ShownSprite.Padding * 2);
            var scale = rect.Size / spriteSize;
            var uniformScale = covers ? MathF.Max(scale.X, scale.Y) : MathF.Min(scale.X, scale.Y);
            var halfSize = spriteSize * uniformScale / 2;
            var center = (min + max) / 2;
            if (!covers) center.X += (side - 0.5f) * (rect.Width - halfSize.X * 2);
            min = center - halfSize;
            max = center + halfSize;
        }
        var amount = fill == FillKind.None ? 1 : Math.Clamp(DrawnFill, 0, 1);
        if (amount <= 0 || max.X <= min.X || max.Y <= min.Y) return;
        if (ShownSprite is { } shownSprite) AddSprite(mesh, shownSprite, min, max, color);
        else mesh.AddQuad(min, max, default, color);
        if (amount >= 1) return;
        switch (fill)
        {
            case FillKind.Radial:
                MeshCutter.KeepSector(mesh, (min + max) / 2, amount);
                break;
            case FillKind.Horizontal:
                MeshCutter.KeepBelow(mesh, Vector2.UnitX, min.X, max.X, amount);
                break;
            default:
                MeshCutter.KeepBelow(mesh, Vector2.UnitY, min.Y, max.Y, amount);
                break;
        }
    }

    private static void AddSprite(UIMesh mesh, Sprite sprite, Vector2 min, Vector2 max, Color color)
    {
        var uv = sprite.Source / new Vector4(sprite.Picture.Width, sprite.Picture.Height, sprite.Picture.Width, sprite.Picture.Height);
        // From left, top, width and height to left, top, right and bottom.
        uv = new Vector4(uv.X, uv.Y, uv.X + uv.Z, uv.Y + uv.W);
        var size = max - min;
        if (sprite.Borders is not { } borders || borders == Vector4.Zero)
        {
            // Without borders, the padding scales with the widget.
            var visibleSize = sprite.Size - new Vector2(sprite.Padding * 2);
            var padding = sprite.Borders == null && sprite.Padding > 0 ? size / visibleSize * sprite.Padding : new Vector2(sprite.Padding);
            mesh.AddQuad(min - padding, max + padding, uv, color);
            return;
        }
        min -= new Vector2(sprite.Padding);
        max += new Vector2(sprite.Padding);
        size = max - min;
        // The corners shrink if the rectangle is too small for them.
        var cornerScale = new Vector2(MathF.Min(1, size.X / (borders.X + borders.Z)), MathF.Min(1, size.Y / (borders.Y + borders.W)));
        Span<float> x = [min.X, min.X + borders.X * cornerScale.X, max.X - borders.Z * cornerScale.X, max.X];
        Span<float> y = [max.Y, max.Y - borders.Y * cornerScale.Y, min.Y + borders.W * cornerScale.Y, min.Y];
        var uvPerPixel = new Vector2(uv.Z - uv.X, uv.W - uv.Y) / sprite.Size;
        Span<float> u = [uv.X, uv.X + borders.X * uvPerPixel.X, uv.Z - borders.Z * uvPerPixel.X, uv.Z];
        Span<float> v = [uv.Y, uv.Y + borders.Y * uvPerPixel.Y, uv.W - borders.W * uvPerPixel.Y, uv.W];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                if (x[column + 1] - x[column] < 0.001f || y[row] - y[row + 1] < 0.001f) continue;
                mesh.AddQuad(new Vector2(x[column], y[row + 1]), new Vector2(x[column + 1], y[row]),
                    new Vector4(u[column], v[row], u[column + 1], v[row + 1]), color);
            }
        }
    }
}
