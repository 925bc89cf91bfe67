namespace Game.Framework;

public delegate void OnResourceLoadingEventHandle(float progress);
public delegate void OnResourceLoadOverEventHandle();

/// <summary>
/// A pool of template copies: spawned copies are in use until they are returned. Each template is identified by a group and a key; a group's name
/// must not contain "_". Spawned copies stay below this manager until they are moved elsewhere.
/// </summary>
public sealed partial class UResourceManager : Singleton<UResourceManager>
{
    private const string TagSeparator = " TAG:";

    private static readonly UStringBuilder stringBuilder = new(100);
    private static readonly List<SceneObject> spawnedList = [];
    private static readonly Dictionary<string, Dictionary<string, List<SceneObject>>> objPool = [];
    private static bool isInitialized;

    public static bool IsLog { get; set; } = true;
    /// <summary>All known templates in the order of registration.</summary>
    public static List<UResourceItem> poolItems { get; private set; } = [];

    static UResourceManager() => World.AfterReset += () =>
    {
        isInitialized = false;
        startLoad = false;
        IsLog = true;
        maxCountPerFrame = DefaultCountPerFrame;
        OnResourceLoading = null;
        OnResourceLoadOver = null;
        spawnedList.Clear();
        ClearPool();
    };

    /// <summary>Clears all templates and copies, and registers for updates.</summary>
    public static void Initialize()
    {
        ClearPool();
        LogInfo("缓存池初始化完成！{0}", Trans.Object);
        if (!isInitialized) UTools.UpdateList += OnUpdate;
        isInitialized = true;
    }

    public static void AddPoolItem(UResourceItem item)
    {
        EnsureInitialized();
        poolItems.Add(item);
    }

    /// <summary>Adds to the number of copies to preload at the next <see cref="StartLoad"/>.</summary>
    public static void AddItemCount(string groupName, string key, int addCount)
    {
        if (FindItem(groupName, key) is { } item) item.count += addCount;
        else LogInfo("添加数量失败，没有在库中找到键值：{0}", key);
    }

    public static UResourceItem? GetPoolItemByType(string groupName, string key)
    {
        var item = FindItem(groupName, key);
        if (item == null) LogInfo("池中未配置该对象！ {0} {1}", groupName, key);
        return item;
    }

    /// <summary>Whether a copy is available.</summary>
    public static bool CanSpawn(string groupName, string key) => GetAvailableCopies(groupName, key) is { Count: > 0 };

    /// <summary>
    /// Takes and shows the copy that has been in the pool longest, or a new one if the template allows that. Returns null if there is none.
    /// </summary>
    public static SceneObject? Spawn(string groupName, string key)
    {
        if (GetAvailableCopies(groupName, key) is not { Count: > 0 } availableCopies)
        {
            if (objPool.ContainsKey(groupName)) LogInfo("池中预存对象不足：{0}_{1}", groupName, key);
            else LogInfo("组 {0} 中没有键名为 {1} 的缓存对象！", groupName, key);
            // Adds a new copy to the pool if the template allows that, and then spawns it.
            return CheckDynamicInstantiate(groupName, key);
        }
        var copy = availableCopies[0];
        availableCopies.RemoveAt(0);
        copy.Show();
        spawnedList.Add(copy);
        return copy;
    }

    /// <summary>Takes a copy from the pool, or creates one if the template allows that.</summary>
    public static SceneObject? CheckDynamicInstantiate(string groupName, string key)
    {
        if (CanSpawn(groupName, key)) return Spawn(groupName, key);
        var item = GetPoolItemByType(groupName, key);
        if (item == null) LogInfo("列表中找不到该条数据:{0}_{1}", groupName, key);
        else if (!item.dynamicInstantiate) LogInfo("池中预存对象不足且不准动态生成：{0}_{1}", groupName, key);
        else if (Instantiate(item)) return Spawn(groupName, key);
        return null;
    }

    /// <summary>Like <see cref="CheckDynamicInstantiate"/>, but registers an unknown template first.</summary>
    public static SceneObject? DynamicSpawn(UResourceItem item)
    {
        if (FindItem(item.groupName, item.key) == null) AddPoolItem(item);
        return CheckDynamicInstantiate(item.groupName, item.key);
    }

    /// <summary>Returns a copy to the pool. Without a key, its group and key are read from the end of its name: "TAG:group_key".</summary>
    public static void ReSpawn(SceneObject? obj, string groupName = "", string key = "")
    {
        if (!obj.Exists())
        {
            LogError("回收对象为空！！！");
            return;
        }
        if (key == "")
        {
            var nameParts = obj.Name.Replace("(Clone)", "").Split(':');
            if (nameParts is not [_, .., var tag] || tag.Split('_', 2) is not [var taggedGroupName, var taggedKey])
            {
                LogError("回收对象Name被修改后无法解析groupName与key，请手动传递！");
                return;
            }
            groupName = taggedGroupName;
            key = taggedKey;
        }
        EnsureInitialized();
        obj.Transform.SetParent(Trans);
        obj.Hide();
        if (!objPool.TryGetValue(groupName, out var group))
        {
            group = [];
            objPool[groupName] = group;
        }
        if (!group.TryGetValue(key, out var availableCopies))
        {
            availableCopies = [];
            group[key] = availableCopies;
        }
        if (!availableCopies.Contains(obj)) availableCopies.Add(obj);
        spawnedList.Remove(obj);
    }

    /// <summary>All copies that are currently in use.</summary>
    public static SceneObject[] GetSpawnedObjects()
    {
        spawnedList.RemoveAll(obj => !obj.Exists());
        return [.. spawnedList];
    }

    /// <summary>Destroys this many unused copies, the oldest first; 0 destroys all. Copies in use aren't affected.</summary>
    public static void Release(string groupName, string key, int count)
    {
        if (!objPool.TryGetValue(groupName, out var group))
        {
            LogInfo("缓存池中没有组 {0}", groupName);
            return;
        }
        if (GetAvailableCopies(groupName, key) is not { } availableCopies) return;
        if (count == 0 || count > availableCopies.Count) count = availableCopies.Count;
        foreach (var obj in availableCopies.Take(count)) obj.Destroy();
        availableCopies.RemoveRange(0, count);
        if (availableCopies.Count == 0) group.Remove(key);
    }

    public static void ReleaseGroup(string groupName)
    {
        foreach (var key in objPool.GetValueOrDefault(groupName, []).Keys.ToArray()) Release(groupName, key, count: 0);
    }

    public static void ReleaseAll()
    {
        foreach (var groupName in objPool.Keys.ToArray()) ReleaseGroup(groupName);
    }

    /// <summary>Initializes the manager on first use.</summary>
    private static void EnsureInitialized()
    {
        if (!isInitialized) Initialize();
    }

    private static void ClearPool()
    {
        // Replace the list instead of clearing it, because callers may still hold the old one.
        poolItems = [];
        objPool.Clear();
    }

    private static UResourceItem? FindItem(string groupName, string key)
        => poolItems.Find(item => item.key == key && item.groupName == groupName);

    /// <summary>The available copies, without any that were destroyed.</summary>
    private static List<SceneObject>? GetAvailableCopies(string groupName, string key)
    {
        if (!objPool.TryGetValue(groupName, out var group) || !group.TryGetValue(key, out var availableCopies)) return null;
        availableCopies.RemoveAll(obj => !obj.Exists());
        return availableCopies;
    }

    private static void LogInfo(string format, params ReadOnlySpan<object?> values)
    {
        if (IsLog) DravoLog.Log(FormatMessage(format, values));
    }

    private static void LogError(string format, params ReadOnlySpan<object?> values)
    {
        if (IsLog) DravoLog.Error(FormatMessage(format, values));
    }

    private static string FormatMessage(string format, ReadOnlySpan<object?> values)
    {
        stringBuilder.Clear();
        stringBuilder.AppendFormat(format, values);
        return stringBuilder.ToString();
    }
}
