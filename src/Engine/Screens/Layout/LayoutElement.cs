namespace Engine;

/// <summary>Settings for an object that is arranged by a layout.</summary>
[RequiresRect]
public sealed class LayoutElement : Component
{
    /// <summary>Excludes the object from the layout.</summary>
    public bool ignore;
    /// <summary>Above 0, the object takes this share of the space that is left in a row or column.</summary>
    public float grow;

    internal static readonly List<LayoutElement> Live = [];

    private (bool, float) seen;

    protected internal override void Join()
    {
        Live.Add(this);
        Transform.Parent?.ChildrenChanged();
    }

    protected internal override void Leave()
    {
        Live.Remove(this);
        Transform.Parent?.ChildrenChanged();
    }

    internal void Refresh()
    {
        if (seen == (ignore, grow)) return;
        seen = (ignore, grow);
        Transform.Parent?.ChildrenChanged();
    }
}
