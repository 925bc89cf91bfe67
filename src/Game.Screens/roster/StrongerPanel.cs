using System.Collections;

namespace Game;

/// <summary>The ways in which the current hero can get stronger now.</summary>
public sealed class StrongerPanel : UPanelBase<StrongerPanel>
{
    /// <summary>The first level that most players meet too weak: there the list is explained.</summary>
    public const int GuidedFrom = 6;

    public Text playerName;
    public Image Img_player;
    public Text txt_fight;
    public StrongerItem[] items = [];
    public GuideInfo curGuide;

    /// <summary>Opened after a battle: from a growth screen the way leads home.</summary>
    public bool isFromResult { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show(bool isResult)
    {
        var panel = Open();
        panel.RefreshPanel();
        panel.isFromResult = isResult;
    }

    public void Init() => RefreshPanel();

    public void RefreshItems()
    {
        foreach (var item in items) item.Refresh();
    }

    public override void OnClose() => PanelAnim.Close(this, () => GoBack(destroyOnHide: true));

    protected override void _OnEnable() => this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RefreshItems);

    private void RefreshPanel()
    {
        var hero = (int)Profile.CurPlayerId;
        var row = UDataManager.GetValueById<UDataItem>(hero);
        playerName.text = row?.name ?? "";
        ImageUtil.SetSprite(Img_player, HeroBadge.InSkin(row?.roleHeadIconInCardPanel ?? "", hero));
        txt_fight.text = Texts.Of(Profile.GetPower(hero));
        RefreshItems();
        StopRoutine(nameof(ShowGuide));
        StartRoutine(nameof(ShowGuide));
    }

    private IEnumerator ShowGuide()
    {
        yield return Wait.Seconds(1);
        if (Profile.savePassChapterI != GuidedFrom || Profile.guideLevelCard != 1 || !items[^1].Object.ActiveInTree) yield break;
        curGuide.tf_guideTarget = items[^1].Transform;
        Hint.Show(curGuide, () => Profile.guideLevelCard = 2);
    }
}
