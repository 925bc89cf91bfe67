namespace Engine;

/// <summary>What a layout should know of one of its children.</summary>
[OnScreen]
public sealed class LayoutElement : Component
{
    /// <summary>The layout leaves it where it is.</summary>
    public bool ignore;
    /// <summary>Above 0, it takes this share of the room that the children of a row or column leave.</summary>
    public float grow;

    protected internal override void Join() => Transform.Parent?.ChildrenChanged();
    protected internal override void Leave() => Transform.Parent?.ChildrenChanged();
}
