namespace Game.Screens;

/// <summary>Asks for the consent without which nobody plays.</summary>
public sealed class UserPolicyPanel : UPanelBase<UserPolicyPanel>
{
    /// <summary>The way back that agrees to nothing; the very first question has none.</summary>
    public SceneObject btn_back;
    /// <summary>To the whole texts, where the publisher has them on pages of their own.</summary>
    public SceneObject btn_agreement;
    public SceneObject btn_privacy;

    private bool isAnswered;

    /// <summary>For who wants to read the terms.</summary>
    public static void Read() => Open().btn_back.Show();

    // The back key would agree.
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
        PanelAnim.Close(this, () => HidePanelSelf(true));
    }

    public void OnClickBack()
    {
        if (isAnswered) return;
        isAnswered = true;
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
