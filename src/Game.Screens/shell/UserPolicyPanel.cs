namespace Game;

/// <summary>Asks for the consent without which nobody plays.</summary>
public sealed class UserPolicyPanel : UPanelBase<UserPolicyPanel>
{
    private bool isAnswered;

    // The back key is no answer to this question; who has agreed before only reads.
    protected override void _OnEnable() => UPanelManager.Instance!.UseDefaultBackKey = MainPanel.HasAgreed;

    protected override void _OnDisable() => UPanelManager.Instance!.UseDefaultBackKey = true;

    public override void OnClose()
    {
        if (isAnswered) return;
        isAnswered = true;
        MainPanel.AgreePrivetePolicy = true;
        if (World.First<MainPanel>() is { } title) title.RefreshLegalToogle();
        PanelAnim.Close(this, () => HidePanelSelf(true));
    }

    public void OnClickRefuse()
    {
        if (isAnswered) return;
        MainPanel.AgreePrivetePolicy = false;
        GameExit.Leave();
    }

    public void OnClickPolicyDetail() => Terms.ShowPrivacy();

    public void OnClicklegalProvisions() => Terms.ShowAgreement();
}
