namespace Game.Screens;

/// <summary>The dialog that all screens share. Its type selects one of its parts. Each opening takes exactly one answer.</summary>
public sealed partial class PushPanel : UPanelBase<PushPanel>
{
    /// <summary>The dialog types: the indices of the <see cref="panels"/>.</summary>
    public const int Question = 0, Sweep = 1, SweepResult = 2, Stamina = 3, Sources = 4, PowerWarning = 5, VideoQuestion = 6;
    private const int Depth = -3000;
    private const string DefaultConfirmText = "确定";

    /// <summary>The parts, by dialog type.</summary>
    public SceneObject[] panels = [];
    public NormalTips normalTips;
    public PushSaoDangPanel saoDangPanel;
    public PushSaoDangSuccessPanel saoDangSuccessPanel;
    public NormalTipsWithVideo normalTipsWithVideo;
    public PushAddEnergyPanel addEnergyPanel;
    public LackOfPower lackOfPower;
    public PushShowGet pushShowGet;
    public Text confirmText;
    public Text title;

    public int type { get; private set; }
    public PanelName curComeFromPanel { get; private set; }
    public string message { get; private set; } = "";
    public Action? callBackSure { get; private set; }
    public Action? callBackExit { get; private set; }
    public VideoWatchPos pos { get; private set; }
    public Action? watchVideoCallBack { get; private set; }
    public bool isContiune { get; private set; }
    public int itemId { get; private set; }
    public Action<bool>? callBackWithBool { get; private set; }

    /// <summary>An answer was given: the dialog is closing and takes no other.</summary>
    public bool IsAnswered { get; private set; }

    /// <summary>A question that is answered by yes or no.</summary>
    public static void Ask(string question, Action yes, Action? no = null)
        => Show(Question, PanelName.无, question, yes, no);

    /// <summary>A message without a choice.</summary>
    public static void Notify(string message) => Show(Question, PanelName.无, message, callBackSure: null, callBackExit: null);

    /// <summary>
    /// Offers a single action, named on the button. With <paramref name="staysOpen"/> the dialog stays open, so that it can be repeated.
    /// </summary>
    public static void Offer(string message, string label, Action action, bool staysOpen = false)
        => Show(Question, PanelName.无, message, action, label, staysOpen);

    public static void OfferSweep() => Show(Sweep, PanelName.无, "", callBackSure: null, callBackExit: null);

    public static void OfferStamina(PanelName comeFromPanel = PanelName.无)
        => Show(Stamina, comeFromPanel, "", callBackSure: null, callBackExit: null);

    public static void Show(int type, PanelName comeFromPanel, string message, Action? callBackSure, Action? callBackExit,
        VideoWatchPos pos = VideoWatchPos.TipsAccelarateVideo, Action? watchVideoCallBack = null)
    {
        var dialog = OpenNew();
        dialog.type = type;
        dialog.curComeFromPanel = comeFromPanel;
        dialog.message = message;
        dialog.callBackSure = callBackSure;
        dialog.callBackExit = callBackExit;
        dialog.pos = pos;
        dialog.watchVideoCallBack = watchVideoCallBack;
        dialog.Init(null);
    }

    /// <summary>A question with its own text on the confirm button. With <paramref name="isContinue"/> a yes leaves the dialog open.</summary>
    public static void Show(int type, PanelName comeFromPanel, string message, Action? callBackSure, string? confirmStr, bool isContinue)
    {
        var dialog = OpenNew();
        dialog.type = type;
        dialog.curComeFromPanel = comeFromPanel;
        dialog.message = message;
        dialog.callBackSure = callBackSure;
        dialog.isContiune = isContinue;
        dialog.Init(confirmStr);
    }

    /// <summary>Shows where an item can be got.</summary>
    public static void Show(int itemId, Action<bool>? callBackSure)
    {
        var dialog = OpenNew();
        dialog.type = Sources;
        dialog.itemId = itemId;
        dialog.callBackWithBool = callBackSure;
        dialog.Init(null);
    }

    public static void ShowSaoDangSuccess(int saoDangTimes, PanelName comeFromPanel)
    {
        var dialog = OpenNew();
        dialog.type = SweepResult;
        dialog.curComeFromPanel = comeFromPanel;
        dialog.Init(null);
        dialog.saoDangSuccessPanel.RefreshPanel(saoDangTimes, comeFromPanel);
    }

    public void Init(string? confirmStr)
    {
        Tool.SetLocalPositionZ(Transform, Depth);
        RefreshPanel();
        confirmText.text = confirmStr ?? DefaultConfirmText;
    }

    public void RefreshPanel()
    {
        HideAllPanel();
        title.text = type switch { Stamina => "补充体力", Sources => "获取途径", _ => "提示" };
        if (type < 0 || type >= panels.Length)
        {
            DravoLog.Error($"there is no dialog of type {type}");
            return;
        }
        panels[type].Show();
        switch (type)
        {
            case Question:
                normalTips.RefreshPanel(message, callBackSure, callBackExit, curComeFromPanel, isContiune);
                break;
            case Sweep:
                saoDangPanel.RefreshPanel(curComeFromPanel);
                break;
            case Stamina:
                addEnergyPanel.RefreshPanel(curComeFromPanel);
                break;
            case Sources:
                pushShowGet.RefreshPanel(itemId, callBackWithBool);
                break;
            case PowerWarning:
                lackOfPower.Show(callBackSure, callBackExit);
                break;
            case VideoQuestion:
                normalTipsWithVideo.RefreshPanel(message, callBackSure, callBackExit, curComeFromPanel, isContinue: false);
                normalTipsWithVideo.watchPos = pos;
                normalTipsWithVideo.watchVideoCallBack = watchVideoCallBack;
                break;
        }
        // These parts run the exit action themselves; closing must not run it again.
        if (type is Question or PowerWarning or VideoQuestion) callBackExit = null;
    }

    public void HideAllPanel()
    {
        foreach (var panel in panels) panel.Hide();
    }

    /// <summary>Returns true for the first answer, false for every later one.</summary>
    public bool TryAnswer()
    {
        if (IsAnswered) return false;
        IsAnswered = true;
        return true;
    }

    /// <summary>Closes the dialog; all parts call it.</summary>
    public void OnClickToGoBack(PanelName panelName)
    {
        // The answer has opened another dialog, which has replaced this one.
        if (Instance != this) return;
        SoundManager.Play("exit");
        switch (panelName)
        {
            case PanelName.黑名单界面:
                GameExit.Leave();
                return;
            case PanelName.扫荡界面:
                OfferSweep();
                return;
        }
        IsAnswered = true;
        callBackExit?.Invoke();
        PanelAnim.Close(this, () =>
        {
            if (Instance == this) HidePanelSelf(destroyOnHide: true);
        });
    }

    public void OnClickClose()
    {
        if (!IsAnswered) OnClickToGoBack(PanelName.无);
    }

    /// <summary>Does what the cancel button of the visible part does.</summary>
    public override void OnClose()
    {
        switch (type)
        {
            case Question:
                normalTips.OnClickToCancel();
                break;
            case Sweep when !IsAnswered:
                saoDangPanel.OnClickToGoBack();
                break;
            case SweepResult when !IsAnswered:
                saoDangSuccessPanel.OnClickToGoBack();
                break;
            case Stamina when !IsAnswered:
                addEnergyPanel.OnClickToGoBack();
                break;
            case PowerWarning:
                lackOfPower.OnClickToGoBack();
                break;
            case VideoQuestion:
                normalTipsWithVideo.OnClickToCancel();
                break;
            default:
                OnClickClose();
                break;
        }
    }

    /// <summary>Replaces an earlier dialog that may still be open.</summary>
    private static PushPanel OpenNew()
    {
        var manager = UPanelManager.Instance!;
        manager.HidePanel<PushPanel>(isDestoryOnHide: true);
        return Open();
    }
}
