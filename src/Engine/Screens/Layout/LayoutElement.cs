namespace Engine;

/// <summary>What a layout should know of one of its children.</summary>
[OnScreen]
public sealed class LayoutElement : Component
{
    /// <summary>The layout leaves it where it is.</summary>
    public bool ignore;
    /// <summary>Above 0, it takes this share of the room that the children of a row or column leave.</summary>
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
