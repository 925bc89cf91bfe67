using System.Collections;

namespace Game.Screens;

/// <summary>The ways in which the current hero can get stronger now.</summary>
public sealed class StrongerPanel : UPanelBase<StrongerPanel>
{
    /// <summary>The first level for which most players are too weak. A hint explains the list there.</summary>
    public const int GuidedLevel = 6;

    public Text playerName;
    public UIModelItem hero;
    public Text txt_fight;
    /// <summary>The power that the current hero lacks for the selected level; hidden if there is enough.</summary>
    public SceneObject obj_missing;
    public Text txt_missing;
    public Image img_missing;
    public StrongerItem[] items = [];
    public GuideInfo curGuide;

    /// <summary>Whether it was opened after a battle. The growth screens then lead back to the lobby.</summary>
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
        var nextItem = Array.Find(items, static item => item.CanImproveNow);
        foreach (var item in items) item.IsNext = item == nextItem;
        RefreshPower();
    }

    public override void OnClose() => PanelAnim.Close(this, () => GoBack(destroyOnHide: true));

    protected override void _OnEnable() => this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RefreshItems);

    private void RefreshPanel()
    {
        playerName.text = UDataSupport.Instance.GetItemName((int)Profile.CurPlayerId);
        hero.ShowUIModel((int)Profile.CurPlayerId, index: -1, async: false);
        RefreshItems();
        RestartRoutine(nameof(ShowGuide));
    }

    private void RefreshPower()
    {
        var power = Profile.GetPower((int)Profile.CurPlayerId);
        var recommendedPower = Profile.gameMode == GameMode.剧情 ? (LevelGoalManager.Instance?.CurLevelInfor.RecommendPower ?? 0) : 0;
        txt_fight.text = Texts.Of(power);
        obj_missing.SetActive(power < recommendedPower);
        txt_missing.text = Language.Of("还差{0}", Texts.Of(recommendedPower - power));
        img_missing.fillAmount = recommendedPower > 0 ? (float)power / recommendedPower : 1;
    }

    private IEnumerator ShowGuide()
    {
        yield return Wait.Seconds(1);
        if (Profile.savePassChapterI != GuidedLevel || Profile.guideLevelCard != StrongerTutorial.ChooseWay) yield break;
        // The last way, the packs, isn't available to every player.
        if (Array.FindLast(items, static item => item.Object.ActiveInTree) is not { } lastItem) yield break;
        curGuide.tf_guideTarget = lastItem.Button;
        Hint.Show(curGuide, () => Profile.guideLevelCard = StrongerTutorial.Done);
    }
}
