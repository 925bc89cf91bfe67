namespace Game.Framework;

/// <summary>The way back: the names of the opened screens, the last one on top. A screen that makes way for the next one keeps its place.</summary>
public sealed partial class UPanelManager
{
    /// <summary>Where the way leads from a screen for which no other has made way.</summary>
    public Action? home;
    /// <summary>The screen of a battle. A room from before it opens over it like a new one, and the way back still leads to the battle.</summary>
    public string battle = "";

    private readonly List<string> mShownPanelStack = [];

    public bool HasPanelShown => mShownPanelStack.Count > 0;
    public string TopPanelName => HasPanelShown ? mShownPanelStack[^1] : "";

    public SceneObject? GetTopShownPanel() => GetShownPanel(TopPanelName);

    /// <summary>The uppermost full screen that the player sees, not counting one that lies over it.</summary>
    public UVisualPanel? SeenBelow(string panelName)
        => mShownPanelStack.FindLast(name => name != panelName && IsOpen(name) && GetPanelInfo(name)?.type == UPanelType.普通界面) is { } below
            ? GetShownPanel(below)?.Get<UVisualPanel>() : null;

    public bool IsPanelShown(string panelName) => mShownPanelStack.Contains(panelName);
    public void AddPanelStack(string panelName) => mShownPanelStack.Add(panelName);
    public void RemovePanelStack(string panelName) => mShownPanelStack.Remove(panelName);

    /// <summary>Puts a name on top, wherever it was.</summary>
    public void AddReturnFunction(string toPanelName)
    {
        RemovePanelStack(toPanelName);
        AddPanelStack(toPanelName);
    }

    /// <summary>All that the player sees makes way for the next screen, but for what pops up over it.</summary>
    public void MakeWay()
    {
        while (SeenBelow("") is { } seen) HidePanel(seen.panelName);
    }

    /// <summary>A hidden screen that comes again lies where it was: the way no longer leads through those for which it had made way.</summary>
    public void ReturnTo(string panelName)
    {
        if (IsOpen(panelName)) return;
        var later = mShownPanelStack.SkipWhile(name => name != panelName).Skip(1).ToArray();
        if (later.Contains(battle) && GetShownPanel(battle) != null) return;
        foreach (var name in later.Where(name => !IsOpen(name))) RemovePanelStack(name);
    }

    /// <summary>Closes a screen. Then comes what its opener has told, or else the screen from which it was opened.</summary>
    public void Leave(string panelName, Action? callBack = null, bool isDestoryOnHide = false)
    {
        HidePanel(panelName, isDestoryOnHide);
        RemovePanelStack(panelName);
        if (callBack != null) callBack();
        // Below a pop-up everything is still there.
        else if (GetPanelInfo(panelName) is { type: UPanelType.普通界面 }) ShowLast();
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
            CloseTop();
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

    /// <summary>
    /// Asks the uppermost screen that the player sees to close itself, whatever bars and notices float over it. A pop-up lies over a room
    /// that came after it, too.
    /// </summary>
    public void CloseTop()
        => mShownPanelStack.Where(IsOpen).Select(name => GetShownPanel(name)!.Get<UVisualPanel>()).OfType<UVisualPanel>()
            .Where(static seen => !seen.isFloating).OrderBy(static seen => seen.panelType).LastOrDefault()?.OnClose();

    /// <summary>Closes everything above a screen. The lowest one always stays.</summary>
    public void CleanUIPanel(string panelName)
    {
        foreach (var above in mShownPanelStack.Skip(1).Reverse().TakeWhile(name => name != panelName).ToArray())
        {
            HidePanel(above);
            RemovePanelStack(above);
        }
    }

    private void ShowLast()
    {
        if (mShownPanelStack.FindLast(CanReturnTo) is not { } last)
        {
            home?.Invoke();
            return;
        }
        if (!IsOpen(last)) OpenPanel(last);
        GetShownPanel(last)?.Get<UVisualPanel>()?.OnReturn();
    }

    /// <summary>What has gone with its scene doesn't come back.</summary>
    private bool CanReturnTo(string panelName)
        => GetPanelInfo(panelName) is { type: UPanelType.普通界面, canReturn: true } && GetShownPanel(panelName) != null;

    public void DoUpdate()
    {
        if (UseDefaultBackKey && Input.Pressed(Key.Escape)) PanelReturn();
    }
}
