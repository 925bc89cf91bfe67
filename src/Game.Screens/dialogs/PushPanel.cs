namespace Game.Screens;

/// <summary>
/// The dialog that all screens share. Its type selects one of its parts: 0 question, 1 sweep, 2 sweep result, 3 buy stamina, 4 where to get
/// an item, 5 lack of power, 6 question with a video. Each opening takes exactly one answer.
/// </summary>
public sealed partial class PushPanel : UPanelBase<PushPanel>
{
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
        => Show(0, PanelName.无, question, yes, no, VideoWatchPos.TipsAccelarateVideo, null);

    /// <summary>A message without a choice.</summary>
    public static void Notify(string message) => Show(0, PanelName.无, message, null, null, VideoWatchPos.TipsAccelarateVideo, null);

    /// <summary>
    /// Offers a single action, named on the button. With <paramref name="staysOpen"/> the dialog stays open, so that it can be repeated.
    /// </summary>
    public static void Offer(string message, string label, Action action, bool staysOpen = false) => Show(0, PanelName.无, message, action, label, staysOpen);

    public static void OfferSweep() => Show(1, PanelName.无, "", null, null, VideoWatchPos.TipsAccelarateVideo, null);

    public static void OfferStamina(PanelName comeFromPanel = PanelName.无)
        => Show(3, comeFromPanel, "", null, null, VideoWatchPos.TipsAccelarateVideo, null);

    public static void Show(int type, PanelName comeFromPanel, string message, Action? callBackSure, Action? callBackExit,
        VideoWatchPos pos, Action? watchVideoCallBack)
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
        dialog.type = 4;
        dialog.itemId = itemId;
        dialog.callBackWithBool = callBackSure;
        dialog.Init(null);
    }

    public static void ShowSaoDangSuccess(int saoDangTimes, PanelName comeFromPanel)
    {
        var dialog = OpenNew();
        dialog.type = 2;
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
        title.text = type switch { 3 => "补充体力", 4 => "获取途径", _ => "提示" };
        if (type < 0 || type >= panels.Length)
        {
            DravoLog.Error($"there is no dialog of type {type}");
            return;
        }
        panels[type].Show();
        switch (type)
        {
            case 0:
                normalTips.RefreshPanel(message, callBackSure, callBackExit, curComeFromPanel, isContiune);
                break;
            case 1:
                saoDangPanel.RefreshPanel(curComeFromPanel);
                break;
            case 3:
                addEnergyPanel.RefreshPanel(curComeFromPanel);
                break;
            case 4:
                pushShowGet.RefreshPanel(itemId, callBackWithBool);
                break;
            case 5:
                lackOfPower.Show(callBackSure, callBackExit);
                break;
            case 6:
                normalTipsWithVideo.RefreshPanel(message, callBackSure, callBackExit, curComeFromPanel, false);
                normalTipsWithVideo.watchPos = pos;
                normalTipsWithVideo.watchVideoCallBack = watchVideoCallBack;
                break;
        }
        // These parts run the exit action themselves; closing must not run it again.
        if (type is 0 or 5 or 6) callBackExit = null;
    }

    public void HideAllPanel()
    {
        foreach (var panel in panels) panel.Hide();
    }

    /// <summary>Returns true for the first answer, false for every later one.</summary>
    public bool TryAnswer()
    {
        if (IsAnswered) return false;
        return IsAnswered = true;
    }

    /// <summary>Closes the dialog; all parts call it.</summary>
    public void OnClickToGoBack(PanelName panelName)
    {
        // The answer has opened another dialog, which has taken this one's place.
        if (Instance != this) return;
        SoundManager.Play("exit");
        switch (panelName)
        {
            case PanelName.黑名单界面:
                GameExit.Leave();
                return;
            case PanelName.扫荡界面:
                Show(1, PanelName.无, "", null, null, VideoWatchPos.TipsAccelarateVideo, null);
                return;
        }
        IsAnswered = true;
        callBackExit?.Invoke();
        PanelAnim.Close(this, () =>
        {
            if (Instance == this) HidePanelSelf(true);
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
            case 0:
                normalTips.OnClickToCancel();
                break;
            case 1 when !IsAnswered:
                saoDangPanel.OnClickToGoBack();
                break;
            case 2 when !IsAnswered:
                saoDangSuccessPanel.OnClickToGoBack();
                break;
            case 3 when !IsAnswered:
                addEnergyPanel.OnClickToGoBack();
                break;
            case 5:
                lackOfPower.OnClickToGoBack();
                break;
            case 6:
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
        manager.HidePanel<PushPanel>(true);
        return Open();
    }
}
