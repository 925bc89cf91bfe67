using System.Collections;
using System.Numerics;

namespace Game.Framework;

/// <summary>
/// Makes, shows and hides the screens. A screen is the template "UIPrefabs/NAME", named like its class; it is made once, kept while it is
/// hidden, and lies under one of two roots.
/// </summary>
public sealed partial class UPanelManager : USingletonMono<UPanelManager>
{
    private const string Folder = "UIPrefabs", PREFAB_PATH = Folder + "/";
    private const string NormalRoot = "_NormalRoot";
    private const string PopupRoot = "_PopupRoot";
    private const int FirstPopupLayer = 10000;
    private const float ChangeSeconds = 0.1f;

    /// <summary>Off while the player must not leave by the back key.</summary>
    public bool UseDefaultBackKey = true;
    /// <summary>Back asks the top screen to close itself.</summary>
    public bool useOnCloseEvent;
    /// <summary>Screens put themselves above those that are there.</summary>
    public bool AutoCanvasOrder = true;

    private readonly Dictionary<string, UPanelInfo> panelInfoMap = [];
    private readonly OrderedDictionary<string, SceneObject> panelTransformMap = [];
    private SceneObject? normalParent;
    private SceneObject? popupParent;
    private URootsLayer? normalLayer;
    private URootsLayer? popupLayer;
    private bool isAlreadyInit;

    public void CheckInit() => Init();

    public void Init()
    {
        if (isAlreadyInit) return;
        isAlreadyInit = true;
        UTools.UpdateList += DoUpdate;
        tipHandler = ShowAlertTip;
        Text.Translate = Language.Shown;
        (normalParent, normalLayer) = FindRoot(NormalRoot, 0);
        (popupParent, popupLayer) = FindRoot(PopupRoot, FirstPopupLayer);
        // Screens stay through scene changes unless they say otherwise.
        Object.SurviveSceneLoads();
        normalParent?.SurviveSceneLoads();
        popupParent?.SurviveSceneLoads();
        AddBeginPanel(normalParent);
        AddBeginPanel(popupParent);
    }

    protected override void OnCreated() => CheckInit();

    protected override void OnDestroyed() => UTools.UpdateList -= DoUpdate;

    public void OpenPanel<T>(string fromPanelName = "", bool open = true) where T : UVisualPanel
        => OpenPanel(GetPanelNameFromT<T>(), fromPanelName, open);

    /// <summary>Shows a screen above all others of its root. With <paramref name="open"/> false it is only made, for later.</summary>
    public void OpenPanel(string toPanelName, string fromPanelName = "", bool open = true)
    {
        CheckInit();
        var info = LoadPanel(toPanelName);
        var screen = GetShownPanel(toPanelName);
        if (screen == null)
        {
            if (info == null) return;
            screen = Make(toPanelName, info);
        }
        if (!open) return;
        // It comes out of nothing, and its pictures may still have to be read: what was seen before stays until then.
        if (!screen.ActiveInTree && info?.type == UPanelType.普通界面) Display.Dissolve ??= ChangeSeconds;
        AddReturnFunction(toPanelName);
        screen.Show();
        // Lifts a screen that was shown already; one that has closed itself while opening needs no place.
        if (screen.ActiveInTree) screen.Get<UVisualPanel>()?.UpdateLayerOnEnable();
    }

    public void HidePanel<T>(bool isDestoryOnHide = false) where T : UVisualPanel => HidePanel(GetPanelNameFromT<T>(), isDestoryOnHide);

    public void HidePanel(string panelName, bool isDestoryOnHide = false)
    {
        if (GetShownPanel(panelName) is not { } screen) return;
        screen.Hide();
        if (isDestoryOnHide)
        {
            Destroy(panelName, screen);
            RemovePanelStack(panelName);
        }
        RemoveReturnFunction(panelName);
    }

    public string GetPanelNameFromT<T>() => typeof(T).Name;

    /// <summary>Hides all screens and destroys those that go with their scene.</summary>
    public void DestroyAllPanel()
    {
        foreach (var name in panelTransformMap.Keys.ToArray()) HidePanel(name);
        DoRealDestroyAllPanel();
    }

    /// <summary>Destroys the screens that go with their scene and leaves the others as they are.</summary>
    public void DoRealDestroyAllPanel()
    {
        foreach (var (name, screen) in panelTransformMap.ToArray())
        {
            if (GetPanelInfo(name) is { destoryOnLoad: true }) Destroy(name, screen);
        }
        Content.FreeUnused();
    }

    /// <summary>Destroys all screens and their templates, so that the next showing makes them anew: in another language their pictures differ.</summary>
    public void ForgetScreens()
    {
        foreach (var name in panelTransformMap.Keys.ToArray()) HidePanel(name, true);
        panelInfoMap.Clear();
        Content.FreeUnused();
    }

    /// <summary>Reads a screen's template, once. What is missing is logged at every try.</summary>
    public UPanelInfo? LoadPanel(string panelName)
    {
        if (GetPanelInfo(panelName) is { } known) return known;
        var path = PREFAB_PATH + panelName;
        if (!Content.Has(path) || Content.Template(path) is not { } template)
        {
            DravoLog.Error("找不到预制体" + path + ",请检查路径或名称");
            return null;
        }
        // Copies start hidden and wake when they are opened.
        template.Hide();
        var info = GetPanelInfoFromTransform(template);
        if (info != null) CachePanelInfo(panelName, info);
        return info;
    }

    /// <summary>
    /// Reads the templates of all screens beside the steps, one after the other: after that the first look at a screen only copies. What is
    /// needed sooner is read at once, as ever.
    /// </summary>
    public IEnumerator ReadAhead()
    {
        foreach (var name in Content.Names(Folder).Where(name => GetPanelInfo(name) == null))
        {
            var reading = Content.Begin<SceneObject>(PREFAB_PATH + name);
            yield return reading;
            // Parts of screens lie there too.
            if (reading.Result?.Get<UVisualPanel>() == null) continue;
            LoadPanel(name);
            // Left to itself, the collector would come once for all that was read, and hold up a picture.
            GC.Collect(1, GCCollectionMode.Forced, true, true);
        }
    }

    public UPanelInfo? GetPanelInfo(string panelName) => panelInfoMap.GetValueOrDefault(panelName);

    public void CachePanelInfo(string panelName, UPanelInfo info) => panelInfoMap[panelName] = info;

    public UPanelInfo? GetPanelInfoFromTransform(SceneObject obj)
    {
        if (obj.Get<UVisualPanel>() is { } panel) return new UPanelInfo(obj, panel.panelType, panel.canReturn, panel.destoryOnLoad, null);
        DravoLog.Error(obj.Name + "上没有面板脚本！");
        return null;
    }

    public void SetPanelSpecialFunction(string panelName, Action? action)
    {
        if (LoadPanel(panelName) is { } info) info.retFunc = action;
    }

    /// <summary>The object of a screen that exists, shown or hidden.</summary>
    public SceneObject? GetShownPanel(string panelName) => panelTransformMap.GetValueOrDefault(panelName).OrNull();

    /// <summary>Whether the player sees a screen now.</summary>
    public bool IsOpen(string panelName) => GetShownPanel(panelName) is { ActiveInTree: true };

    public void AddShownPanel(string panelName, SceneObject screen) => panelTransformMap[panelName] = screen;

    public void RemoveShownPanel(string panelName) => panelTransformMap.Remove(panelName);

    public List<SceneObject> GetAllShownsPanel() => [.. panelTransformMap.Values];

    /// <summary>The name of the first shown screen of a type.</summary>
    public string? GetCurrentOpenPanel(UPanelType type)
    {
        foreach (var (name, screen) in panelTransformMap)
        {
            if (screen.ActiveInTree && GetPanelInfo(name)?.type == type) return name;
        }
        return null;
    }

    public int GetPanelRootsLayer(UPanelType type) => LayerOf(type)?.rootsLayer ?? 0;

    public void SetPanelRootsLayer(UPanelType type, int layer)
    {
        if (LayerOf(type) is { } root) root.rootsLayer = layer;
    }

    private URootsLayer? LayerOf(UPanelType type)
    {
        CheckInit();
        return type switch { UPanelType.普通界面 => normalLayer, UPanelType.弹窗界面 => popupLayer, _ => null };
    }

    private static (SceneObject?, URootsLayer?) FindRoot(string name, int layer)
    {
        if (World.Find(name) is not { } root)
        {
            DravoLog.Error("there is no object " + name + " for the screens");
            return default;
        }
        if (root.Get<URootsLayer>() is { } known) return (root, known);
        var made = root.Add<URootsLayer>();
        made.rootsLayer = layer;
        return (root, made);
    }

    /// <summary>Takes over the screens that the scene has placed.</summary>
    private void AddBeginPanel(SceneObject? root)
    {
        foreach (var child in root?.Transform.Children ?? [])
        {
            var screen = child.Object;
            LoadPanel(screen.Name);
            AddShownPanel(screen.Name, screen);
            if (screen.ActiveSelf) AddReturnFunction(screen.Name);
        }
    }

    private SceneObject Make(string name, UPanelInfo info)
    {
        var root = info.type == UPanelType.弹窗界面 ? popupParent : normalParent;
        var screen = info.trans!.Copy(root?.Transform);
        screen.Name = name;
        screen.Transform.LocalPosition = Vector3.Zero;
        screen.Transform.LocalScale = Vector3.One;
        (screen.Transform as UIRect)?.Stretch();
        AddShownPanel(name, screen);
        return screen;
    }

    private void Destroy(string name, SceneObject screen)
    {
        screen.Destroy();
        RemoveShownPanel(name);
    }
}
