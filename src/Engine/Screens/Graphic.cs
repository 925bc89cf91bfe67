namespace Engine;

/// <summary>A visible part of a screen: it fills a mesh in its own rectangle's space, in layout pixels.</summary>
[OnScreen]
public abstract class Graphic : Component
{
    public Color color = Color.White;
    /// <summary>Whether the pointer meets it; off, it reaches what lies behind.</summary>
    public bool raycastTarget = true;

    internal Passage Passage;
    private bool isStale = true;
    private Color seenColor;
    private int seenSize;
    private bool hasFailed;

    /// <summary>Triangles as the window draws them, rebuilt when something changed.</summary>
    public UIMesh Mesh => field ??= new();
    /// <summary>The picture whose pixels the mesh shows; null is plain white.</summary>
    public virtual Picture? Picture => null;

    /// <summary>What the control on the object does to its look.</summary>
    internal Color Tint { get; set { if (field != value) (field, isStale) = (value, true); } } = Color.White;
    /// <summary>What the control above it shows in the place of its own colour.</summary>
    internal Color? Ink { get; set { if (field != value) (field, isStale) = (value, true); } }
    /// <summary>Strength of the light that lies on it.</summary>
    public float Light { get; set; }

    /// <summary>Lets it build its mesh anew: after a change that its own fields don't show, such as one of a mesh effect.</summary>
    public void MarkChanged() => isStale = true;

    protected internal override void Join()
    {
        isStale = true;
        Passage.Forget();
        UISystem.Enter(this);
    }

    protected internal override void Leave() => UISystem.TreeChanged();

    /// <summary>Whether fields that shape the mesh differ from what they were at the last call.</summary>
    protected virtual bool HasChanged() => false;

    /// <summary>Fills the empty mesh. <paramref name="color"/> is its own colour as it is to be seen.</summary>
    protected abstract void Build(UIMesh mesh, Color color);

    /// <summary>One that fails shows nothing, and says so once.</summary>
    internal void Refresh()
    {
        try
        {
            RefreshMesh();
            hasFailed = false;
        }
        catch (Exception error)
        {
            Mesh.Vertices.Clear();
            if (!hasFailed) Log.Error($"{this}: {error}");
            hasFailed = true;
        }
    }

    private void RefreshMesh()
    {
        if (Rect is not { } rect) return;
        // Without short cuts: every part must remember what it saw.
        if (!(HasChanged() | isStale | color != seenColor | rect.SizeVersion != seenSize)) return;
        (isStale, seenColor, seenSize) = (false, color, rect.SizeVersion);
        Mesh.Vertices.Clear();
        Build(Mesh, (Ink is { } ink ? ink.WithAlpha(ink.A * color.A) : color) * Tint);
        var components = Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is IMeshEffect effect && components[i].IsActive) Change(effect);
        }
        Mesh.Version++;
    }

    private void Change(IMeshEffect effect)
    {
        try
        {
            effect.ModifyMesh(Mesh);
        }
        catch (Exception error)
        {
            Log.Error($"{effect}: {error}");
        }
    }
}
