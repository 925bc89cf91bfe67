using System.Numerics;

namespace Game.Data;

/// <summary>
/// Lends copies of named templates. Who is done with one hides it, and it is lent again. There are two for the whole run: one for
/// the battle, one for the screens.
/// </summary>
public sealed partial class ResourcePool : Component
{
    /// <summary>A pool with so many templates is emptied when the scene changes.</summary>
    private const int ManyTemplates = 90;

    /// <summary>Templates that a weak machine does without.</summary>
    public List<ResourceLoadInfo> resInfos = [];

    /// <summary>Template paths by name.</summary>
    internal static readonly Dictionary<string, string> prefabPaths = [];

    /// <summary>A copy is being made: it is shown for a moment, and nobody shall hear it.</summary>
    public static bool IsMaking { get; private set; }

    private readonly Dictionary<string, TargetClass> targetDic = [];
    private Transform thisTF = null!;
    private bool isUIPool;

    /// <summary>The lowest tier on which a template may be loaded.</summary>
    public sealed class ResourceLoadInfo
    {
        public string prefabName = "";
        public QualityLevel loadLevel;
    }

    /// <summary>Reads which templates there are: once, at the start.</summary>
    public static void InitDic()
    {
        prefabPaths.Clear();
        foreach (var path in LoadPrefabName.GetListFile())
        {
            if (!prefabPaths.TryAdd(path[(path.LastIndexOf('/') + 1)..], path)) DravoLog.Error($"PrefabName: {path} ends like another one");
        }
    }

    /// <summary>
    /// A free copy at a place in the world, below <paramref name="parentTF"/> or in the pool; null for a template that isn't there or
    /// too much for this machine. With <paramref name="isAdd"/> it is a new one that stays hidden and unplaced.
    /// </summary>
    public Transform? Spawn(string name, Vector3 position, Quaternion rotation, Transform? parentTF, bool isAutoShow, bool isAdd)
    {
        if (GroupOf(name) is not { } group) return null;
        if (isAdd) return group.Make();
        if (group.TakeFree() is not { } taken) return null;
        // Some were hidden where they hung, or only with it. Back home first, they are again as they were made.
        taken.Object.Hide();
        taken.SetParent(group.prefabParent, false);
        taken.Position = position;
        taken.Rotation = rotation;
        if (parentTF.Exists()) taken.SetParent(parentTF, !isUIPool);
        if (isAutoShow) taken.Object.Show();
        return taken;
    }

    /// <summary>The usual way: shown at once, and not turned.</summary>
    public Transform? Spawn(string name, Vector3 position, Transform? parentTF = null)
        => Spawn(name, position, Quaternion.Identity, parentTF, true, false);

    /// <summary>Reads a template with its models in the background, so that the first copy holds up no frame.</summary>
    public static Loading<SceneObject>? Read(string name) => prefabPaths.TryGetValue(name, out var path) ? Content.Begin<SceneObject>("Prefab/" + path) : null;

    /// <summary>A copy that doesn't belong to the pool.</summary>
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

    /// <summary>Gives a lent object back, and destroys any other.</summary>
    public static void SetRecycleOrDestroy(SceneObject obj)
    {
        if (obj.Get<PoolSign>() is not { } sign)
        {
            obj.Destroy();
            return;
        }
        obj.Hide();
        // Its place stays, for whoever still looks there; the size of what it hung on doesn't.
        obj.Transform.SetParent(sign.spawnParentTF);
        obj.Transform.LocalScale = sign.localScale;
    }

    public void SetHideAll()
    {
        // Whoever hears that he is hidden may ask for something new.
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
        // Objects may spawn others while they are destroyed: those are destroyed too.
        for (var round = 0; round < 8 && targetDic.Count > 0; round++)
        {
            var groups = targetDic.Values.ToArray();
            targetDic.Clear();
            foreach (var group in groups)
            {
                foreach (var instance in group.spawnObjs) instance.OrNull()?.Destroy();
                group.prefabParent.Object.Destroy();
            }
        }
    }

    /// <summary>Between battles only strong machines keep what they have, up to a point.</summary>
    public void AdjustResPool()
    {
        if (DeviceQualitySettings.level < QualityLevel.High || targetDic.Count >= ManyTemplates) ClearResPool();
    }

    public bool CanLoadLevelPrefab(string name)
        => resInfos.Find(info => info.prefabName == name) is not { } limit || DeviceQualitySettings.MatchTargetLvel(limit.loadLevel);

    protected override void OnCreated()
    {
        thisTF = Transform;
        isUIPool = Rect != null;
        Object.SurviveSceneLoads();
    }

    private TargetClass? GroupOf(string name)
    {
        if (targetDic.TryGetValue(name, out var known)) return known;
        if (!prefabPaths.TryGetValue(name, out var path) || !CanLoadLevelPrefab(name)) return null;
        var group = new TargetClass(new SceneObject(path, thisTF, isUIPool).Transform, isUIPool);
        targetDic.Add(name, group);
        return group;
    }
}
