namespace Game.Screens;

/// <summary>An item that the shop always has, for diamonds or for money, with a purchase limit of its own.</summary>
public sealed partial class ShopItem : Component
{
    public int itemId;
    public int buyCount = 1;
    public LimitBuyType limitBuyType;
    public int limitBuyTimes;
    /// <summary>The period of the limit in days.</summary>
    public int limitBuyDate;
    /// <summary>The price in diamonds; empty for what costs money.</summary>
    public string parmStr = "";
    public BtnCostShow? cost;
    public SceneObject obj_buyBtn;
    public SceneObject obj_alreadyBuyBtn;
    /// <summary>Notes on a pack of diamonds: the first purchase doubles it, later ones add a small bonus.</summary>
    public SceneObject? obj_jiangli;
    public SceneObject? obj_zeng;
    public Text txt_name;
    public Text txt_limitTimes;
    public GoodsRow goods;
    public OwnedMark owned;

    /// <summary>The price in diamonds, masked in memory. An item that is sold only for money has none.</summary>
    public int costDiamond => maskedPrice ??= MethodExtension.Encode(Texts.ToInt(parmStr));
    public bool isCanClick { get; private set; } = true;

    private int? maskedPrice;

    private PurchaseRecord Record => field ??= new PurchaseRecord(itemId, buyCount);

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    private bool IsPack => ConfigData.Instance.giftConfigData.ContainsKey(itemId);
    private bool IsHeroPieceMonthCard => itemId == (int)ItemIdEnum.卢玛隆王者月卡礼包;
    private int Price => MethodExtension.Decode(costDiamond);

    /// <summary>Purchases that are left; null without a limit.</summary>
    public int? PurchasesLeft
    {
        get
        {
            if (IsHeroPieceMonthCard) return Profile.isHaveBuyRolePiece ? 0 : 1;
            return limitBuyType switch
            {
                // A pack that the player has from elsewhere counts as bought.
                LimitBuyType.次数限购 => limitBuyTimes - Math.Max(Record.Times, IsPack ? Store.GetItemCount(itemId) : 0),
                LimitBuyType.时间次数限购 => limitBuyTimes - Record.TimesWithin(limitBuyDate),
                _ => null,
            };
        }
    }

    public string LimitText => limitBuyType switch
    {
        LimitBuyType.不限购 => "",
        LimitBuyType.时间次数限购 when PurchasesLeft <= 0 => Language.Of("{0}天后补货", Record.RemainingDays(limitBuyDate)),
        _ => Language.Of("限购{0}/{1}次", Math.Max(PurchasesLeft ?? 0, 0), limitBuyTimes),
    };

    public void Init()
    {
        CountOrderedMonthCard();
        ShowGoods();
        ShowPrice();
        ShowBonus();
        obj_buyBtn.SetActive(PurchasesLeft is null or > 0);
        obj_alreadyBuyBtn.SetActive(PurchasesLeft <= 0);
        txt_limitTimes.text = LimitText;
    }

    public void OnClickOpenGift()
    {
        if (Profile.isHaveBuyRolePiece) Tip.Show("已购买");
        else GiftPanel.Show((int)ItemIdEnum.卢玛隆王者月卡礼包, ShopPanel.GiftPage, null);
    }

    /// <summary>Counts a month card that was delivered as an order.</summary>
    private void CountOrderedMonthCard()
    {
        if (itemId != (int)ItemIdEnum.月卡 || Profile.MissionOrderYue == 0) return;
        Record.Add(limitBuyDate, Profile.lastBuyMonthCardTime);
        Profile.MissionOrderYue = 0;
    }

    private void ShowGoods()
    {
        txt_name.text = Store.GetItemName(itemId);
        if (IsPack) goods.ShowPack(itemId);
        else goods.Show([new RewardAttr(itemId, buyCount)]);
        var markedItem = IsPack ? (Profile.GetGiftContents(itemId).FirstOrDefault()?.itemId ?? 0) : itemId;
        owned.Show(markedItem);
    }

    private void ShowPrice()
    {
        var price = Price > 0 ? new UPayItem { priceInDiamond = Price }
            : USDKUtils.UPay.GetPayConfigItem(itemId, buyCount, UDealPayReason.购买, forceMath: false);
        if (cost != null && price != null) PriceColor.Show(cost, price);
    }

    private void ShowBonus()
    {
        // The bonus isn't advertised where nothing can be bought.
        var isShown = !USDKUtils.UChannelID.IsOperators && USDKUtils.UPay.CanCharge;
        var isFirstPurchase = Profile.IsFirstBuy(buyCount);
        obj_jiangli?.SetActive(isShown && isFirstPurchase);
        obj_zeng?.SetActive(isShown && !isFirstPurchase);
    }
}
