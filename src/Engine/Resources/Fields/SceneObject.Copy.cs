namespace Engine;

public sealed partial class SceneObject
{
    private SceneObject? model;

    /// <summary>Whether it is a copy that still waits for <see cref="Complete"/>.</summary>
    public bool IsOutline => model != null;

    /// <summary>
    /// A deep copy with a life of its own, named "NAME(Clone)": of a template or of a live object. References inside the
    /// tree point into the copy.
    /// </summary>
    public SceneObject Copy(Transform? parent = null)
    {
        var copy = Copier.Copy(this);
        copy.Name = Name + "(Clone)";
        copy.EnterWorld(parent);
        return copy;
    }

    /// <summary>
    /// A copy for something that is out of sight, as most rows of a long list are: it has its place, and components that know nothing
    /// yet. Their fields and all children come with <see cref="Complete"/>.
    /// </summary>
    public SceneObject CopyOutline(Transform parent)
    {
        var copy = Copier.CopyOutline(this);
        (copy.Name, copy.model) = (Name + "(Clone)", this);
        copy.EnterWorld(parent);
        return copy;
    }

    /// <summary>Makes an outline a whole copy; does nothing to others.</summary>
    public void Complete()
    {
        if (model is not { } original) return;
        model = null;
        foreach (var child in Copier.Complete(this, original)) child.EnterWorld(Transform);
    }
}
