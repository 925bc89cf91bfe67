namespace Game.Screens;

/// <summary>Takes gift codes. On the test channel it also runs the commands of developers.</summary>
public sealed class ExchangePanel : UPanelBase<ExchangePanel>
{
    public InputField input;
    /// <summary>Covers the button until the service has answered.</summary>
    public SceneObject obj_wait;
    /// <summary>On the test channel, entering this code turns on the developer commands. Empty: no code does.</summary>
    public string TestCode = "";

    /// <summary>False while a code waits for its answer.</summary>
    public bool isCanExChange { get; private set; } = true;

    public static void Show() => Open();

    public void OnClickToConfirm()
    {
        if (!isCanExChange) return;
        var canRunCommands = UIHelp.IsTestChannel && UIHelp.Instance!.IsCode;
        if (canRunCommands && TestCommand.Run(input.Value)) return;
        SDKExchangeCode();
    }

    public void SDKExchangeCode()
    {
        if (UIHelp.IsTestChannel && TestCode != "" && input.Value == TestCode) UIHelp.Instance!.IsCode = true;
        isCanExChange = false;
        obj_wait.Show();
        var heroes = DataManager.Instance.GetAllGetRole();
        USDKUtils.UCommon.GetCDKeyData(input.Value.Trim(), (isSuccess, reply) => OnAnswer(isSuccess, reply, heroes));
    }

    public override void OnClose() => PanelAnim.Close(this, () => HidePanelSelf(destroyOnHide: true));

    /// <summary>Handles the service's answer. The player already owns the items, so the rest runs even if the window was closed meanwhile.</summary>
    private void OnAnswer(bool isSuccess, string reply, IEnumerable<int> heroes)
    {
        var rewards = isSuccess ? GiftCodes.Complete(reply, heroes) : [];
        if (!isSuccess) Tip.Show("兑换码无效");
        if (this.Exists()) OnClose();
        RewardPopUp.ShowOutsideBattle(rewards);
    }
}
