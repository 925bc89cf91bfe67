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
                Object.SceneOfRoot?.MoveRoot(Object, value);
                return;
            }
            parent.ChildList.Remove(this);
            parent.ChildList.Insert(Math.Clamp(value, 0, parent.ChildList.Count), this);
            parent.OnChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public void SetParent(Transform? newParent, bool keepWorldTransform = true)
    {
        if (Object.IsDestroyed) return;
        // Without a parent, an object may still be outside all scenes, and then has to enter the active one.
        if (newParent == parent && (newParent != null || Object.SceneOfRoot != null)) return;
        for (var ancestor = newParent; ancestor != null; ancestor = ancestor.parent)
        {
            if (ancestor == this) throw new InvalidOperationException($"{Object.Name} can't be put below itself");
        }
        var (position, rotation, scale) = keepWorldTransform ? (Position, Rotation, WorldScale) : default;
        DetachFromParent();
        parent = newParent;
        RestartInterpolation();
        if (newParent != null)
        {
            newParent.ChildList.Add(this);
            newParent.OnChildrenChanged();
        }
        else if (!Object.IsTemplate)
        {
            World.ActiveScene.AddRoot(Object);
        }
        UpdateIsInUI();
        OnParentChanged();
        MarkStale();
        if (keepWorldTransform)
        {
            var parentScale = newParent?.WorldScale ?? Vector3.One;
            Position = position;
            Rotation = rotation;
            LocalScale = new Vector3(
                ToLocalScale(scale.X, parentScale.X),
                ToLocalScale(scale.Y, parentScale.Y),
                ToLocalScale(scale.Z, parentScale.Z));
        }
        // An object that is put below a destroyed one is destroyed too.
        if (newParent is { Object.IsDestroyed: true }) Object.Destroy();
        else if (!Object.IsTemplate) Lifecycle.RefreshTree(Object);

        static float ToLocalScale(float worldScale, float parentScale) => parentScale == 0 ? worldScale : worldScale / parentScale;
    }

    public bool IsBelow(Transform ancestor)
    {
        for (var current = this; current != null; current = current.parent)
        {
            if (current == ancestor) return true;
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
            if (child.Find(path[(slash + 1)..]) is { } descendant) return descendant;
        }
        return null;
    }

    internal void DetachFromParent()
    {
        if (parent != null)
        {
            parent.ChildList.Remove(this);
            parent.OnChildrenChanged();
        }
        Object.SceneOfRoot?.RemoveRoot(Object);
    }

    /// <summary>
    /// For copies: takes over the local position, rotation and scale of the original, and joins a parent that hasn't entered the world yet.
    /// </summary>
    internal virtual void CopyPlacement(Transform original, Transform? newParent)
    {
        localPosition = original.localPosition;
        localRotation = original.localRotation;
        localScale = original.localScale;
        parent = newParent;
        newParent?.ChildList.Add(this);
        UpdateIsInUI();
    }

    private void UpdateIsInUI()
    {
        var isInUI = this is UIRect || parent is { IsInUI: true };
        if (isInUI == IsInUI) return;
        IsInUI = isInUI;
        foreach (var child in ChildList) child.UpdateIsInUI();
    }

    private protected virtual void OnParentChanged() { }
    /// <summary>Called when a child was added, removed, reordered, shown or hidden, so that layouts are updated.</summary>
    internal virtual void OnChildrenChanged() => parent?.OnChildrenChanged();
}
