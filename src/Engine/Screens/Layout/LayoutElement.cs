namespace Engine;

/// <summary>Settings for an object that is arranged by a layout.</summary>
[RequiresRect]
public sealed class LayoutElement : Component
{
    /// <summary>Excludes the object from the layout.</summary>
    public bool ignore;
    /// <summary>Above 0, the object grows into the space that is left in a row or column, in proportion to this value.</summary>
    public float grow;

    internal static readonly List<LayoutElement> Live = [];

    private (bool, float) lastSettings;

    protected internal override void JoinEngine()
    {
        Live.Add(this);
        Transform.Parent?.OnChildrenChanged();
    }

    protected internal override void LeaveEngine()
    {
        Live.Remove(this);
        Transform.Parent?.OnChildrenChanged();
    }

    internal void Refresh()
    {
        if (lastSettings == (ignore, grow)) return;
        lastSettings = (ignore, grow);
        Transform.Parent?.OnChildrenChanged();
    }
}
