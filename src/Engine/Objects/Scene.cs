namespace Engine;

/// <summary>A loaded scene: an ordered set of root objects that live and go together.</summary>
public sealed class Scene
{
    internal readonly List<SceneObject> RootList = [];

    public string Name { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;

    internal Scene(string name) => Name = name;

    internal void Adopt(SceneObject root)
    {
        if (root.SceneOfRoot == this) return;
        root.SceneOfRoot?.RootList.Remove(root);
        root.SceneOfRoot = this;
        RootList.Add(root);
    }

    internal void Release(SceneObject root)
    {
        RootList.Remove(root);
        root.SceneOfRoot = null;
    }

    public override string ToString() => Name;
}
