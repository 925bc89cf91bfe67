namespace Game.Screens;

/// <summary>The title screen's other buttons.</summary>
public sealed partial class MainPanel
{
    public void OnClickPolicyChange()
    {
        AgreePrivetePolicy = !AgreePrivetePolicy;
        if (!AgreePrivetePolicy) Tip.Show(ConsentNotice);
        RefreshLegalToogle();
    }

    public void OnClickPolicyDetail() => Terms.ShowPrivacy();

    public void OnClicklegalProvisions() => Terms.ShowAgreement();

    public void OnClickToSetting() => SettingPanel.Open();

    public void OnClickToOpenKefu() => USDKUtils.UCommon.OpenKefu();

    public void OnClickToActivity() => USDKUtils.UCommon.ShowActivityPage(autoAlertTip: true);

    public void OnClickMoreGame() => USDKUtils.UCommon.StartMoreGame();

    public void OnClickToExchangePanel() => ExchangePanel.Show();

    public void OnClickToEmail() => EmailPanel.Show();

    public void OnClickToLoginPanel() => FuLiPanel.Show(FuLiType.七日登陆奖励);

    public void OnClickInvation() => InvationPanel.Show();

    public void OnClickOPPO() => OPPOSpecialPanel.Show();

    public void OnClickQihooLogin() => USDKManager.Instance.sdkInstance.Login();

    public override void OnClose() => GameExit.Ask();

    public void OnClickClose()
    {
        if (!UIHelp.isIOS) GameExit.Ask();
    }
}
