namespace Game.Screens;

/// <summary>
/// Shows where an item can be got, with a button for each available source. Part of the shared dialog and of <see cref="PushShowGetPanel"/>.
/// </summary>
public sealed partial class PushShowGet : Component
{
    public Image frame;
    public Image icon;
    public Text name;
    public Text num;
    public SceneObject obj_piece;
    public SceneObject obj_shop;
    public SceneObject obj_level;
    public SceneObject obj_pickBox;
    public SceneObject obj_hecheng;
    public SceneObject obj_watchVideo;
    public SceneObject obj_libaoItem;
    public SceneObject obj_Capsule;
    public SceneObject obj_element;
    public SceneObject obj_juedou;
    public SceneObject obj_Activity;
    /// <summary>Shown when no source is available.</summary>
    public SceneObject obj_none;

    public int itemId { get; private set; }
    public Action<bool>? callBack { get; private set; }
    public int shopIndex { get; private set; }
    /// <summary>Whether the player chose to go to a level.</summary>
    public bool isSelectLevel { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UPanelManager Screens => UPanelManager.Instance!;

    public void RefreshPanel(int itemId, Action<bool>? callBack)
    {
        this.itemId = itemId;
        this.callBack = callBack;
        isSelectLevel = false;
        var row = UDataManager.GetValueById<UDataItem>(itemId);
        var usesSmallIcon = ItemRange.IsCard(itemId) || ItemRange.IsCapsule(itemId);
        ImageUtil.SetSprite(frame, PictureNames.Frame(row?.stars ?? 1));
        ImageUtil.SetSprite(icon, (usesSmallIcon ? row?.smallIcon : row?.icon) ?? "");
        name.text = row?.name ?? "";
        obj_piece.SetActive(Profile.IsPiece(itemId));
        num.text = Texts.Of(UDataSupport.Instance.GetItemCount(itemId));
        ShowSources(ItemSources.Of(itemId));
    }

    public void OnClickToShop() => GoHome(() => ShopPanel.Show(shopIndex));

    public void OnClickToLevel()
    {
        isSelectLevel = true;
        Screens.HidePanel<StrongerPanel>(isDestoryOnHide: true);
        var mode = itemId == (int)ItemIdEnum.能源晶体 ? GameMode.水晶 : GameMode.剧情;
        EnterScreen(() =>
        {
            Profile.gameMode = mode;
            if (mode == GameMode.水晶) ResLevelPreparPanel.Show();
            else SelectLevelPanel.Show();
        });
    }

    public void OnClickToHeChengPanel()
    {
        if (!Screens.IsOpen(nameof(DevicesPanelNew)))
        {
            GoHome(() =>
            {
                SelectRolePanel.Instance!.mainEntrance.OnClickToDevicesPanel();
                ShowItemIconAndNum.ShowHeChengPanel(itemId);
            });
            return;
        }
        ShowItemIconAndNum.ShowHeChengPanel(itemId);
        OnClickToGoBack();
    }

    public void OnClickToPickBox() => GoHome(static () => SelectRolePanel.Instance!.OnClickToPickBox());

    public void OnClickToGiftPanel()
    {
        const int pageId = 600;
        if (itemId is >= (int)ItemIdEnum.力量因子 and <= (int)ItemIdEnum.宓罗斯之星碎片)
        {
            FuLiPanel.Show(FuLiType.每日特惠);
        }
        else
        {
            var pack = itemId == (int)ItemIdEnum.瓦伦贡达碎片 ? ItemIdEnum.卢玛隆碎片礼包 : ItemIdEnum.斐恩元素礼包;
            GiftPanel.Show((int)pack, pageId, null);
        }
        OnClickToGoBack();
    }

    public void OnClickToElement()
    {
        if (!Profile.isUnLockElement())
        {
            Tip.Show("元素试炼开启时间未到,请选择其他方式");
            return;
        }
        EnterScreen(ElementChallengePanel.Show);
    }

    public void OnClickToJuedou()
    {
        if (!Profile.isUnLockJuedou)
        {
            Tip.Show("角斗场模式未解锁");
            return;
        }
        EnterScreen(PVPJueDouPanel.Show);
    }

    public void OnClickToCapsule()
    {
        Screens.HideFullScreens();
        LaboratoryPanel.Show(null);
        if (itemId is >= (int)ItemIdEnum.力量因子 and <= (int)ItemIdEnum.宓罗斯之星碎片) LaboratoryPanel.Instance!.OnClickGene();
        OnClickToGoBack();
    }

    /// <summary>Each of the two heroes has an event of its own; the New Year's market sells the pieces of both.</summary>
    public void OnClickActivity()
    {
        const int lastStep = 6;
        if (itemId == (int)ItemIdEnum.库兹碎片 && ServerDataControl.instance is { isShowAnnivers: true })
        {
            GoToEvent(static () =>
            {
                AnniversaryPanel.Show();
                AnniversaryPanel.Instance!.OnClickDiamond();
            });
        }
        else if (itemId == (int)ItemIdEnum.博兰卓碎片 && USDKUtils.UPay.CanCharge)
        {
            if (Profile.GetBoLanZhuoData(lastStep) is { isGet: 1 }) Tip.Show("活动已结束");
            else GoToEvent(static () => BoLanZhuoGiftPanel.Show(isNormal: false));
        }
        else if (ServerDataControl.IsNewYear)
        {
            GoToEvent(static () => NewYearActivityPanel.Show(NewYearActivityPanel.Market));
        }
        else
        {
            Tip.Show("活动暂未开启");
        }
    }

    /// <summary>Closes the dialog; all buttons call it.</summary>
    public void OnClickToGoBack()
    {
        callBack?.Invoke(isSelectLevel);
        if (GetInParents<PushShowGetPanel>(withHidden: true) is { } standalonePanel) standalonePanel.OnClose();
        else GetInParents<PushPanel>(withHidden: true)?.OnClickToGoBack(PanelName.无);
    }

    private void EnterScreen(Action openScreen)
    {
        BattleExit.OpenOutsideBattle(() =>
        {
            Screens.HideFullScreens();
            openScreen();
        });
        OnClickToGoBack();
    }

    private void GoHome(Action openScreen)
    {
        // The player may have pressed the button for a level first; only this one counts.
        isSelectLevel = false;
        BattleExit.OpenFromLobby(openScreen);
        OnClickToGoBack();
    }

    private void GoToEvent(Action openScreen) => GoHome(() =>
    {
        SelectRolePanel.Instance!.HidePanelSelf();
        openScreen();
    });

    private void ShowSources(ItemSources sources)
    {
        shopIndex = sources.ShopTab;
        var areLevelsClosed = sources.IsClosedInBattle && Profile.isGaming;
        (SceneObject Button, bool IsAvailable)[] options =
        [
            (obj_watchVideo, sources.Video is { } video && FreeVideo.IsOffered(video)),
            (obj_level, sources.Level && !areLevelsClosed),
            (obj_shop, sources.ShopTab > 0),
            (obj_pickBox, sources.Draws),
            (obj_hecheng, sources.Compose),
            (obj_libaoItem, sources.Gift),
            (obj_Capsule, sources.Laboratory),
            (obj_element, sources.Element),
            (obj_juedou, sources.Duel),
            (obj_Activity, sources.Event),
        ];
        foreach (var (button, isAvailable) in options) button.SetActive(isAvailable);
        obj_none.SetActive(!Array.Exists(options, option => option.Button.ActiveSelf));
    }
}
