namespace Game.Screens;

/// <summary>Takes gift codes. On the test channel it also runs the commands of developers.</summary>
public sealed class ExchangePanel : UPanelBase<ExchangePanel>
{
    public InputField input;
    /// <summary>Lies over the button while a code is on its way: a slow service takes its time.</summary>
    public SceneObject obj_wait;
    /// <summary>Opens the road for developers; nothing does while it is empty.</summary>
    public string TestCode = "";

    /// <summary>No code is on its way.</summary>
    public bool isCanExChange { get; private set; } = true;

    public static void Show() => Open();

    public void OnClickToConfirm()
    {
        if (!isCanExChange) return;
        if (!UIHelp.IsTestChannel || !UIHelp.Instance!.IsCode || !TestCommand.Run(input.Value)) SDKExchangeCode();
    }

    public void SDKExchangeCode()
    {
        if (UIHelp.IsTestChannel && TestCode != "" && input.Value == TestCode) UIHelp.Instance!.IsCode = true;
        isCanExChange = false;
        obj_wait.Show();
        var heroes = DataManager.Instance.GetAllGetRole();
        USDKUtils.UCommon.GetCDKeyData(input.Value.Trim(), (ok, reply) => Hear(ok, reply, heroes));
    }

    public override void OnClose() => PanelAnim.Close(this, () => HidePanelSelf(true));

    /// <summary>The items are the player's by now, so the rest follows even if he has closed the window meanwhile.</summary>
    private void Hear(bool ok, string reply, IEnumerable<int> heroes)
    {
        var rewards = ok ? GiftCodes.Complete(reply, heroes) : [];
        if (!ok) Tip.Show("兑换码无效");
        if (this.Exists()) OnClose();
        Presents.ShowLate(rewards);
    }
}
