namespace Game.Screens;

/// <summary>The buttons for packs that the player hasn't bought yet, and for current events.</summary>
public sealed partial class SelectRolePanel
{
    public SceneObject obj_freeGift;
    public SceneObject obj_allRoleGift;
    public SceneObject obj_wlGongdaGift;
    public SceneObject obj_WlSpGift;
    public SceneObject obj_kaiwoGift;
    public SceneObject obj_XiwoGift;
    public SceneObject obj_AnniversGift;
    public SceneObject obj_activityGift;
    public SceneObject obj_NewyearFuli;

    public void RefreshGiftBtn()
    {
        const int lastRechargeStep = 6;
        var events = ServerDataControl.instance;
        obj_AnniversGift.SetActive(events is { isShowAnnivers: true });
        obj_kaiwoGift.SetActive(!IsOwned((int)ItemIdEnum.凯沃礼包));
        obj_XiwoGift.SetActive(!IsOwned((int)ItemIdEnum.希沃礼包));
        obj_wlGongdaGift.SetActive(!IsOwned((int)ItemIdEnum.超越无限礼包));
        obj_WlSpGift.SetActive(IsOwned((int)ItemIdEnum.超越无限礼包));
        obj_freeGift.SetActive(!IsOwned((int)ItemIdEnum.首充免费奖励礼包));
        obj_activityGift.SetActive(Profile.GetBoLanZhuoData(lastRechargeStep) is not { isGet: 1, isHave: 1 });
        obj_allRoleGift.SetActive(!IsOwned((int)ItemIdEnum.斐恩全角色大礼包));
        obj_NewyearFuli.SetActive(ServerDataControl.IsNewYear);
        if (ServerDataControl.IsNewYear) SaveNewYearBaseline();
        Profile.BeginAnniversary();
    }

    public void OnClickToOpenGift(int giftId) => GiftPanel.Show(giftId, null);
    public void OnClickNewyearFuli() => OpenEvent(ServerDataControl.IsNewYear, static () => NewYearActivityPanel.Show(NewYearActivityPanel.Login));
    public void OnClickAnniver() => OpenEvent(ServerDataControl.instance is { isShowAnnivers: true }, AnniversaryPanel.Show);

    public void OnclickToAcitvity()
    {
        HidePanelSelf();
        BoLanZhuoGiftPanel.Show(isNormal: false);
    }

    /// <summary>An event may have ended while the lobby was open.</summary>
    private void OpenEvent(bool isActive, Action openPanel)
    {
        if (isActive)
        {
            HidePanelSelf();
            openPanel();
            return;
        }
        Tip.Show("活动已结束");
        RefreshGiftBtn();
    }

    /// <summary>Saves the diamond counts from which the event counts on.</summary>
    private static void SaveNewYearBaseline()
    {
        SaveOnce("NewyearFirstPayDiamond", Profile.BuyDiamondCount);
        SaveOnce("NewyearFirstCostDiamond", Profile.GetItemHistoryCount(UConstants.DIAMOND_ID) - Store.DiamondCount);

        static void SaveOnce(string key, int count)
        {
            if (UPlayerUtils.GetInt(key, -1) == -1) UPlayerUtils.Save(key, count);
        }
    }
}
