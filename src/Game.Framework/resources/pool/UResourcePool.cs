namespace Game.Framework;

/// <summary>How tools list templates: by reference or by path.</summary>
public enum ItemPrefabShowType { Prefab, Path }

/// <summary>Registers a scene's templates with the <see cref="UResourceManager"/>. Copies are created when loading is started.</summary>
public sealed class UResourcePool : Component
{
    [EditorName("每帧最大数量")] public int maxCountPerFrame = 100;
    [EditorName("输出日志")] public bool isLog;
    [EditorName("对象列表")] public List<UResourceItem> poolItems = [];
    [EditorName("显示方式")] public ItemPrefabShowType showType;

    public UResourceItem[] GetInspectorPoolItems() => [.. poolItems];
    public void AddInspectorPoolItem(UResourceItem item) => poolItems.Add(item);
    public UResourceItem[] GetInspectorItemsByGroup(string groupName) => [.. poolItems.Where(item => item.groupName == groupName)];

    protected override void OnCreated()
    {
        UResourceManager.maxCountPerFrame = maxCountPerFrame;
        UResourceManager.IsLog = isLog;
        var handler = Get<IPoolItemHandler>();
        foreach (var item in poolItems)
        {
            if (handler == null || handler.AllowItemHandler(item)) UResourceManager.AddPoolItem(item);
        }
        poolItems = UResourceManager.poolItems;
    }
}
