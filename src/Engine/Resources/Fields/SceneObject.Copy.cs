namespace Engine;

public sealed partial class SceneObject
{
    private SceneObject? outlineOriginal;

    /// <summary>Whether it is a copy that still waits for <see cref="Complete"/>.</summary>
    public bool IsOutline => outlineOriginal != null;

    /// <summary>
    /// Returns an independent deep copy of a template or a live object, named "NAME(Clone)". References inside the tree point into the
    /// copy.
    /// </summary>
    public SceneObject Copy(Transform? parent = null)
    {
        var copy = Copier.Copy(this);
        copy.Name = Name + "(Clone)";
        copy.EnterWorld(parent);
        return copy;
    }

    /// <summary>
    /// Returns a quick copy for an object that is out of sight, like most rows of a long list. It takes up its space in the layout, and its
    /// components have default values. <see cref="Complete"/> adds their fields and all children.
    /// </summary>
    public SceneObject CopyOutline(Transform parent)
    {
        var copy = Copier.CopyOutline(this);
        copy.Name = Name + "(Clone)";
        copy.outlineOriginal = this;
        copy.EnterWorld(parent);
        return copy;
    }

    /// <summary>Turns an outline into a full copy; does nothing to other objects.</summary>
    public void Complete()
    {
        if (outlineOriginal is not { } original) return;
        outlineOriginal = null;
        foreach (var child in Copier.Complete(this, original)) child.EnterWorld(Transform);
    }
}
