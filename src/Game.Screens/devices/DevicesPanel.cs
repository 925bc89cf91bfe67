namespace Game.Screens;

/// <summary>The older equipment: six pieces that are levelled up, and that reach a higher grade at some levels.</summary>
public sealed class DevicesPanel : UPanelBase<DevicesPanel>
{
    public DeviceItem[] deviceItems = [];
    public Image deviceIcon;
    public Text deviceName;
    public Text deviceLevel;
    public Text deviceLife;
    public Text deviceStr;
    public Text deviceAgi;
    public Text deviceCri;
    public Text deviceArm;
    public Text deviceIntel;
    public SceneObject upGradeNeedItem;
    public ShowItemIconAndNum[] needItems = [];
    public SceneObject deviceUpLvBtn;
    public BtnCostShow upLvCost;
    public SceneObject deviceUpGradeBtn;
    public BtnCostShow upGradeCost;
    public SceneObject obj_deviceMaxLv;
    public GuideInfo guideUpLvBtn;
    public GuideInfo guideExit;
    public Color color_white = Palette.OfStars(1);
    public Color color_green = Palette.OfStars(2);
    public Color color_blue = Palette.OfStars(3);
    public Transform tf_detailInfo;
    public MyAnim[] detailInfoHideAnim = [];
    public MyAnim[] detailInfoShowAnim = [];

    public int deviceId { get; private set; }
    public int playerId { get; private set; }
    public Action? callBack { get; private set; }
    public UPayItem? payItem { get; private set; }
    /// <summary>How many rounds through all pieces the last one-key upgrade has made.</summary>
    public int oneKeyUpLvTimes { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static UPanelManager Screens => UPanelManager.Instance!;

    public static void Show(Action? callBack)
    {
        var screen = Open();
        screen.callBack = callBack ?? screen.callBack;
        screen.Init();
    }

    public void Init()
    {
        RefreshPanel();
        ShowFigurePanel.RefreshFightValue(playerId);
    }

    public void RefreshPanel()
    {
        playerId = (int)Profile.CurPlayerId;
        RefreshPoint();
        if (deviceId == 0)
        {
            deviceId = deviceItems[0].itemId;
            deviceItems[0].obj_kuang.Show();
        }
        ShowDeviceDetailInfo(deviceId);
    }

    public void ShowDetailInfoAnim(int itemId) => DataManagerExternal.ShowAnim(tf_detailInfo, detailInfoHideAnim, () =>
    {
        ShowDeviceDetailInfo(itemId);
        DataManagerExternal.ShowAnim(tf_detailInfo, detailInfoShowAnim, null);
    });

    public void ShowDeviceDetailInfo(int itemId)
    {
        deviceId = itemId;
        var item = UDataManager.GetValueById<UDataItem>(itemId)!;
        var level = Store.GetItemLevel(itemId);
        var rows = ConfigData.Instance.equipConfigData[itemId];
        var row = rows[level];
        ImageUtil.SetSprite(deviceIcon, DeviceItem.OfGrade(item.icon, row.stars));
        deviceName.text = DeviceItem.OfGrade(item.name, row.stars);
        deviceName.color = ColorOfGrade(row.stars);
        deviceLevel.text = Language.Label(Language.Of("等级:"), Texts.Of(level));
        deviceLife.text = Texts.Of(row.lifeAdd);
        deviceStr.text = Texts.Of(row.strAdd);
        deviceAgi.text = Texts.Of(row.agiAdd);
        deviceCri.text = Texts.Of(row.criAdd);
        deviceArm.text = Texts.Of(row.armAdd);
        deviceIntel.text = Texts.Of(row.intelAdd);
        payItem = Store.NextLevelPrice(itemId);
        var nextPrice = level < item.levelLimit ? payItem : null;
        ShowUpgradePrice(nextPrice, isNextGrade: nextPrice != null && row.stars < rows[level + 1].stars);
        if (Profile.guideDeviceUpLv == OldDeviceTutorial.Upgrade) Hint.Show(guideUpLvBtn, () => Profile.guideDeviceUpLv = OldDeviceTutorial.GoBack);
        if (Profile.guideDeviceUpLv == OldDeviceTutorial.GoBack) Hint.Show(guideExit, () => Profile.guideDeviceUpLv = OldDeviceTutorial.Done);
    }

    public void HideAllDeviceItemKuang()
    {
        foreach (var row in deviceItems) row.obj_kuang.Hide();
    }

    public Color ColorOfGrade(int grade) => grade switch
    {
        1 => color_white,
        2 => color_green,
        _ => color_blue,
    };

    public void OnClickToUpLevel() => UpgradeSelected(missingItem => Shortfall.Resolve(this, missingItem, OnClickToUpLevel), "升级成功");

    public void OnClickToUpGrade() => UpgradeSelected(missingItem =>
    {
        if (UConstants.IsCurrency(missingItem.itemId)) Shortfall.Resolve(this, missingItem, OnClickToUpGrade);
        else Tip.Show("材料不足");
    }, "进阶成功");

    /// <summary>Levels up all pieces, round by round, until none can be upgraded any more.</summary>
    public void OnClickToUpLvOneKey()
    {
        oneKeyUpLvTimes = 0;
        while (UpgradeAll()) oneKeyUpLvTimes++;
        if (oneKeyUpLvTimes > 0)
        {
            ShowFigurePanel.ShowFightValue(playerId, prePower: 0);
            Tip.Show("升级成功", UPanelManager.UpgradeSound);
        }
        else if (Array.TrueForAll(deviceItems, row => Store.GetItemLevel(row.itemId) >= UDataManager.GetValueById<UDataItem>(row.itemId)!.levelLimit))
        {
            Tip.Show("全部装备已满级");
        }
        else
        {
            Tip.Show(Array.TrueForAll(deviceItems, row => Store.GetItemLevel(row.itemId) >= PlayerExperience.Level) ? "角色等级不足" : "材料或金币不足");
        }
    }

    public override void OnClose() => GoBack(callBack, destroyOnHide: true);

    protected override void _OnEnable()
    {
        Screens.HidePanel<CurrencyPanel>();
        this.Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, () =>
        {
            if (deviceId != 0) ShowDeviceDetailInfo(deviceId);
        });
        this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RefreshPoint);
    }

    private void RefreshPoint()
    {
        var pieceIds = Profile.GetEquipsItemId(playerId);
        for (var i = 0; i < deviceItems.Length; i++) deviceItems[i].Init(pieceIds[i]);
    }

    private void ShowUpgradePrice(UPayItem? price, bool isNextGrade)
    {
        obj_deviceMaxLv.SetActive(price == null);
        deviceUpGradeBtn.SetActive(price != null && isNextGrade);
        deviceUpLvBtn.SetActive(price != null && !isNextGrade);
        if (price != null)
        {
            (isNextGrade ? upGradeCost : upLvCost).RefreshCost(price, needShowCurFragmentNum: false);
            var isReady = Store.GetItemLevel(deviceId) < PlayerExperience.Level && MissingMaterial.Of(price.priceInFragments) == null;
            NextButton.Highlight(isNextGrade ? deviceUpGradeBtn : deviceUpLvBtn, isReady);
        }
        List<UInternalItem> materials = price?.priceInFragments?.FindAll(part => !UConstants.IsCurrency(part.itemId)) ?? [];
        upGradeNeedItem.SetActive(materials.Count > 0);
        needItems.Show(materials, static (icon, material) => icon.Init(material.itemId, material.Count, showsOwnedCount: true));
    }

    private void UpgradeSelected(Action<UInternalItem> reportMissing, string successMessage)
    {
        if (Store.GetItemLevel(deviceId) >= PlayerExperience.Level) Tip.Show("角色等级不足");
        else if (MissingMaterial.Of(payItem?.priceInFragments) is { } missingItem) reportMissing(missingItem);
        else if (payItem != null) Upgrade(payItem, deviceId, () =>
        {
            ShowFigurePanel.ShowFightValue(playerId, prePower: 0);
            Tip.Show(successMessage, UPanelManager.UpgradeSound);
        });
    }

    private bool UpgradeAll()
    {
        var hasUpgraded = false;
        foreach (var row in deviceItems)
        {
            if (Store.GetItemLevel(row.itemId) >= PlayerExperience.Level || !row.point.ActiveSelf) continue;
            if (Store.NextLevelPrice(row.itemId) is { } price) Upgrade(price, row.itemId, () => hasUpgraded = true);
        }
        return hasUpgraded;
    }

    private void Upgrade(UPayItem price, int itemId, Action onUpgraded)
    {
        var level = Store.GetItemLevel(itemId) + 1;
        USDKUtils.UPay.Upgrade(price, itemId, level, USDKUtils.UCommon.TopChargePageId, (result, _, _) =>
        {
            if (result.code != UPayResultCode.计费成功) return;
            onUpgraded();
            Profile.SendLog(UDealPayReason.升级, price, itemId, level, level);
            RefreshPanel();
        }, callChargeWhenCoinOrDiamondNotEnough: true);
    }
}
