using System.Numerics;

namespace Game.Screens;

/// <summary>Asks before missing diamonds or gold are bought for money.</summary>
public sealed partial class PushCurrencyConfirmPanel : UPanelBase<PushCurrencyConfirmPanel>
{
    private const int Diamond = UConstants.DIAMOND_ID;
    /// <summary>From this price on a pack of diamonds has a bonus.</summary>
    private const float MinBonusPrice = 25;
    /// <summary>Smaller amounts are rounded up to the smallest packs.</summary>
    private const int MinDiamonds = 26, SmallestDiamondPack = 100;
    private const int MinGold = 101, SmallestGoldPack = 200;

    public Text title;
    public Text content;
    public SceneObject obj_shouchong;

    public int itemId { get; private set; }
    /// <summary>The amount to buy, never less than the smallest pack.</summary>
    public int count { get; private set; }
    public int chargeId { get; private set; }
    public float money { get; private set; }
    public string message { get; private set; } = "";
    public Action<bool>? callBack { get; private set; }
    /// <summary>How many requests wait for an answer.</summary>
    public int enterTimes { get; private set; }

    private DiamondTier? tier;
    private bool isFirstPurchase;

    private static DataManager Profile => DataManager.Instance;
    private UPayItem? PayItem => USDKUtils.UPay.GetPayConfigItem(itemId, count, UDealPayReason.购买, forceMath: false);

    public static void Show(int itemId, int count, int chargeId, float money, string message, Action<bool> callback)
    {
        var panel = Open();
        panel.Transform.LocalPosition = new Vector3(0, 0, -1000);
        panel.itemId = itemId;
        panel.count = count;
        panel.chargeId = chargeId;
        panel.money = money;
        panel.message = message;
        panel.callBack = callback;
        panel.RefreshPanel();
        EndPaymentWait();
    }

    public void RefreshPanel()
    {
        enterTimes++;
        title.text = itemId == Diamond ? "钻石不足" : "金币不足";
        if (itemId == Diamond && count < MinDiamonds) count = SmallestDiamondPack;
        if (itemId != Diamond && count < MinGold) count = SmallestGoldPack;
        var price = PayItem?.priceInRMB ?? 0;
        var amount = PayItem?.count ?? count;
        tier = itemId == Diamond && price >= MinBonusPrice ? DiamondTier.Of(price) : null;
        isFirstPurchase = tier is { IsFirstPurchaseOpen: true };
        obj_shouchong.SetActive(isFirstPurchase);
        content.text = GetQuestion(Texts.Of(price), amount, UDataSupport.Instance.GetItemName(itemId));
        RefreshVideo(price);
        OfferMonthlyCard();
    }

    /// <summary>The player agrees. The caller then starts the payment, whose result is handled once.</summary>
    public void OnClickToBuy()
    {
        UIHelp.Instance!.isBack = UPanelManager.Instance!.UseDefaultBackKey;
        UIHelp.Instance.SetPayLoading(true);
        UPanelManager.Instance.UseDefaultBackKey = false;
        if (callBack is { } answer)
        {
            ListenForResult();
            answer(true);
        }
        enterTimes--;
        if (enterTimes == 0) HidePanelSelf();
    }

    public override void OnClose()
    {
        var answer = callBack;
        callBack = null;
        enterTimes = 0;
        HidePanelSelf();
        answer?.Invoke(false);
    }

    private string GetQuestion(string price, int amount, string name)
    {
        if (tier == null) return Language.Of("是否花费{0}元购买{1}个{2}", price, amount, name);
        if (USDKUtils.UChannelID.IsOperators) return Language.Of("是否花费{0}元购买{1}{2}", price, tier.Diamonds + tier.Bonus, name);
        return isFirstPurchase ? Language.Of("是否花费{0}元购买{1}{2}", price, tier.Diamonds, name)
            : Language.Of("是否花费{0}元购买{1}送{2}{3}", price, tier.Diamonds, tier.Bonus, name);
    }

    private void ListenForResult()
    {
        var bonus = isFirstPurchase ? tier : null;
        var expectedChargeId = chargeId;
        USDKUtils.UListeners.OnPayTriggerEvent += EndWait;
        USDKUtils.UListeners.OnPayEvent += OnPaid;

        // This runs before any caller gets the result: a caller may start the next payment at once, which remembers the back key as it finds it.
        void EndWait(bool isStarting, int charge)
        {
            if (isStarting || charge != expectedChargeId) return;
            USDKUtils.UListeners.OnPayTriggerEvent -= EndWait;
            EndPaymentWait();
        }

        void OnPaid(bool isPaid, int paidCharge, float price, ULogData? log)
        {
            if (paidCharge != expectedChargeId) return;
            USDKUtils.UListeners.OnPayEvent -= OnPaid;
            if (!isPaid && !UIHelp.isIOS) PushPanel.Notify("购买失败，若您扣款成功，且您未获得所购物品，请尝试重启游戏。");
            if (!isPaid || bonus is not { IsFirstPurchaseOpen: true }) return;
            UDataSupport.Instance.AddItemCount(Diamond, bonus.FirstPurchaseBonus);
            Profile.SaveFirstBuy(new FirstBuyInfo(bonus.FirstPurchaseKey, status: 1));
        }
    }

    /// <summary>Ends the wait for a payment. It restores the back key only if it was switched off, because not every payment does that.</summary>
    private static void EndPaymentWait()
    {
        UIHelp.Instance!.SetPayLoading(false);
        UPanelManager.Instance!.UseDefaultBackKey |= UIHelp.Instance.isBack;
    }

    /// <summary>Offers the month card once a day to a player who has none.</summary>
    private void OfferMonthlyCard()
    {
        var hasMonthCard = UDataSupport.Instance.GetItemCount((int)ItemIdEnum.月卡) > 0;
        if (itemId != Diamond || !Profile.IsFirstDiamond || Profile.isGaming || hasMonthCard) return;
        Profile.IsFirstDiamond = false;
        ShowGiftBox.Offer((int)GiftType.月卡礼包, null);
    }
}
