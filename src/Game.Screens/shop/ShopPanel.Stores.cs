using System.Numerics;

namespace Game.Screens;

/// <summary>The stores whose goods change at midnight, at noon, and whenever the player pays for it.</summary>
public sealed partial class ShopPanel
{
    /// <summary>The first ordinary place of the rotating store. Place 0 is free, and those between hold pieces of heroes.</summary>
    private const int FirstOrdinaryPlace = 3;
    private const int NewGoods = -2;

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

    private int secondsLeft = -1;
    private bool hasNewGoods;

    public StoreShelf rotating => field ??= new("lastRefreshSpTime", "spBuyTimes",
        ("curVideoIndexNew", 1), ("curSpIndexNew", FirstOrdinaryPlace - 1), ("curSpIndex", spItems.Length - FirstOrdinaryPlace));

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
        if (rotating.IsDue) RenewRotating();
        PriceColour.Show(storeCostNum, refreshStoreCostDiamond);
        // On the desktop the free item costs no video.
        obj_free.SetActive(Platform.Current.Kind == PlatformKind.Desktop || FreeVideo.IsOffered(VideoWatchPos.ShopVideoItem));
        Fill(spItems, rotating, place => place == 0 ? offers.spAttrsVideo : place < FirstOrdinaryPlace ? offers.spAttrsSp : offers.spAttrsNew);
    }

    private void FillMedals()
    {
        if (medals.IsDue) RenewMedals();
        PriceColour.Show(txt_refreshMedalCostDiamond, MethodExtension.Decode(refreshMedalCostDiamond));
        txt_medalCount.text = Language.Of("今天还能换{0}次", Math.Max(Profile.MedalCount, 0));
        NextButton.GreyOut(obj_metalBuy, Profile.MedalCount < 1, "button_ghost");
        Fill(medalItems, medals, _ => offers.medalAttrs);
    }

    /// <summary>Fills the places with the saved choice of offers. After an update some of them may no longer exist.</summary>
    private void Fill(MedalItem[] places, StoreShelf shelf, Func<int, MedalAttr[]> listOf)
    {
        var chosen = shelf.Offers;
        for (var i = 0; i < places.Length; i++) places[i].Init(listOf(i).ElementAtOrDefault(chosen[i]) ?? listOf(i)[0], i);
        if (hasNewGoods) Deal(places);
        hasNewGoods = false;
    }

    /// <summary>Shows new goods one after the other.</summary>
    private static void Deal(MedalItem[] places)
    {
        const float seconds = 0.25f, apart = 0.04f;
        SoundManager.Play("deck.deal");
        for (var i = 0; i < places.Length; i++)
        {
            places[i].Transform.LocalScale = new Vector3(0.6f);
            Tween.Scale(places[i].Transform, Vector3.One, seconds).Eased(Ease.OutBack).Delayed(i * apart).Unscaled();
        }
    }

    private void RenewRotating()
    {
        rotating.Renew(offers.spAttrsVideo.Length, offers.spAttrsSp.Length, offers.spAttrsNew.Length);
        Clear(spItems);
    }

    private void RenewMedals()
    {
        medals.Renew(offers.medalAttrs.Length);
        Clear(medalItems);
    }

    private void Clear(MedalItem[] places)
    {
        hasNewGoods = true;
        for (var i = 0; i < places.Length; i++) places[i].Reset(i);
    }

    private static bool PayForNewGoods(int price, Action again)
    {
        if (!Store.UseDiamond(price))
        {
            TopUp.For(UConstants.DIAMOND_ID, price, again);
            return false;
        }
        PackSale.LogSpent(NewGoods, price, UConstants.DIAMOND_ID);
        return true;
    }

    private void WatchForNewGoods(Action renew) => Profile.ShowAdAndVideo((int)VideoWatchPos.ShopFlashPanel, () =>
    {
        Profile.CurWatchVideo_RefreshShop++;
        renew();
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

    /// <summary>Shows the time until the next goods, and returns whether new ones have just come.</summary>
    private bool UpdateGoodsTimer()
    {
        var left = (int)StoreClock.UntilNewGoods.TotalSeconds;
        if (left == secondsLeft) return false;
        var hasCome = secondsLeft >= 0 && left > secondsLeft;
        secondsLeft = left;
        txt_nextGoods.text = Language.Of("{0}后换货", Texts.Clock(left));
        return hasCome;
    }
}
