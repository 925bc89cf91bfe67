namespace Game.Framework;

/// <summary>
/// Small observable values, identified by number. Those below 1000 last for the whole run, the others for one game. A listener for one value is
/// notified of all watched values.
/// </summary>
public static class UGameDataManager
{
    private const int FirstPerGameId = 1000;

    private static readonly Dictionary<int, UGameDataItem> Items_Full = [];
    private static readonly Dictionary<int, UGameDataItem> Items_Gaming = [];
    private static readonly HashSet<int> listenerDataChanged = [];
    private static readonly HashSet<int> printWhenChanged = [];
    private static readonly UGameDataChanedEvent mDataChangedEvt = new(-1);

    static UGameDataManager() => World.AfterReset += () =>
    {
        Items_Full.Clear();
        Items_Gaming.Clear();
        listenerDataChanged.Clear();
        printWhenChanged.Clear();
    };

    /// <summary>Null if nothing has been written there, unless <paramref name="autoAdd"/> creates it.</summary>
    public static UGameDataItem? GetData(int dataId, bool autoAdd)
    {
        var items = dataId < FirstPerGameId ? Items_Full : Items_Gaming;
        if (!items.TryGetValue(dataId, out var item) && autoAdd)
        {
            item = new UGameDataItem();
            items[dataId] = item;
        }
        return item;
    }

    public static void setVal(int key, int val) => ChangeItem(key, item => item.setVal(val));
    public static void setVal(int key, float val) => ChangeItem(key, item => item.setVal(val));
    public static void setVal(int key, string val) => ChangeItem(key, item => item.setVal(val));
    public static void addVal(int key, int val) => ChangeItem(key, item => item.addVal(val));
    public static void addVal(int key, float val) => ChangeItem(key, item => item.addVal(val));

    // Changes one indexed value; the value that contains it gets the same change.
    public static void setVal(int type, int index, int num) => ChangeItem(type, index, item => item.setVal(num));
    public static void setVal(int type, int index, float num) => ChangeItem(type, index, item => item.setVal(num));
    public static void addVal(int type, int index, int num) => ChangeItem(type, index, item => item.addVal(num));
    public static void addVal(int type, int index, float num) => ChangeItem(type, index, item => item.addVal(num));

    /// <summary>-1 if nothing has been written there.</summary>
    public static int getVali(int key) => GetData(key, autoAdd: false)?.getVali() ?? -1;
    public static float getValf(int key) => GetData(key, autoAdd: false)?.getValf() ?? -1;
    public static string getValstr(int key) => GetData(key, autoAdd: false)?.getValstr() ?? "";

    /// <summary>One indexed value; for a negative index the containing value, beyond the end 0.</summary>
    public static int getVali(int type, int index) => GetIndexedItem(type, index)?.getVali() ?? 0;
    public static float getValf(int type, int index) => GetIndexedItem(type, index)?.getValf() ?? 0;

    public static void addListener(int dataId, OnEvent evt)
    {
        UGameEventDispatcher.addListener(UGameDataChanedEvent.EVENT_TAG, evt);
        listenerDataChanged.Add(dataId);
    }

    /// <summary>Stops watching the value for all listeners.</summary>
    public static void removeListener(int dataId, OnEvent evt)
    {
        UGameEventDispatcher.removeListener(UGameDataChanedEvent.EVENT_TAG, evt);
        listenerDataChanged.Remove(dataId);
    }

    public static void PrintMsgWhenDataChanged(int dataId) => printWhenChanged.Add(dataId);

    public static void OnStartGame() => Items_Gaming.Clear();

    private static UGameDataItem? GetIndexedItem(int type, int index)
    {
        var container = GetData(type, autoAdd: true)!;
        return index < 0 ? container : container.list.ElementAtOrDefault(index);
    }

    private static void ChangeItem(int type, int index, Action<UGameDataItem> change)
    {
        if (index >= 0)
        {
            var indexedItems = GetData(type, autoAdd: true)!.list;
            while (indexedItems.Count <= index) indexedItems.Add(new UGameDataItem());
            change(indexedItems[index]);
        }
        ChangeItem(type, change);
    }

    private static void ChangeItem(int key, Action<UGameDataItem> change)
    {
        change(GetData(key, autoAdd: true)!);
        if (listenerDataChanged.Contains(key))
        {
            mDataChangedEvt.dataId = key;
            UGameEventDispatcher.dispatcherEvent(sender: null, mDataChangedEvt);
        }
        if (printWhenChanged.Contains(key)) Log.Info($"{key} 数据发生了变化！");
    }
}
