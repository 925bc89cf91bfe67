namespace Engine;

public sealed partial class SceneObject
{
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
}
