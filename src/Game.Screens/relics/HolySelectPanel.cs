namespace Game.Screens;

/// <summary>The five relics, which strengthen every hero. Selecting a relic whose condition is met unlocks it.</summary>
public sealed class HolySelectPanel : UPanelBase<HolySelectPanel>
{
    private const int Crystal = (int)ItemIdEnum.能源晶体;
    private const int CrystalsForVideo = 100;

    public HolyItem_HolySelectNew[] holyItemNew = [];
    public Image img_relic;
    public Text txt_holyName;
    public Text txt_describe;
    public Text txt_holyUnLockLv;
    public ShowAttr[] attrs = [];
    public Text txt_activePoint;
    public SceneObject btn_up;
    public SceneObject obj_redPoint;
    public SceneObject obj_video;
    public GuideInfo guideUpLvBtn;
    public GuideInfo guideExit;

    public int curHolyItemIndex { get; private set; }
    public Action? callBack { get; private set; }
    public bool isUnLock { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static bool HasSeenAllVideos => Profile.curWatchVideo_getHoly >= Profile.watchVideo_getHoly;
    private HolyItem_HolySelectNew SelectedRelic => holyItemNew[curHolyItemIndex];

    /// <summary>Without a callback, the previous one is kept.</summary>
    public static void Show(Action? callBack)
    {
        var screen = Open();
        screen.callBack = callBack ?? screen.callBack;
        // The back button of the currency bar would cover the one of this screen.
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        screen.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        SetCurHolyItem(SelectedRelic.holyType);
        obj_video.SetActive(FreeVideo.IsOffered(VideoWatchPos.ShenqiUpgradePanel));
        if (Profile.guideHolyUpLv == RelicTutorial.Upgrade) Hint.Show(guideUpLvBtn);
        if (Profile.guideHolyUpLv == RelicTutorial.LeaveRelics) Hint.Show(guideExit, () => Profile.guideHolyUpLv = RelicTutorial.Done);
    }

    public void SetCurHolyItem(ItemIdEnum curHolyItem)
    {
        for (var i = 0; i < holyItemNew.Length; i++)
        {
            var isSelected = holyItemNew[i].holyType == curHolyItem;
            if (isSelected) curHolyItemIndex = i;
            holyItemNew[i].obj_selectShow.SetActive(isSelected);
        }
        RefreshHolyItem();
    }

    public void RefreshHolyItem()
    {
        var relic = SelectedRelic.holyType;
        TryUnlock();
        var row = UDataManager.GetValueById<UDataItem>((int)relic);
        ImageUtil.SetSprite(img_relic, row?.icon ?? "");
        img_relic.color = isUnLock ? Color.White : new Color(0.25f, 0.28f, 0.4f);
        txt_holyName.text = row?.name ?? "";
        txt_describe.text = row?.describe ?? "";
        txt_holyUnLockLv.Object.SetActive(!isUnLock);
        NextButton.Highlight(btn_up, isUnLock, "button_off");
        txt_holyUnLockLv.text = Language.Of(SelectedRelic.type.ToString(), SelectedRelic.unLockLevel);
        txt_activePoint.text = Language.Label(Language.Of("已激活点数") + ":", Texts.Of(isUnLock ? Relic.ActiveNodes(relic) : 0));
        Relic.ShowBonuses(relic, attrs);
        foreach (var item in holyItemNew) item.CheckPoint();
        obj_redPoint.SetActive(SelectedRelic.obj_redPoint.ActiveSelf);
    }

    public void OnClickToHolyUplvPanel()
    {
        if (isUnLock) HolyUpgradePanel.Show(SelectedRelic.holyType);
        else Tip.Show("未解锁");
    }

    public void OnClickToWatchVideo()
    {
        if (HasSeenAllVideos)
        {
            Tip.Show("今日领取次数已达上限，明日再来！");
            return;
        }
        Profile.ShowAdAndVideo((int)VideoWatchPos.ShenqiUpgradePanel, () =>
        {
            if (HasSeenAllVideos) return;
            Profile.curWatchVideo_getHoly++;
            Claims.Give(Crystal, CrystalsForVideo);
            GetNewPanel.Show(new List<RewardAttr> { new(Crystal, CrystalsForVideo) }, null);
        });
    }

    public override void OnClose() => PanelAnim.Close(this, () =>
    {
        var returnAction = callBack;
        callBack = null;
        GoBack(returnAction);
    });

    public override void OnReturn() => Show(callBack: null);

    /// <summary>Unlocks the selected relic if its condition is met, and opens its first node.</summary>
    private void TryUnlock()
    {
        var relic = SelectedRelic.holyType;
        isUnLock = Store.GetItemCount((int)relic) > 0;
        if (!isUnLock && SelectedRelic.CanUnlock(holyItemNew.ElementAtOrDefault(curHolyItemIndex - 1)))
        {
            Relic.Grant((int)relic);
            isUnLock = true;
        }
        var firstNode = Profile.GetHolyItemPointId(relic, holyItemPoint: 0);
        if (!isUnLock || Store.GetItemCount(firstNode) > 0) return;
        Relic.OpenNode(relic, firstNode);
        Profile.SaveCanUpLvHolyPointId();
    }
}
