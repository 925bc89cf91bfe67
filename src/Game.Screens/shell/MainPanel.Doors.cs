namespace Game;

/// <summary>The title screen's other buttons.</summary>
public sealed partial class MainPanel
{
    private const int SevenDays = 3;

    public void OnClickPolicyChange()
    {
        AgreePrivetePolicy = !AgreePrivetePolicy;
        if (!AgreePrivetePolicy) UPanelManager.Instance!.ShowTips(AskToAgree);
        RefreshLegalToogle();
    }

    public void OnClickPolicyDetail() => Terms.ShowPrivacy();

    public void OnClicklegalProvisions() => Terms.ShowAgreement();

    public void OnClickToSetting()
    {
        PlayClick();
        UPanelManager.Instance!.OpenPanel<SettingPanel>();
    }

    public void OnClickToOpenKefu()
    {
        PlayClick();
        USDKUtils.UCommon.OpenKefu();
    }

    public void OnClickToActivity()
    {
        PlayClick();
        USDKUtils.UCommon.ShowActivityPage(true);
    }

    public void OnClickMoreGame()
    {
        PlayClick();
        USDKUtils.UCommon.StartMoreGame();
    }

    public void OnClickToExchangePanel()
    {
        PlayClick();
        ExchangePanel.Show();
    }

    public void OnClickToEmail()
    {
        PlayClick();
        EmailPanel.Show();
    }

    public void OnClickToLoginPanel()
    {
        PlayClick();
        FuLiPanel.Show(SevenDays);
    }

    public void OnClickInvation() => InvationPanel.Show();

    public void OnClickOPPO() => OPPOSpecialPanel.Show();

    public void OnClickQihooLogin() => USDKManager.Instance.sdkInstance.Login();

    public void OnClose()
    {
        SoundManager.self.SetEffectAC(SoundManager.self.exit);
        USDKManager.Instance.sdkInstance.ExitGame();
    }

    public void OnClickClose()
    {
        if (UIHelp.isIOS) return;
        Log.Info("退出游戏");
        USDKManager.Instance.sdkInstance.ExitGame();
    }
}
