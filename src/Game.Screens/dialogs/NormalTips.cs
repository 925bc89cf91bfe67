namespace Game.Screens;

/// <summary>The question of the shared dialog: a message, yes and no.</summary>
public class NormalTips : Component
{
    public Text txt_message;
    /// <summary>Hidden when there is nothing to decide.</summary>
    public SceneObject? btn_cancel;

    public Action? callBack { get; private set; }
    public Action? callBackCancel { get; private set; }
    public PanelName comePanel { get; private set; }
    /// <summary>Whether the dialog stays open after a yes.</summary>
    public bool isContinue { get; private set; }

    protected PushPanel Dialog => GetInParents<PushPanel>(withHidden: true)!;

    public void RefreshPanel(string message, Action? callBackSure, Action? callBackCancel, PanelName comeFromPanel, bool isContinue)
    {
        txt_message.text = message;
        callBack = callBackSure;
        this.callBackCancel = callBackCancel;
        comePanel = comeFromPanel;
        this.isContinue = isContinue;
        btn_cancel?.SetActive(callBackSure != null || callBackCancel != null);
    }

    public void OnClickToConfirm()
    {
        var dialog = Dialog;
        if (isContinue)
        {
            if (!dialog.IsAnswered) callBack?.Invoke();
            return;
        }
        if (!dialog.TryAnswer()) return;
        callBack?.Invoke();
        dialog.OnClickToGoBack(comePanel);
    }

    /// <summary>Closes the dialog before the action runs, because the action may open another one.</summary>
    public void OnClickToCancel()
    {
        if (!Dialog.TryAnswer()) return;
        Dialog.OnClickToGoBack(comePanel);
        callBackCancel?.Invoke();
    }
}
