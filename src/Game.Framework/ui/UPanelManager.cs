using System.Collections;
using System.Numerics;

namespace Game.Framework;

/// <summary>
/// Creates, shows and hides the screens. A screen is the template "UIPrefabs/NAME", named after its class. It is created once, kept while hidden, and
/// placed under one of two roots.
/// </summary>
public sealed partial class UPanelManager : USingletonMono<UPanelManager>
{
    private const string TemplateFolder = "UIPrefabs";
    private const string PREFAB_PATH = TemplateFolder + "/";
    private const string NormalRoot = "_NormalRoot";
    private const string PopupRoot = "_PopupRoot";
    private const int FirstPopupLayer = 10000;
    private const float CrossFadeSeconds = 0.1f;

    /// <summary>Turn off to disable the Back key.</summary>
    public bool UseDefaultBackKey = true;
    /// <summary>Whether Back asks the top screen to close itself.</summary>
    public bool useOnCloseEvent;
    /// <summary>Whether new screens are automatically placed above the existing ones.</summary>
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
        Text.Translate = Language.ToDisplayText;
        (normalParent, normalLayer) = FindRoot(NormalRoot, 0);
        (popupParent, popupLayer) = FindRoot(PopupRoot, FirstPopupLayer);
        // Screens survive scene changes unless their settings say otherwise.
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

    /// <summary>
    /// Shows a screen above all others of its root, and puts it on top of the history. If <paramref name="open"/> is false, it is only created for
    /// later. <paramref name="fromPanelName"/> is ignored.
    /// </summary>
    public void OpenPanel(string toPanelName, string fromPanelName = "", bool open = true)
    {
        CheckInit();
        var info = LoadPanel(toPanelName);
        var screen = GetShownPanel(toPanelName);
        if (screen == null)
        {
            if (info == null) return;
            screen = CreatePanel(toPanelName, info);
        }
        if (!open) return;
        // The screen's pictures may still be loading: keep showing the previous picture until then, and cross-fade.
        if (!screen.ActiveInTree && info?.type == UPanelType.普通界面) Display.DissolveSeconds ??= CrossFadeSeconds;
        AddReturnFunction(toPanelName);
        if (screen.Get<UVisualPanel>() is { } panel) panel.openTime = Time.UnscaledNow;
        screen.Show();
        // Moves a screen that was already visible to the front. A screen may have closed itself while opening.
        if (screen.ActiveInTree) screen.Get<UVisualPanel>()?.UpdateLayerOnEnable();
    }

    public void HidePanel<T>(bool isDestoryOnHide = false) where T : UVisualPanel => HidePanel(GetPanelNameFromT<T>(), isDestoryOnHide);

    public void HidePanel(string panelName, bool isDestoryOnHide = false)
    {
        if (GetShownPanel(panelName) is not { } screen) return;
        screen.Hide();
        if (isDestoryOnHide)
        {
            DestroyPanel(panelName, screen);
            RemovePanelStack(panelName);
        }
        RemoveReturnFunction(panelName);
    }

    public string GetPanelNameFromT<T>() => typeof(T).Name;

    /// <summary>Hides all screens and destroys those that belong to the scene.</summary>
    public void DestroyAllPanel()
    {
        foreach (var name in panelTransformMap.Keys.ToArray()) HidePanel(name);
        DoRealDestroyAllPanel();
    }

    /// <summary>Destroys the screens that belong to the scene, and leaves the others as they are.</summary>
    public void DoRealDestroyAllPanel()
    {
        foreach (var (name, screen) in panelTransformMap.ToArray())
        {
            if (GetPanelInfo(name) is { destoryOnLoad: true }) DestroyPanel(name, screen);
        }
        Content.FreeUnused();
    }

    /// <summary>
    /// Destroys all screens and their templates, so that they are created again when next shown: another language needs other pictures.
    /// </summary>
    public void UnloadAllPanels()
    {
        foreach (var name in panelTransformMap.Keys.ToArray()) HidePanel(name, isDestoryOnHide: true);
        panelInfoMap.Clear();
        Content.FreeUnused();
    }

    /// <summary>Loads a screen's template once. A missing one is logged at every attempt.</summary>
    public UPanelInfo? LoadPanel(string panelName)
    {
        if (GetPanelInfo(panelName) is { } cachedInfo) return cachedInfo;
        var path = PREFAB_PATH + panelName;
        if (!Content.Has(path) || Content.Template(path) is not { } template)
        {
            DravoLog.Error("找不到预制体" + path + ",请检查路径或名称");
            return null;
        }
        // Copies start hidden and are activated when opened.
        template.Hide();
        var info = GetPanelInfoFromTransform(template);
        if (info != null) CachePanelInfo(panelName, info);
        return info;
    }

    /// <summary>
    /// Loads the templates of all screens in the background, one after the other, so that first opening a screen only needs a copy. A screen that is
    /// needed earlier is loaded immediately.
    /// </summary>
    public IEnumerator PreloadTemplates()
    {
        foreach (var name in Content.FileNames(TemplateFolder).Where(name => GetPanelInfo(name) == null))
        {
            var loading = Content.BeginLoad<SceneObject>(PREFAB_PATH + name);
            yield return loading;
            // The folder also contains parts of screens.
            if (loading.Result?.Get<UVisualPanel>() == null) continue;
            LoadPanel(name);
            // Collect garbage after each template: a single collection for all of them would delay a picture.
            GC.Collect(generation: 1, GCCollectionMode.Forced, blocking: true, compacting: true);
        }
    }

    public UPanelInfo? GetPanelInfo(string panelName) => panelInfoMap.GetValueOrDefault(panelName);

    public void CachePanelInfo(string panelName, UPanelInfo info) => panelInfoMap[panelName] = info;

    public UPanelInfo? GetPanelInfoFromTransform(SceneObject obj)
    {
        if (obj.Get<UVisualPanel>() is { } panel)
        {
            return new UPanelInfo(obj, panel.panelType, panel.canReturn, panel.destoryOnLoad, retFunc: null);
        }
        DravoLog.Error(obj.Name + "上没有面板脚本！");
        return null;
    }

    public void SetPanelSpecialFunction(string panelName, Action? action)
    {
        if (LoadPanel(panelName) is { } info) info.retFunc = action;
    }

    /// <summary>The object of an existing screen, visible or hidden.</summary>
    public SceneObject? GetShownPanel(string panelName) => panelTransformMap.GetValueOrDefault(panelName).OrNull();

    /// <summary>Whether a screen is visible.</summary>
    public bool IsOpen(string panelName) => GetShownPanel(panelName) is { ActiveInTree: true };

    public void AddShownPanel(string panelName, SceneObject screen) => panelTransformMap[panelName] = screen;

    public void RemoveShownPanel(string panelName) => panelTransformMap.Remove(panelName);

    public List<SceneObject> GetAllShownsPanel() => [.. panelTransformMap.Values];

    /// <summary>The name of the first visible screen of a type.</summary>
    public string? GetCurrentOpenPanel(UPanelType type)
    {
        foreach (var (name, screen) in panelTransformMap)
        {
            if (screen.ActiveInTree && GetPanelInfo(name)?.type == type) return name;
        }
        return null;
    }

    public int GetPanelRootsLayer(UPanelType type) => GetRootLayer(type)?.rootsLayer ?? 0;

    public void SetPanelRootsLayer(UPanelType type, int layer)
    {
        if (GetRootLayer(type) is { } root) root.rootsLayer = layer;
    }

    private URootsLayer? GetRootLayer(UPanelType type)
    {
        CheckInit();
        return type switch { UPanelType.普通界面 => normalLayer, UPanelType.弹窗界面 => popupLayer, _ => null };
    }

    private static (SceneObject?, URootsLayer?) FindRoot(string name, int layer)
    {
        if (World.Find(name) is not { } root)
        {
            DravoLog.Error("the scene has no object " + name + " to hold screens");
            return (null, null);
        }
        if (root.Get<URootsLayer>() is { } existingLayer) return (root, existingLayer);
        var newLayer = root.Add<URootsLayer>();
        newLayer.rootsLayer = layer;
        return (root, newLayer);
    }

    /// <summary>Registers the screens that the scene contains.</summary>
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

    private SceneObject CreatePanel(string name, UPanelInfo info)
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

    private void DestroyPanel(string name, SceneObject screen)
    {
        screen.Destroy();
        RemoveShownPanel(name);
    }
}
