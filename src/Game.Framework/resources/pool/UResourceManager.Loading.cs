namespace Game.Framework;

/// <summary>Creating copies: preloading over several frames, and one by one.</summary>
public sealed partial class UResourceManager
{
    private const int DefaultCountPerFrame = 100;

    private static bool startLoad;
    private static int loadedCount;
    private static int totalLoadCount;

    public static int maxCountPerFrame { get; set; } = DefaultCountPerFrame;
    public static UResourceCallbackType poolEventFrequency { get; set; }

    /// <summary>The progress from 0 to 1.</summary>
    public static event OnResourceLoadingEventHandle? OnResourceLoading;
    /// <summary>Raised when everything is loaded. Both events are cleared afterwards.</summary>
    public static event OnResourceLoadOverEventHandle? OnResourceLoadOver;

    /// <summary>Creates the missing copies. With <paramref name="singleCallback"/>, the same handler isn't registered twice.</summary>
    public static void StartLoad(OnResourceLoadingEventHandle? onLoading, OnResourceLoadOverEventHandle? onLoadOver, bool singleCallback)
    {
        EnsureInitialized();
        if (singleCallback)
        {
            OnResourceLoading -= onLoading;
            OnResourceLoadOver -= onLoadOver;
        }
        OnResourceLoading += onLoading;
        OnResourceLoadOver += onLoadOver;
        CheckNeedLoadItem();
        startLoad = true;
    }

    public static void CheckNeedLoadItem()
    {
        loadedCount = 0;
        totalLoadCount = poolItems.Sum(item => Math.Max(item.count - item.loadedCount, 0));
    }

    /// <summary>From 0 to 1; NaN if there is nothing to create.</summary>
    public static float GetLoadingPercent() => (float)loadedCount / totalLoadCount;

    public static void CheckLoadingCallback(UResourceCallbackType type)
    {
        if (type == poolEventFrequency) OnResourceLoading?.Invoke(GetLoadingPercent());
    }

    public static void OnUpdate()
    {
        if (!startLoad) return;
        CheckLoadingCallback(UResourceCallbackType.每帧结束回调);
        var createdCount = CreateBatch();
        if (createdCount > 0) return;
        startLoad = false;
        if (OnResourceLoadOver is not { } onLoadOver) return;
        // The callback may start the next loading.
        OnResourceLoadOver = null;
        OnResourceLoading = null;
        onLoadOver();
    }

    /// <summary>Creates one more copy for the pool.</summary>
    public static bool Instantiate(UResourceItem item)
    {
        if (!item.prefab.Exists())
        {
            if (item.prefabPath == "")
            {
                LogInfo("UResourceItem中路径和预制体都为空！{0}_{1}", item.groupName, item.key);
                return false;
            }
            item.prefab = Content.Template(item.prefabPath);
            if (item.prefab == null)
            {
                LogError("Group:{0}-Key:{1}加载Resources下{2}失败！", item.groupName, item.key, item.prefabPath);
                // Later requests get an empty object instead of none.
                item.prefab = new SceneObject($"ErrorSpawn:{item.groupName}_{item.key}", Trans);
                return false;
            }
        }
        Instantiate(item.prefab, item.groupName, item.key);
        return true;
    }

    public static void Instantiate(SceneObject prefab, string groupName, string key)
    {
        var copy = prefab.Copy();
        copy.Name = $"{copy.Name}{TagSeparator}{groupName}_{key}";
        ReSpawn(copy, groupName, key);
    }

    /// <summary>Does nothing if the path has no template.</summary>
    public static void Instantiate(string path, string groupName, string key)
    {
        if (Content.Template(path) is { } prefab) Instantiate(prefab, groupName, key);
    }

    /// <summary>Creates as many copies as one frame allows. Failed copies count as done.</summary>
    private static int CreateBatch()
    {
        var createdCount = 0;
        // Don't use an enumerator: new copies may add further templates.
        for (var i = 0; i < poolItems.Count; i++)
        {
            var item = poolItems[i];
            for (var remainingCount = item.count - item.loadedCount; remainingCount > 0; remainingCount--)
            {
                Instantiate(item);
                loadedCount++;
                item.loadedCount++;
                CheckLoadingCallback(UResourceCallbackType.每次加载回调);
                createdCount++;
                if (createdCount >= maxCountPerFrame) return createdCount;
            }
        }
        return createdCount;
    }
}
