namespace Game.Screens;

/// <summary>The nodes of a relic, and the stones that upgrade them.</summary>
public sealed class HolyUpgradePanel : UPanelBase<HolyUpgradePanel>
{
    private const int Crystal = (int)ItemIdEnum.能源晶体;

    public Text txt_energyStone;
    public Text txt_greenStone;
    public Text txt_blueStone;
    public Text txt_redStone;
    public Text txt_yelStone;
    public Text txt_darkStone;
    public Text txt_relic;
    public SceneObject upLvBtn;
    public SceneObject btn_up;
    public BtnCostShow upLvCost;
    /// <summary>The materials of the next level.</summary>
    public ShowItemIconAndNum[] needs = [];
    /// <summary>The name and the description of the selected node.</summary>
    public Text txt_point;
    public Text txt_pointDescribe;
    public HolyItem[] holyItems = [];
    public SceneObject? obj_upLvEffect;
    public SoundClip? ac_upLvSound;
    public ShowAttr[] attrs = [];
    /// <summary>The caption above <see cref="attrs"/>.</summary>
    public SceneObject obj_team;
    public GuideInfo guideSelectHolyPoint;
    public GuideInfo guideUpLv;
    public GuideInfo guideExit;

    public ItemIdEnum curHolyItem { get; private set; }
    public int curHolyI { get; private set; }
    public HolyItemPoint? curSelectHolyPoint { get; private set; }
    public int notEnoughItemId { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show(ItemIdEnum holyItem)
    {
        var screen = Open();
        screen.curHolyItem = holyItem;
        screen.Init();
    }

    public void Init()
    {
        upLvBtn.Hide();
        txt_point.text = "";
        txt_pointDescribe.text = "点一处光点，看看它要什么。";
        RefreshPanel();
        ShowFigurePanel.RefreshFightValue((int)Profile.CurPlayerId);
    }

    public void RefreshPanel()
    {
        curHolyI = Array.FindIndex(holyItems, relic => relic.holyItem == curHolyItem);
        for (var i = 0; i < holyItems.Length; i++) holyItems[i].Object.SetActive(i == curHolyI);
        foreach (var point in holyItems[curHolyI].holyPoints) point.Init();
        txt_relic.text = Store.GetItemName((int)curHolyItem);
        RefreshStone();
        RefreshAttrInfo();
    }

    public void RefreshStone()
    {
        Text[] counts = [txt_energyStone, txt_greenStone, txt_blueStone, txt_redStone, txt_yelStone, txt_darkStone];
        // The ids of the stones follow that of the crystal in this order.
        for (var i = 0; i < counts.Length; i++) counts[i].text = Texts.Of(Store.GetItemCount(Crystal + i));
        if (upLvBtn.ActiveSelf && curSelectHolyPoint is { } point && Store.NextLevelPrice(point.holyPointId) is { } price) ShowPrice(price);
    }

    public void RefreshAttrInfo()
    {
        Relic.ShowBonuses(curHolyItem, attrs);
        obj_team.SetActive(attrs[0].Object.ActiveSelf);
        if (Profile.guideHolyUpLv == RelicTutorial.Upgrade && !upLvBtn.ActiveSelf)
        {
            guideSelectHolyPoint.tf_guideTarget = holyItems[curHolyI].holyPoints[0].Transform;
            Hint.Show(guideSelectHolyPoint);
        }
        if (Profile.guideHolyUpLv == RelicTutorial.LeaveUpgrade) Hint.Show(guideExit, () => Profile.guideHolyUpLv = RelicTutorial.LeaveRelics);
    }

    public void HideOtherHolyPointInfo()
    {
        foreach (var point in holyItems[curHolyI].holyPoints)
        {
            point.holyPointInfo.Hide();
            point.obj_select.Hide();
        }
    }

    /// <summary>Shows the description of a node, and the upgrade button if the node can still be upgraded.</summary>
    public void SelectNode(HolyItemPoint point, bool canUpgrade)
    {
        var row = UDataManager.GetValueById<UDataItem>(point.holyPointId);
        txt_point.text = row?.name ?? "";
        txt_pointDescribe.text = row?.describe ?? "";
        upLvBtn.SetActive(canUpgrade);
        if (!canUpgrade) return;
        curSelectHolyPoint = point;
        RefreshStone();
        if (Profile.guideHolyUpLv == RelicTutorial.Upgrade) Hint.Show(guideUpLv, () => Profile.guideHolyUpLv = RelicTutorial.LeaveUpgrade);
    }

    public void OnClickToUpLv()
    {
        if (curSelectHolyPoint is not { } point) return;
        var price = Store.NextLevelPrice(point.holyPointId);
        if (MissingMaterial.Of(price?.priceInFragments) is { } missingItem)
        {
            notEnoughItemId = missingItem.itemId;
            ReportMissing(missingItem);
            return;
        }
        USDKUtils.UPay.Upgrade(price, point.holyPointId, Store.GetItemLevel(point.holyPointId) + 1, USDKUtils.UCommon.TopChargePageId,
            (result, _, _) =>
            {
                if (result.code == UPayResultCode.计费成功) CompleteUpgrade(point);
            }, callChargeWhenCoinOrDiamondNotEnough: true);
    }

    public override void OnClose() => GoBack();

    /// <summary>The player may come back with new stones. The back button of the currency bar would cover the one of this screen.</summary>
    public override void OnReturn()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        RefreshStone();
    }

    protected override void _OnEnable() => this.Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, RefreshStone);

    private void ShowPrice(UPayItem price)
    {
        NextButton.Highlight(btn_up, MissingMaterial.Of(price.priceInFragments) == null);
        upLvCost.RefreshCost(price, needShowCurFragmentNum: true);
        List<UInternalItem> materials = price.priceInFragments?.FindAll(material => material.itemId != UConstants.COIN_ID) ?? [];
        needs.Show(materials, static (slot, material) => slot.Init(material.itemId, material.Count, showsOwnedCount: true));
    }

    private void ReportMissing(UInternalItem missingItem)
    {
        if (missingItem.itemId == Crystal && Profile.isGaming) Tip.Show("升级材料不足");
        else MissingMaterial.Report(missingItem);
    }

    /// <summary>Called when a node was upgraded. The payment may have taken a while, so another node may be selected by now.</summary>
    private void CompleteUpgrade(HolyItemPoint point)
    {
        if (obj_upLvEffect is { } effect)
        {
            effect.Transform.Position = point.Transform.Position;
            effect.Replay();
        }
        SoundManager.self.SetEffectACStop();
        SoundManager.self.SetEffectAC(ac_upLvSound);
        Profile.CountMission(MissionEveryDay.神器升级);
        var level = Store.GetItemLevel(point.holyPointId);
        Profile.SendLog(UDealPayReason.升级, payItem: null, point.holyPointId, level, level);
        point.Refresh();
        if (point == curSelectHolyPoint) point.OnClickHolyPoint();
        RefreshAttrInfo();
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, prePower: 0);
        if (level < Relic.LevelToOpenNext) return;
        foreach (var nextNode in point.nextHolyPoints)
        {
            if (Store.GetItemCount(nextNode.holyPointId) > 0) continue;
            Relic.OpenNode(curHolyItem, nextNode.holyPointId);
            nextNode.Refresh();
        }
        Profile.SaveCanUpLvHolyPointId();
    }
}
