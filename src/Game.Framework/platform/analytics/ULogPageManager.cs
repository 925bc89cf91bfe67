namespace Game.Framework;

/// <summary>The page numbers of the open screens, in the order in which they were opened.</summary>
public sealed class ULogPageManager
{
    /// <summary>Whether crashes are reported to the publisher.</summary>
    public static bool isNewSDK;

    private readonly List<int> pages = [];
    private JavaClass? mPayCls;
    private JavaClass? mLogCls;
    private int _curTopPage = -1;

    public static ULogPageManager Instance { get; private set; } = new();

    static ULogPageManager() => World.AfterReset += () =>
    {
        Instance = new ULogPageManager();
        isNewSDK = false;
    };

    /// <summary>-1 before the first screen, 0 after the last one has closed.</summary>
    public int curTopPage
    {
        get => _curTopPage;
        set
        {
            _curTopPage = value;
            if (USDKLinker.Instance is not { isQNGame: true }) mPayCls ??= JavaClass.Find(JavaClass.PayApi);
            SetMapId();
        }
    }

    public int TopPageId => _curTopPage;

    public void Add(int pageId)
    {
        lock (pages)
        {
            pages.Add(pageId);
            curTopPage = pageId;
            mLogCls ??= UTervolk.Instance?.GetSDKJavaClass();
            mLogCls?.Call("writePageLog", pageId);
        }
    }

    public void Remove(int pageId)
    {
        lock (pages)
        {
            pages.Remove(pageId);
            curTopPage = pages.Count > 0 ? pages[^1] : 0;
        }
    }

    public void SetMapId() => mPayCls?.Call("setMapid", _curTopPage);
}
