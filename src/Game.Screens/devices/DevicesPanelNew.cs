using System.Collections;

namespace Game.Screens;

/// <summary>The workshop for the equipment that all heroes share: devices, slots and runes.</summary>
public sealed partial class DevicesPanelNew : UPanelBase<DevicesPanelNew>
{
    private const int VideoPageId = 12;
    private const float GiftDelaySeconds = 0.5f;
    private const int GiftPageId = 500;

    /// <summary>The devices that a new player gets, by slot.</summary>
    public int[] startDeviceIds = [];
    /// <summary>The devices that replace the slot levels of an older save: a list for each slot, by the tier of its level.</summary>
    public int[] touDeviceIds = [];
    public int[] xiongDeviceIds = [];
    public int[] tuiDeviceIds = [];
    public int[] pifengDeviceIds = [];
    public int[] wuqiDeviceIds = [];
    public int[] shipingDeviceIds = [];
    public GuideInfo guideDeviceWash;
    public GuideInfo guideDeviceUp;
    public GuideInfo guideBack;
    public GuideInfo guidePowerUp;
    public Transform Tips;
    /// <summary>Lies behind the help; a click on it closes the help.</summary>
    public Transform ClosePanel;

    public int playerId { get; private set; }
    /// <summary>The equipped devices, by slot.</summary>
    public OrderedDictionary<int, Device> devicesItemId { get; private set; } = [];
    public Action? callBack { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show(Action? callBack)
    {
        Profile.ShowThirdVideo(VideoPageId);
        OpenFor(callBack).Init();
    }

    public static void RuneShow(Action? callBack) => OpenFor(callBack).InitRuneFromSelectPanel();

    public void Init()
    {
        ReadProfile();
        if (Profile.guideHeroUpLv >= HeroTutorial.Done || Profile.savePassChapterI >= 10) StartRoutine(OfferGift());
        var (starterRewards, convertedRewards) = GiveFirstDevices();
        RefreshPage();
        if (Profile.guideHeroUpLv == HeroTutorial.SelectDevice) OnClickToDevicesPanel();
        ShowRewards(starterRewards, () => ShowRewards(convertedRewards, GuideToSlots));
    }

    public void InitRuneFromSelectPanel()
    {
        ReadProfile();
        RefreshPage();
        OnClickToRunePanel();
    }

    public void OnClickTip()
    {
        Tips.Object.Show();
        ClosePanel.Object.Show();
    }

    public void OnClickCloseTip()
    {
        Tips.Object.Hide();
        ClosePanel.Object.Hide();
    }

    /// <summary>Closes what lies on top. The question after a wash must be answered first, and a running attempt shows its result.</summary>
    public override void OnClose()
    {
        if (deviceWashCompletePanel.Object.ActiveSelf) return;
        if (isAttempting)
        {
            FinishAttempt();
        }
        else if (Tips.Object.ActiveSelf)
        {
            OnClickCloseTip();
        }
        else if (HeChengPanel.ActiveSelf)
        {
            composePanel.OnClickClose();
        }
        else if (obj_fenJiePanel.ActiveSelf)
        {
            obj_fenJiePanel.Hide();
        }
        else if (tf_detailInfo.Object.ActiveInTree)
        {
            HideDetail();
        }
        else if (deviceWashPanel.Object.ActiveSelf)
        {
            if (canClose) deviceWashPanel.Object.Hide();
        }
        else if (!runepanel.TryCloseWindow())
        {
            GoBack(callBack, destroyOnHide: true);
        }
    }

    /// <summary>The player may have won or bought something on another screen.</summary>
    public override void OnReturn()
    {
        ReadProfile();
        RefreshPage();
    }

    protected override void _OnEnable()
    {
        canClose = true;
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, ItemUpgradeEventCall);
        this.Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, ItemChangeEventCall);
    }

    private static DevicesPanelNew OpenFor(Action? callBack)
    {
        var screen = Open();
        screen.callBack = callBack ?? screen.callBack;
        return screen;
    }

    private void ReadProfile()
    {
        playerId = (int)Profile.CurPlayerId;
        devicesItemId = Profile.GetDevices(playerId);
        obj_lockRune.SetActive(!FeatureUnlocks.AreRunesOpen);
        ShowHero();
        ShowFigurePanel.RefreshFightValue(playerId);
    }

    /// <summary>Gives a new player the first devices, and replaces the slot levels of an older save with devices. Returns both.</summary>
    private (List<RewardAttr> Starter, List<RewardAttr> Converted) GiveFirstDevices()
    {
        if (!StarterDevices.AreDue) return ([], []);
        var starterRewards = StarterDevices.GiveFullSet(Profile, startDeviceIds);
        var convertedRewards = StarterDevices.Convert(
            Profile, [touDeviceIds, xiongDeviceIds, tuiDeviceIds, pifengDeviceIds, wuqiDeviceIds, shipingDeviceIds]);
        StarterDevices.Complete(Profile);
        ShowFigurePanel.RefreshFightValue(playerId);
        return (starterRewards, convertedRewards);
    }

    private static void ShowRewards(List<RewardAttr> rewards, Action next)
    {
        if (rewards.Count > 0) GetNewPanel.Show(rewards, next);
        else next();
    }

    private void GuideToSlots()
    {
        if (Profile.guideHeroUpLv != HeroTutorial.OpenDevices) return;
        Profile.guideHeroUpLv = HeroTutorial.OpenSlots;
        OnClickToDevicesUpPanel();
    }

    /// <summary>Offers a pack once per start of the game, but not on the first visit.</summary>
    private IEnumerator OfferGift()
    {
        yield return Wait.Seconds(GiftDelaySeconds);
        var isFirst = Profile.isFirstEnterEquipPanel;
        Profile.isFirstEnterEquipPanel = false;
        if (isFirst || UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) yield break;
        if (!Profile.isPushDeviceGift || USDKUtils.UChannelID.IsOperators) yield break;
        Profile.isPushDeviceGift = false;
        ItemIdEnum? pack = PlayerExperience.Level switch
        {
            >= 40 => ItemIdEnum.橙装大礼包,
            >= 20 => ItemIdEnum.高级装备礼包,
            >= 10 => ItemIdEnum.低级装备礼包,
            _ => null,
        };
        if (pack is { } offeredPack) ShowGiftBox.Offer((int)offeredPack, null, GiftPageId);
    }
}
