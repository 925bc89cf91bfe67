using System.Numerics;

namespace Game.Screens;

/// <summary>The stores whose goods change at midnight, at noon, and whenever the player pays for it.</summary>
public sealed partial class ShopPanel
{
    /// <summary>The first ordinary slot of the rotating store. The goods in slot 0 are free, those between are pieces of heroes.</summary>
    private const int FirstOrdinarySlot = 3;
    private const int NewGoodsLogId = -2;

    /// <summary>The price of new goods in the rotating store, by the number of refreshes today.</summary>
    private static readonly int[] costNum = [50, 80, 120];

    public StoreOffers offers;
    public MedalItem[] spItems = [];
    public MedalItem[] medalItems = [];
    public Text txt_curPVPScore;
    public Text txt_refreshMedalCostDiamond;
    public Text storeCostNum;
    /// <summary>Refreshes of the medal store that are left today.</summary>
    public Text txt_medalCount;
    /// <summary>When the next goods come.</summary>
    public Text txt_nextGoods;
    public SceneObject obj_free;
    public SceneObject obj_storeBuy;
    public SceneObject obj_storeVideoBtn;
    public SceneObject obj_metalBuy;
    public SceneObject obj_metalVideoBtn;

    private int shownSeconds = -1;
    private bool hasNewGoods;

    public StoreShelf rotating => field ??= new("lastRefreshSpTime", "spBuyTimes",
        ("curVideoIndexNew", 1), ("curSpIndexNew", FirstOrdinarySlot - 1), ("curSpIndex", spItems.Length - FirstOrdinarySlot));

    public StoreShelf medals => field ??= new("lastRefreshMedalTime", "medalBuyTimes", ("curMedalIndex", medalItems.Length));

    /// <summary>Masked in memory by <see cref="MethodExtension"/>.</summary>
    public int refreshMedalCostDiamond { get; } = MethodExtension.Encode(50);

    public int refreshStoreCostDiamond => costNum[Math.Clamp(Profile.StoreCount, 1, costNum.Length) - 1];

    public void OnClickToRefreshStorePanel()
    {
        if (!PayForNewGoods(refreshStoreCostDiamond, OnClickToRefreshStorePanel)) return;
        Profile.StoreCount++;
        RenewRotating();
        RefreshPanel();
    }

    public void OnClickToRefreshMedalPanel()
    {
        if (Profile.MedalCount < 1)
        {
            Tip.Show("刷新次数已达上限");
            return;
        }
        if (!PayForNewGoods(MethodExtension.Decode(refreshMedalCostDiamond), OnClickToRefreshMedalPanel)) return;
        Profile.MedalCount--;
        RenewMedals();
        RefreshPanel();
    }

    /// <summary>For testing: changes the goods of the medal store for free. No button calls it.</summary>
    public void TestRefreshMedal()
    {
        RenewMedals();
        RefreshPanel();
    }

    public void OnClickVideoRefreshStore() => WatchForNewGoods(() =>
    {
        Profile.StoreCount++;
        RenewRotating();
    });

    public void OnClickVideoRefreshMedal() => WatchForNewGoods(() =>
    {
        Profile.MedalCount--;
        RenewMedals();
    });

    private void FillRotating()
    {
        if (rotating.NeedsRenewal) RenewRotating();
        PriceColor.Show(storeCostNum, refreshStoreCostDiamond);
        // On the desktop the free item costs no video.
        obj_free.SetActive(Platform.Current.Kind == PlatformKind.Desktop || FreeVideo.IsOffered(VideoWatchPos.ShopVideoItem));
        FillSlots(spItems, rotating, slot => slot switch
        {
            0 => offers.spAttrsVideo,
            < FirstOrdinarySlot => offers.spAttrsSp,
            _ => offers.spAttrsNew,
        });
    }

    private void FillMedals()
    {
        if (medals.NeedsRenewal) RenewMedals();
        PriceColor.Show(txt_refreshMedalCostDiamond, MethodExtension.Decode(refreshMedalCostDiamond));
        txt_medalCount.text = Language.Of("今天还能换{0}次", Math.Max(Profile.MedalCount, 0));
        NextButton.GreyOut(obj_metalBuy, Profile.MedalCount < 1, "button_ghost");
        FillSlots(medalItems, medals, _ => offers.medalAttrs);
    }

    /// <summary>Fills the slots with the saved choice of offers. After an update some of them may no longer exist.</summary>
    private void FillSlots(MedalItem[] slots, StoreShelf shelf, Func<int, MedalAttr[]> getOffers)
    {
        var selectedOffers = shelf.Offers;
        for (var i = 0; i < slots.Length; i++)
        {
            var possibleOffers = getOffers(i);
            slots[i].Init(possibleOffers.ElementAtOrDefault(selectedOffers[i]) ?? possibleOffers[0], i);
        }
        if (hasNewGoods) AnimateNewGoods(slots);
        hasNewGoods = false;
    }

    /// <summary>Shows new goods one after the other.</summary>
    private static void AnimateNewGoods(MedalItem[] slots)
    {
        const float seconds = 0.25f, interval = 0.04f;
        SoundManager.Play("deck.deal");
        for (var i = 0; i < slots.Length; i++)
        {
            slots[i].Transform.LocalScale = new Vector3(0.6f);
            Tween.Scale(slots[i].Transform, Vector3.One, seconds).Eased(Ease.OutBack).Delayed(i * interval).Unscaled();
        }
    }

    private void RenewRotating()
    {
        rotating.Renew(offers.spAttrsVideo.Length, offers.spAttrsSp.Length, offers.spAttrsNew.Length);
        ClearSlots(spItems);
    }

    private void RenewMedals()
    {
        medals.Renew(offers.medalAttrs.Length);
        ClearSlots(medalItems);
    }

    private void ClearSlots(MedalItem[] slots)
    {
        hasNewGoods = true;
        for (var i = 0; i < slots.Length; i++) slots[i].Reset(i);
    }

    private static bool PayForNewGoods(int price, Action retry)
    {
        if (!Store.UseDiamond(price))
        {
            TopUp.For(UConstants.DIAMOND_ID, price, retry);
            return false;
        }
        PackSale.LogPurchase(NewGoodsLogId, price, UConstants.DIAMOND_ID);
        return true;
    }

    private void WatchForNewGoods(Action renewGoods) => Profile.ShowAdAndVideo((int)VideoWatchPos.ShopFlashPanel, () =>
    {
        Profile.CurWatchVideo_RefreshShop++;
        renewGoods();
        RefreshPanel();
    });

    /// <summary>Shows the medals, and what new goods cost: a video as long as there are any today, otherwise diamonds.</summary>
    private void ShowRefresh()
    {
        txt_curPVPScore.text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.PVP勋章));
        var isVideo = FreeVideo.IsOffered(VideoWatchPos.ShopFlashPanel)
            && Profile.CurWatchVideo_RefreshShop <= Profile.watchVideo_RefreshShop;
        foreach (var button in (SceneObject[])[obj_storeBuy, obj_metalBuy]) button.SetActive(!isVideo);
        foreach (var button in (SceneObject[])[obj_storeVideoBtn, obj_metalVideoBtn]) button.SetActive(isVideo);
        txt_nextGoods.Object.SetActive(whichPanel is RotatingStore or MedalStore);
        UpdateGoodsTimer();
    }

    /// <summary>Shows the time until the next goods, and returns whether new ones have just come: then the time is longer than before.</summary>
    private bool UpdateGoodsTimer()
    {
        var remainingSeconds = (int)StoreClock.TimeUntilNewGoods.TotalSeconds;
        if (remainingSeconds == shownSeconds) return false;
        var hasChanged = shownSeconds >= 0 && remainingSeconds > shownSeconds;
        shownSeconds = remainingSeconds;
        txt_nextGoods.text = Language.Of("{0}后换货", Texts.Clock(remainingSeconds));
        return hasChanged;
    }
}
