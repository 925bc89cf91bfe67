using System.Numerics;

namespace Game.Data;

/// <summary>
/// Keeps copies of named templates for reuse: a copy that is hidden counts as returned, and is spawned again. There are two pools for the whole
/// run: one for the battle, one for the screens.
/// </summary>
public sealed partial class ResourcePool : Component
{
    /// <summary>A pool with at least this many templates is emptied between battles.</summary>
    private const int MinTemplatesToClear = 90;
    private const int MaxClearPasses = 8;

    /// <summary>Templates that are only loaded from a certain quality level on.</summary>
    public List<ResourceLoadInfo> resInfos = [];

    /// <summary>Template paths by name.</summary>
    internal static readonly Dictionary<string, string> prefabPaths = [];

    /// <summary>Whether a copy is being made. It is active for a moment, and must not play any sound then.</summary>
    public static bool IsMaking { get; private set; }

    private readonly Dictionary<string, TargetClass> targetDic = [];
    private Transform thisTF = null!;
    private bool isUIPool;

    /// <summary>The lowest quality level at which a template may be loaded.</summary>
    public sealed class ResourceLoadInfo
    {
        public string prefabName = "";
        public QualityLevel loadLevel;
    }

    /// <summary>Reads the list of templates; called once, at the start.</summary>
    public static void InitDic()
    {
        prefabPaths.Clear();
        foreach (var path in LoadPrefabName.GetListFile())
        {
            if (!prefabPaths.TryAdd(path[(path.LastIndexOf('/') + 1)..], path)) DravoLog.Error($"PrefabName: {path} ends like another one");
        }
    }

    /// <summary>
    /// Returns a free copy at a position in the world, below <paramref name="parentTF"/> or in the pool. Null if the template doesn't exist or
    /// isn't loaded at this quality level. If <paramref name="isAdd"/> is true, makes a new copy instead, which stays hidden and without a
    /// position.
    /// </summary>
    public Transform? Spawn(string name, Vector3 position, Quaternion rotation, Transform? parentTF, bool isAutoShow, bool isAdd)
    {
        if (GroupOf(name) is not { } group) return null;
        if (isAdd) return group.Make();
        if (group.TakeFreeCopy() is not { } copy) return null;
        // The copy may still hang below the object of its last user, perhaps hidden only with it. Hiding it and moving it back to the pool
        // resets it.
        copy.Object.Hide();
        copy.SetParent(group.prefabParent, keepWorldTransform: false);
        copy.Position = position;
        copy.Rotation = rotation;
        if (parentTF.Exists()) copy.SetParent(parentTF, !isUIPool);
        if (isAutoShow) copy.Object.Show();
        return copy;
    }

    /// <summary>Spawns a copy that is shown and not rotated.</summary>
    public Transform? Spawn(string name, Vector3 position, Transform? parentTF = null)
        => Spawn(name, position, Quaternion.Identity, parentTF, isAutoShow: true, isAdd: false);

    /// <summary>Reads a template with its models in the background, so that the first copy doesn't hold up a frame.</summary>
    public static Loading<SceneObject>? Read(string name)
        => prefabPaths.TryGetValue(name, out var path) ? Content.BeginLoad<SceneObject>("Prefab/" + path) : null;

    /// <summary>Makes a copy that doesn't belong to the pool.</summary>
    public Transform? JustSpawn(
        string name, Vector3 localPosition, Quaternion localRotation, Vector3 localScale, Transform? parentTF, bool isAutoShow)
    {
        if (!prefabPaths.TryGetValue(name, out var path))
        {
            DravoLog.Error($"!!!!!!找不到{name}");
            return null;
        }
        if (Content.Template("Prefab/" + path)?.Copy() is not { } copy) return null;
        copy.Name = name;
        if (parentTF.Exists()) copy.Transform.SetParent(parentTF, !isUIPool);
        else DravoLog.Error("parentTF为空");
        copy.Transform.LocalPosition = localPosition;
        copy.Transform.LocalRotation = localRotation;
        copy.Transform.LocalScale = localScale;
        copy.SetActive(isAutoShow);
        return copy.Transform;
    }

    public int GetSpawnCount(string name)
        => targetDic.GetValueOrDefault(name)?.spawnObjs.Count(static instance => instance.Exists()) ?? 0;

    /// <summary>Returns an object to its pool, or destroys it if it doesn't belong to one.</summary>
    public static void SetRecycleOrDestroy(SceneObject obj)
    {
        if (obj.Get<PoolSign>() is not { } sign)
        {
            obj.Destroy();
            return;
        }
        obj.Hide();
        // Keeps its position in the world, which other objects may still read, but not the scale of its last parent.
        obj.Transform.SetParent(sign.spawnParentTF);
        obj.Transform.LocalScale = sign.localScale;
    }

    public void SetHideAll()
    {
        // Copy the lists, because objects may spawn others when they are hidden.
        foreach (var group in targetDic.Values.ToArray())
        {
            group.spawnObjs.RemoveAll(static instance => !instance.Exists());
            foreach (var instance in group.spawnObjs.ToArray())
            {
                if (instance.ActiveInTree) instance.Hide();
            }
        }
    }

    public void ClearResPool()
    {
        // Objects may spawn others while they are destroyed: the next pass destroys those too.
        for (var pass = 0; pass < MaxClearPasses; pass++)
        {
            if (targetDic.Count == 0) return;
            var groups = targetDic.Values.ToArray();
            targetDic.Clear();
            foreach (var group in groups)
            {
                foreach (var instance in group.spawnObjs) instance.OrNull()?.Destroy();
                group.prefabParent.Object.Destroy();
            }
        }
    }

    /// <summary>Called between battles: empties the pool on weaker machines, and on others if it holds too many templates.</summary>
    public void AdjustResPool()
    {
        if (DeviceQualitySettings.level < QualityLevel.High || targetDic.Count >= MinTemplatesToClear) ClearResPool();
    }

    public bool CanLoadLevelPrefab(string name)
        => resInfos.Find(info => info.prefabName == name) is not { } loadInfo || DeviceQualitySettings.MatchTargetLvel(loadInfo.loadLevel);

    protected override void OnCreated()
    {
        thisTF = Transform;
        isUIPool = Rect != null;
        Object.SurviveSceneLoads();
    }

    private TargetClass? GroupOf(string name)
    {
        if (targetDic.TryGetValue(name, out var existing)) return existing;
        if (!prefabPaths.TryGetValue(name, out var path) || !CanLoadLevelPrefab(name)) return null;
        var group = new TargetClass(new SceneObject(path, thisTF, isUIPool).Transform, isUIPool);
        targetDic.Add(name, group);
        return group;
    }
}
