namespace Game;

/// <summary>The way back: the names of the opened screens, the last one on top.</summary>
public sealed partial class UPanelManager
{
    private readonly List<string> mShownPanelStack = [];

    public bool HasPanelShown => mShownPanelStack.Count > 0;
    public string TopPanelName => HasPanelShown ? mShownPanelStack[^1] : "";

    public SceneObject? GetTopShownPanel() => GetShownPanel(TopPanelName);
    public bool IsPanelShown(string panelName) => mShownPanelStack.Contains(panelName);
    public void AddPanelStack(string panelName) => mShownPanelStack.Add(panelName);
    public void RemovePanelStack(string panelName) => mShownPanelStack.Remove(panelName);

    /// <summary>Puts a name on top, wherever it was.</summary>
    public void AddReturnFunction(string toPanelName)
    {
        RemovePanelStack(toPanelName);
        AddPanelStack(toPanelName);
    }

    /// <summary>Takes a hidden screen off, unless Back may return to it.</summary>
    public void RemoveReturnFunction(string panelName)
    {
        if (GetPanelInfo(panelName) is { canReturn: false } or { type: UPanelType.弹窗界面 }) RemovePanelStack(panelName);
    }

    /// <summary>Back: closes the top screen and, below a normal one, shows the one before it.</summary>
    public void PanelReturn()
    {
        if (useOnCloseEvent)
        {
            UButton.PlaySound("exit");
            GetTopShownPanel()?.Get<UVisualPanel>()?.OnClose();
            return;
        }
        var top = TopPanelName;
        if (GetPanelInfo(top) is not { } info) return;
        if (info.retFunc != null)
        {
            info.retFunc();
            return;
        }
        HidePanel(top);
        RemovePanelStack(top);
        if (info.type == UPanelType.普通界面 && GetPanelInfo(TopPanelName) != null) OpenPanel(TopPanelName);
    }

    /// <summary>Closes everything above a screen. The lowest one always stays.</summary>
    public void CleanUIPanel(string panelName)
    {
        foreach (var above in mShownPanelStack.Skip(1).Reverse().TakeWhile(name => name != panelName).ToArray())
        {
            HidePanel(above);
            RemovePanelStack(above);
        }
    }

    public void DoUpdate()
    {
        if (UseDefaultBackKey && Input.Pressed(Key.Escape)) PanelReturn();
    }
}
