namespace Game.Framework;

/// <summary>
/// A screen of the game: "ShopPanel : UPanelBase&lt;ShopPanel&gt;". Screens do their own work in <see cref="_Awake"/>, <see cref="_OnEnable"/>
/// and <see cref="_OnDisable"/>.
/// </summary>
public abstract partial class UPanelBase<T> : UVisualPanel where T : UPanelBase<T>
{
    private static T? instance;

    private string curLanguageCode = "";

    /// <summary>The screen once it has been shown, hidden or not.</summary>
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

    /// <summary>Once, when the screen is shown for the first time.</summary>
    protected virtual void _Awake() { }
    /// <summary>Every time the screen is shown.</summary>
    protected virtual void _OnEnable() { }
    /// <summary>Every time it is hidden.</summary>
    protected virtual void _OnDisable() { }

    /// <summary>Shows the screen above all others of its kind.</summary>
    public static T Open()
    {
        UPanelManager.Instance!.ReturnTo(typeof(T).Name);
        UPanelManager.Instance.OpenPanel<T>();
        return Instance!;
    }

    /// <summary>Makes way for another screen, which leads back here unless this one is destroyed.</summary>
    public void HidePanelSelf(bool destroyOnHide = false) => UPanelManager.Instance?.HidePanel(panelName, destroyOnHide);

    /// <summary>Closes the screen. Then comes what its opener has told, or else the screen from which it was opened.</summary>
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

    public void CheckLanguage()
    {
        var code = ULanguageManager.GetLang();
        if (curLanguageCode == code) return;
        var isFirst = curLanguageCode == "";
        curLanguageCode = code;
        if (!isFirst) ChangeLanguage();
    }

    public void ChangeLanguage()
    {
        foreach (var item in Object.GetAllInChildren<ULanguageItem>(true)) item.UpdateText();
    }
}
