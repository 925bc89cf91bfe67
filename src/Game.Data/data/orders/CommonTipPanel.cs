namespace Game.Data;

/// <summary>One message with one button.</summary>
public sealed class CommonTipPanel : UPanelBase<CommonTipPanel>
{
    public Text tipText;
    public Text btnText;

    private Action<bool>? callBack;

    /// <summary>Asks the player; closing counts as no.</summary>
    public static void Show(string tipStr, string btnStr, Action<bool>? btnCall)
    {
        UPanelManager.Instance?.OpenPanel<CommonTipPanel>();
        if (Instance is not { } panel) return;
        panel.Init(tipStr, btnStr);
        panel.callBack = btnCall;
    }

    public void Init(string tipStr, string btnStr)
    {
        tipText.text = tipStr;
        btnText.text = btnStr;
    }

    public void OnConfirmBtn() => Answer(true);
    public override void OnClose() => Answer(false);

    private void Answer(bool isYes)
    {
        HidePanelSelf(destroyOnHide: true);
        callBack?.Invoke(isYes);
    }
}
