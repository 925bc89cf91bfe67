using System.Numerics;

namespace Engine;

/// <summary>The parent, siblings and children of a transform.</summary>
public partial class Transform
{
    internal readonly List<Transform> ChildList = [];
    private Transform? parent;

    public Transform? Parent
    {
        get => parent;
        set => SetParent(value);
    }

    public Transform Root => parent == null ? this : parent.Root;

    public int ChildCount => ChildList.Count;
    public Transform Child(int index) => ChildList[index];
    /// <summary>A copy of the list, so that children can be moved or destroyed while iterating.</summary>
    public Transform[] Children => ChildList.ToArray();

    public int SiblingIndex
    {
        get => parent?.ChildList.IndexOf(this) ?? Object.SceneOfRoot?.RootList.IndexOf(Object) ?? 0;
        set
        {
            if (Object.IsDestroyed) return;
            if (parent == null)
            {
                Object.SceneOfRoot?.Move(Object, value);
                return;
            }
            parent.ChildList.Remove(this);
            parent.ChildList.Insert(Math.Clamp(value, 0, parent.ChildList.Count), this);
            parent.ChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public void SetParent(Transform? newParent, bool keepWorld = true)
    {
        if (Object.IsDestroyed || newParent == parent && (newParent != null || Object.SceneOfRoot != null)) return;
        for (var at = newParent; at != null; at = at.parent)
        {
            if (at == this) throw new InvalidOperationException($"{Object.Name} can't be put below itself");
        }
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        LeaveSiblings();
        parent = newParent;
        RestartInterpolation();
        if (newParent != null)
        {
            newParent.ChildList.Add(this);
            newParent.ChildrenChanged();
        }
        else if (!Object.IsTemplate)
        {
            World.ActiveScene.Adopt(Object);
        }
        FindScreen();
        ParentSet();
        MarkStale();
        if (keepWorld)
        {
            var outer = newParent?.WorldScale ?? Vector3.One;
            Position = position;
            Rotation = rotation;
            LocalScale = new Vector3(Part(scale.X, outer.X), Part(scale.Y, outer.Y), Part(scale.Z, outer.Z));
        }
        // An object that is put below a destroyed one is destroyed too.
        if (newParent is { Object.IsDestroyed: true }) Object.Destroy();
        else if (!Object.IsTemplate) Lifecycle.RefreshTree(Object);

        static float Part(float whole, float outer) => outer == 0 ? whole : whole / outer;
    }

    public bool IsBelow(Transform ancestor)
    {
        for (var at = this; at != null; at = at.parent)
        {
            if (at == ancestor) return true;
        }
        return false;
    }

    /// <summary>A descendant by path "Panel/Title", hidden ones too.</summary>
    public Transform? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        foreach (var child in ChildList)
        {
            if (!name.SequenceEqual(child.Object.Name)) continue;
            if (slash < 0) return child;
            if (child.Find(path[(slash + 1)..]) is { } found) return found;
        }
        return null;
    }

    internal void LeaveSiblings()
    {
        if (parent != null)
        {
            parent.ChildList.Remove(this);
            parent.ChildrenChanged();
        }
        Object.SceneOfRoot?.Release(Object);
    }

    /// <summary>
    /// For copies: takes over the local position, rotation and scale of the original, and joins a parent that hasn't entered the world yet.
    /// </summary>
    internal virtual void TakePlace(Transform from, Transform? newParent)
    {
        localPosition = from.localPosition;
        localRotation = from.localRotation;
        localScale = from.localScale;
        parent = newParent;
        newParent?.ChildList.Add(this);
        FindScreen();
    }

    private void FindScreen()
    {
        var isOnScreen = this is UIRect || parent is { IsInUI: true };
        if (isOnScreen == IsInUI) return;
        IsInUI = isOnScreen;
        foreach (var child in ChildList) child.FindScreen();
    }

    private protected virtual void ParentSet() { }
    /// <summary>Called when a child was added, removed, reordered, shown or hidden, so that layouts are updated.</summary>
    internal virtual void ChildrenChanged() => parent?.ChildrenChanged();
}
