namespace Engine;

/// <summary>A visible part of a screen: it fills a mesh in its own rectangle's space, in layout pixels.</summary>
[RequiresRect]
public abstract class Graphic : Component
{
    public Color color = Color.White;
    /// <summary>Whether the graphic catches the pointer. Otherwise the pointer passes through to what lies behind.</summary>
    public bool raycastTarget = true;

    private bool isStale = true;
    private Color builtColor;
    private int builtSizeVersion;
    private bool hasFailed;

    /// <summary>Triangles as the window draws them, rebuilt when something changed.</summary>
    public UIMesh Mesh => field ??= new();
    /// <summary>The picture whose pixels the mesh shows; null is plain white.</summary>
    public virtual Picture? Picture => null;

    /// <summary>The tint that a control applies to show its state.</summary>
    internal Color Tint
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            isStale = true;
        }
    } = Color.White;

    /// <summary>The color that a control shows instead of the graphic's own.</summary>
    internal Color? TintOverride
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            isStale = true;
        }
    }

    /// <summary>The strength of the light that is added to the graphic.</summary>
    public float Light { get; set; }

    /// <summary>
    /// Rebuilds the mesh before it is drawn again. Needed after changes that the graphic's own fields don't show, such as those of a mesh effect.
    /// </summary>
    public void MarkChanged() => isStale = true;

    protected internal override void JoinEngine()
    {
        isStale = true;
        UISystem.OnPartActivated(this);
    }

    protected internal override void LeaveEngine() => UISystem.MarkTreeChanged();

    /// <summary>Whether fields that shape the mesh differ from what they were at the last call. Stores them for the next one.</summary>
    protected virtual bool HasChanged() => false;

    /// <summary>Fills the empty mesh. <paramref name="color"/> is the graphic's final color, tint included.</summary>
    protected abstract void Build(UIMesh mesh, Color color);

    /// <summary>Rebuilds the mesh if needed. If that fails, the graphic shows nothing and the error is logged once.</summary>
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
        // Always called, because it also stores the values that it compares.
        var hasChanged = HasChanged();
        if (!hasChanged && !isStale && color == builtColor && rect.SizeVersion == builtSizeVersion) return;
        isStale = false;
        builtColor = color;
        builtSizeVersion = rect.SizeVersion;
        Mesh.Vertices.Clear();
        var untintedColor = TintOverride is { } overrideColor ? overrideColor.WithAlpha(overrideColor.A * color.A) : color;
        Build(Mesh, untintedColor * Tint);
        var components = Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is IMeshEffect effect && components[i].IsActive) ApplyEffect(effect);
        }
        Mesh.Version++;
    }

    private void ApplyEffect(IMeshEffect effect)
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
