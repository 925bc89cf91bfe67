namespace Game.Screens;

/// <summary>Names the links that a hero's cards complete, for two seconds.</summary>
public sealed class LinkTipPanel : UPanelBase<LinkTipPanel>
{
    private const float VisibleSeconds = 2;

    public Text[] txt_Tips = [];

    public List<CardLinkInfo> LinkList { get; private set; } = [];

    private float curLife;

    public static void Show(List<CardLinkInfo> list)
    {
        var panel = Open();
        panel.LinkList = list;
        panel.Init();
    }

    /// <summary>Returns false and shows nothing if the hero's cards complete no link.</summary>
    public static bool ShowLinksOf(int hero)
    {
        var slots = CardSlotManager.Instance!;
        if (slots.GetFinishedCardLinkAttr(hero) is not { Count: > 0 } links) return false;
        Show(links.ConvertAll(link => slots.CardLinkInfos[link]));
        return true;
    }

    public void Init()
    {
        txt_Tips.Show(LinkList, static (tip, link) => tip.text = link.linkName);
        curLife = VisibleSeconds;
    }

    public override void OnClose()
    {
        SoundManager.self.SetEffectAC(SoundManager.self.exit);
        HidePanelSelf(destroyOnHide: true);
    }

    protected override void Update()
    {
        curLife -= Time.UnscaledStep;
        if (curLife < 0) OnClose();
    }
}
