namespace Game.Screens;

/// <summary>Asks for the consent that is required to play.</summary>
public sealed class UserPolicyPanel : UPanelBase<UserPolicyPanel>
{
    /// <summary>Closes the panel without agreeing. Hidden while the player is asked for consent.</summary>
    public SceneObject btn_back;
    /// <summary>Open the full texts, if the publisher has pages for them.</summary>
    public SceneObject btn_agreement;
    public SceneObject btn_privacy;

    private bool isAnswered;

    /// <summary>Opens the panel only to read the terms.</summary>
    public static void Read() => Open().btn_back.Show();

    // The default back key would agree, because it calls OnClose.
    protected override void _OnEnable()
    {
        UPanelManager.Instance!.UseDefaultBackKey = false;
        btn_back.Hide();
        btn_agreement.SetActive(PublisherPages.Has(PublisherPages.Agreement));
        btn_privacy.SetActive(PublisherPages.Has(PublisherPages.Privacy));
    }

    protected override void Update()
    {
        if (btn_back.ActiveSelf && Input.Pressed(Key.Escape)) OnClickBack();
    }

    protected override void _OnDisable() => UPanelManager.Instance!.UseDefaultBackKey = true;

    public override void OnClose()
    {
        if (isAnswered) return;
        isAnswered = true;
        MainPanel.AgreePrivetePolicy = true;
        if (World.First<MainPanel>() is { } title) title.RefreshLegalToogle();
        PanelAnim.Close(this, () => HidePanelSelf(destroyOnHide: true));
    }

    public void OnClickBack()
    {
        if (isAnswered) return;
        isAnswered = true;
        PanelAnim.Close(this, () => HidePanelSelf(destroyOnHide: true));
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
