namespace Game.Framework;

/// <summary>
/// The history for Back: the names of the opened screens, the latest on top. A screen that was hidden for the next one stays in it.
/// </summary>
public sealed partial class UPanelManager
{
    /// <summary>Called on Back when there is no previous screen to return to.</summary>
    public Action? home;
    /// <summary>
    /// The battle's screen. Reopening an older screen during the battle doesn't remove it from the history, so Back still returns to the battle.
    /// </summary>
    public string battle = "";

    private readonly List<string> mShownPanelStack = [];

    public bool HasPanelShown => mShownPanelStack.Count > 0;
    public string TopPanelName => HasPanelShown ? mShownPanelStack[^1] : "";

    public SceneObject? GetTopShownPanel() => GetShownPanel(TopPanelName);

    /// <summary>The topmost visible full screen, other than the named one.</summary>
    public UVisualPanel? TopFullScreen(string panelName)
    {
        var topName = mShownPanelStack.FindLast(name => name != panelName && IsOpen(name) && GetPanelInfo(name)?.type == UPanelType.普通界面);
        return topName == null ? null : GetShownPanel(topName)?.Get<UVisualPanel>();
    }

    public bool IsPanelShown(string panelName) => mShownPanelStack.Contains(panelName);
    public void AddPanelStack(string panelName) => mShownPanelStack.Add(panelName);
    public void RemovePanelStack(string panelName) => mShownPanelStack.Remove(panelName);

    /// <summary>Moves a name to the top of the history.</summary>
    public void AddReturnFunction(string toPanelName)
    {
        RemovePanelStack(toPanelName);
        AddPanelStack(toPanelName);
    }

    /// <summary>Hides all visible full screens for the next one; pop-ups stay.</summary>
    public void HideFullScreens()
    {
        while (TopFullScreen("") is { } panel) HidePanel(panel.panelName);
    }

    /// <summary>Before a hidden screen is shown again: removes the hidden screens after it from the history.</summary>
    public void TrimHistoryAfter(string panelName)
    {
        if (IsOpen(panelName)) return;
        var laterNames = mShownPanelStack.SkipWhile(name => name != panelName).Skip(1).ToArray();
        if (laterNames.Contains(battle) && GetShownPanel(battle) != null) return;
        foreach (var name in laterNames.Where(name => !IsOpen(name))) RemovePanelStack(name);
    }

    /// <summary>Closes a screen. Then <paramref name="callBack"/> runs, or the screen that opened it is shown again.</summary>
    public void Leave(string panelName, Action? callBack = null, bool isDestoryOnHide = false)
    {
        HidePanel(panelName, isDestoryOnHide);
        RemovePanelStack(panelName);
        if (callBack != null)
        {
            callBack();
            return;
        }
        // Screens below a pop-up are still visible.
        if (GetPanelInfo(panelName) is { type: UPanelType.普通界面 }) ShowPreviousPanel();
    }

    /// <summary>Removes a hidden screen from the history, unless Back may return to it.</summary>
    public void RemoveReturnFunction(string panelName)
    {
        if (GetPanelInfo(panelName) is { canReturn: false } or { type: UPanelType.弹窗界面 }) RemovePanelStack(panelName);
    }

    /// <summary>Handles Back: closes the top screen, and shows the previous one if it was a full screen.</summary>
    public void PanelReturn()
    {
        if (useOnCloseEvent)
        {
            UButton.PlaySound("exit");
            CloseTop();
            return;
        }
        var topName = TopPanelName;
        if (GetPanelInfo(topName) is not { } info) return;
        if (info.retFunc != null)
        {
            info.retFunc();
            return;
        }
        HidePanel(topName);
        RemovePanelStack(topName);
        if (info.type == UPanelType.普通界面 && GetPanelInfo(TopPanelName) != null) OpenPanel(TopPanelName);
    }

    /// <summary>
    /// Asks the topmost visible screen to close itself, ignoring bars and notices. Pop-ups come before full screens, even those opened later.
    /// </summary>
    public void CloseTop() => TopClosablePanel?.OnClose();

    private UVisualPanel? TopClosablePanel
        => mShownPanelStack.Where(IsOpen)
            .Select(name => GetShownPanel(name)!.Get<UVisualPanel>())
            .OfType<UVisualPanel>()
            .Where(static panel => !panel.isFloating)
            .OrderBy(static panel => panel.panelType)
            .LastOrDefault();

    /// <summary>Closes everything above a screen. The lowest one always stays.</summary>
    public void CleanUIPanel(string panelName)
    {
        foreach (var aboveName in mShownPanelStack.Skip(1).Reverse().TakeWhile(name => name != panelName).ToArray())
        {
            HidePanel(aboveName);
            RemovePanelStack(aboveName);
        }
    }

    private void ShowPreviousPanel()
    {
        if (mShownPanelStack.FindLast(CanReturnTo) is not { } previousName)
        {
            home?.Invoke();
            return;
        }
        if (!IsOpen(previousName)) OpenPanel(previousName);
        GetShownPanel(previousName)?.Get<UVisualPanel>()?.OnReturn();
    }

    /// <summary>Screens that were destroyed with their scene don't return.</summary>
    private bool CanReturnTo(string panelName)
        => GetPanelInfo(panelName) is { type: UPanelType.普通界面, canReturn: true } && GetShownPanel(panelName) != null;

    public void DoUpdate()
    {
        if (UseDefaultBackKey && Input.Pressed(Key.Escape) && TopClosablePanel is not { IsBackDelayed: true }) PanelReturn();
    }
}
