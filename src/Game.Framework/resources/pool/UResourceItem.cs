namespace Game.Framework;

/// <summary>A template with pooled copies.</summary>
public sealed class UResourceItem
{
    [EditorName("组名")] public string groupName = "";
    [EditorName("键名")] public string key = "";
    /// <summary>Either the template itself or its path.</summary>
    [EditorName("预制体")] public SceneObject? prefab;
    [EditorName("路径")] public string prefabPath = "";
    /// <summary>The number of copies to preload.</summary>
    [EditorName("数量")] public int count = 1;
    /// <summary>Whether more copies can be created on demand.</summary>
    [EditorName("动态生成")] public bool dynamicInstantiate;

    /// <summary>How many copies have been preloaded.</summary>
    internal int loadedCount;

    public UResourceItem() { }

    public UResourceItem(string groupName, string key, SceneObject? prefab, string prefabPath, int count, bool dynamicInstantiate)
    {
        this.groupName = groupName;
        this.key = key;
        this.prefab = prefab;
        this.prefabPath = prefabPath;
        this.count = count;
        this.dynamicInstantiate = dynamicInstantiate;
    }

    public UResourceItem(string groupName, string key, SceneObject prefab, int count, bool dynamicInstantiate)
        : this(groupName, key, prefab, prefabPath: "", count, dynamicInstantiate) { }

    public UResourceItem(string groupName, string key, string prefabPath, int count, bool dynamicInstantiate)
        : this(groupName, key, prefab: null, prefabPath, count, dynamicInstantiate) { }
}
