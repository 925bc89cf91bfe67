namespace Engine;

/// <summary>A loaded scene: an ordered set of root objects that are loaded and destroyed together.</summary>
public sealed class Scene
{
    internal readonly List<SceneObject> RootList = [];

    public string Name { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;

    internal Scene(string name) => Name = name;

    internal void AddRoot(SceneObject root)
    {
        if (root.SceneOfRoot == this) return;
        root.SceneOfRoot?.RootList.Remove(root);
        root.SceneOfRoot = this;
        RootList.Add(root);
    }

    internal void RemoveRoot(SceneObject root)
    {
        RootList.Remove(root);
        root.SceneOfRoot = null;
    }

    internal void MoveRoot(SceneObject root, int index)
    {
        RootList.Remove(root);
        RootList.Insert(Math.Clamp(index, 0, RootList.Count), root);
    }

    public override string ToString() => Name;
}
