namespace Game.Framework;

/// <summary>
/// The base class of all screens: "ShopPanel : UPanelBase&lt;ShopPanel&gt;". Subclasses override <see cref="_Awake"/>, <see cref="_OnEnable"/> and
/// <see cref="_OnDisable"/>.
/// </summary>
public abstract partial class UPanelBase<T> : UVisualPanel where T : UPanelBase<T>
{
    private static T? instance;

    private string curLanguageCode = "";

    /// <summary>The screen, visible or hidden, once it has been shown.</summary>
    public static T? Instance
    {
        get
        {
            if (instance.Exists()) return instance;
            instance = World.First<T>();
            if (instance == null) DravoLog.Error("缺少实例" + typeof(T).FullName);
            return instance;
        }
    }

    protected override void OnCreated()
    {
        instance = World.First<T>() ?? (T)this;
        panelName = instance.Name;
        SetParticleIgnoreTimeScale();
        _Awake();
    }

    protected override void OnEnabled()
    {
        _OnEnable();
        UpdateLanguage();
        UpdateLayerOnEnable();
    }

    protected override void OnDisabled()
    {
        _OnDisable();
        UpdateLayerOnDisable();
    }

    /// <summary>Called once, when the screen is first shown.</summary>
    protected virtual void _Awake() { }
    /// <summary>Called every time the screen is shown.</summary>
    protected virtual void _OnEnable() { }
    /// <summary>Called every time the screen is hidden.</summary>
    protected virtual void _OnDisable() { }

    /// <summary>Shows the screen above all others of its type.</summary>
    public static T Open()
    {
        UPanelManager.Instance!.TrimHistoryAfter(typeof(T).Name);
        UPanelManager.Instance.OpenPanel<T>();
        return Instance!;
    }

    /// <summary>Hides this screen for another one, which returns here on Back unless this screen is destroyed.</summary>
    public void HidePanelSelf(bool destroyOnHide = false) => UPanelManager.Instance?.HidePanel(panelName, destroyOnHide);

    /// <summary>Closes the screen. Then <paramref name="callBack"/> runs, or the screen that opened this one is shown again.</summary>
    protected void GoBack(Action? callBack = null, bool destroyOnHide = false) => UPanelManager.Instance?.Leave(panelName, callBack, destroyOnHide);

    public void ShowPanel<T2>(bool closeThis = false, bool destroyThis = false) where T2 : UVisualPanel
    {
        if (closeThis) HidePanelSelf(destroyThis);
        UPanelManager.Instance?.OpenPanel<T2>(panelName);
    }

    public void ShowPanel(string panelName) => UPanelManager.Instance?.OpenPanel(panelName, this.panelName);

    public void SetParticleIgnoreTimeScale()
    {
        if (needPraticleIgnoreTimeScale) Object.Add<USetParticleSysIgnoreTimeScale>();
    }

    public void UpdateLanguage() => CheckLanguage();

    /// <summary>Updates the texts if the language has changed since the screen was last shown.</summary>
    public void CheckLanguage()
    {
        var code = ULanguageManager.GetLang();
        if (curLanguageCode == code) return;
        // When the screen is first shown, its texts update themselves.
        var isFirstTime = curLanguageCode == "";
        curLanguageCode = code;
        if (!isFirstTime) ChangeLanguage();
    }

    /// <summary>Updates the texts to the current language.</summary>
    public void ChangeLanguage()
    {
        foreach (var item in Object.GetAllInChildren<ULanguageItem>(withHidden: true)) item.UpdateText();
    }
}
